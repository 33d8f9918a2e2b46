/*
 * Extends a map stage by the score it earns in the expedition activity, and lists that score among
 * the drops while the activity is open.
 */
import { ExpeditionActManager } from '#activities/ranked/expedition/ExpeditionActManager';
import { raw } from '#core/config/raw';
import { PropsVo } from '#items/PropsVo';
import { DupMapStageBaseVo } from '../map/DupMapStageBaseVo';
import { DupExpeditionConst } from './DupExpeditionConst';

/**
 * Picks out the one extra column; the parent reads the same row for the others.
 */
const readRow = raw.record({ point: raw.number });

/** A stage of the expedition. */
export class DupExpeditionListBaseVo extends DupMapStageBaseVo {
  /** What it counts in the expedition activity. */
  score = 0;

  override get showDropList(): PropsVo[] {
    const drops = super.showDropList;
    // Asked at each access, so the list follows the activity as it opens and closes.
    if (ExpeditionActManager.getInstance().isOpen)
      drops.push(new PropsVo(DupExpeditionConst.EXPEDITION_SCORE_TID, this.score));
    return drops;
  }

  override parseConfigData(id: number, data: unknown): this {
    this.score = readRow(data, String(id)).point;
    return super.parseConfigData(id, data);
  }
}
