import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { ColorType, PropsType } from '#protocol';

/** The red dots of the player's sub-generals, and the checks behind those on their slots. */
export class SubMasterFlagManager extends Emitter {
  /** The payload is the sub-general's id. */
  static readonly FLAG_VALUE_CHANGE = eventType<number>('flag_change');

  private readonly flags = new Map<number, number>();

  static getInstance(): SubMasterFlagManager {
    return singleton(SubMasterFlagManager);
  }

  /** 1 for a red dot, else 0. */
  getFlagValue(id: number): number {
    return this.flags.get(id) ?? 0;
  }

  setFlagValue(id: number, value: number): void {
    if (value === this.getFlagValue(id)) return;
    this.flags.set(id, value);
    this.emit(SubMasterFlagManager.FLAG_VALUE_CHANGE, id);
  }

  /** Whether the bag holds anything for that slot, whoever is to wear it. */
  canWearEquipByType(subType: number, _subGeneralId = 0): boolean {
    return BagManager.getInstance().getPropListByType(PropsType.EQUIP, subType).length > 0;
  }

  /** Whether the bag holds a better one than this worn item of violet quality or above. */
  isHasGoodEquip(worn: PropsVo | undefined): boolean {
    if (!worn || worn.color < ColorType.VIOLET) return false;
    const sameKind = BagManager.getInstance().getPropListByType(worn.type, worn.subType);
    return sameKind.some(({ color }) => color > worn.color);
  }
}
