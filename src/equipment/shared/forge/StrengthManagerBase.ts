import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import type { StrengthLevelBaseVo } from './StrengthLevelBaseVo';

/** `result` is 1 for success, `isKey` 1 for many attempts at once. */
export interface StrengthResult {
  result: number;
  equipId: number;
  isKey: number;
}

/** The rules of strengthening that both forges have. */
export abstract class StrengthManagerBase extends Emitter {
  /** The server has answered a strengthening. */
  static readonly STRENG_BACK = eventType<StrengthResult>('STRENG_BACK');

  /** The function that opens this forge. */
  abstract readonly gate: number;

  /** The record of the item's present level. */
  abstract getStrengBaseVo(item: PropsVo | undefined): StrengthLevelBaseVo | undefined;

  /** Whether the player's own level keeps the item from rising. */
  isHeldBack(_item: PropsVo): boolean {
    return false;
  }

  checkCanStrength(item: PropsVo | undefined): boolean {
    if (!item || !FunctionOpenManager.getInstance().isOpen(this.gate, false, item.generalId)) return false;
    const price = this.getStrengBaseVo(item)?.count ?? 0;
    return !this.isHeldBack(item) && price > 0 && RoleManager.getInstance().roleInfo.silverCoin >= price;
  }
}
