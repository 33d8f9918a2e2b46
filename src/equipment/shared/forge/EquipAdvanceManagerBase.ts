import { raw } from '#core/config/raw';
import { eventType } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import { CopyAdvanceManagerBase } from '../CopyAdvanceManagerBase';
import type { BuildAdvanceBaseVo } from './BuildAdvanceBaseVo';

/** Advancing by copies as both forges have it: behind a gate, and with a bonus for each step. */
export abstract class EquipAdvanceManagerBase extends CopyAdvanceManagerBase<BuildAdvanceBaseVo> {
  /** The server has advanced an item. */
  static readonly ADVANCE_BACK = eventType('ADVANCE_BACK');

  /** The function that opens the page. */
  abstract readonly gate: number;

  parseConfigData(table: unknown): void {
    this.readSteps(table, { attr_percent: raw.number }, (cost, row) => ({ ...cost, attrPercent: row.attr_percent }));
  }

  isOpenFor(wearerId: number, showMessage = false): boolean {
    return FunctionOpenManager.getInstance().isOpen(this.gate, showMessage, wearerId);
  }

  override checkCanAdvance(item: PropsVo | undefined): boolean {
    return !!item && this.isOpenFor(item.generalId) && super.checkCanAdvance(item);
  }
}
