/*
 * Names the owner a piece of equipment is made for, together with the bonus. fill reports whether
 * there is an owner to show.
 */
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import { MasterManager } from '#generals/data/MasterManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { PropsVo } from '../../PropsVo';
import { ExclusiveLine } from './ExclusiveLine';
import { TipSection } from './TipSection';
import { bonusLines } from './tipTexts';

/** The general or sub-general that a piece of equipment is made for. */
export class EquipExclusiveSection extends TipSection<PropsVo> {
  private readonly line = this.body.add(new ExclusiveLine().fit(this.style));

  protected override fill(item: PropsVo): boolean {
    const row = EquipSuitManager.getInstance().getEquipBaseVoByTid(item.tid);
    // Covers both a piece without a table row and one whose exclusive id is missing or zero.
    if (!row?.exclusiveId) return false;
    // The wearer's kind decides which table the id belongs to.
    const owner = item.isMaster
      ? MasterManager.getInstance().getMasterConfigVo(row.exclusiveId)
      : SubMasterManager.getInstance().getSubMasterConfigVo(row.exclusiveId);
    // The last argument is true when the wearer is that very owner.
    if (owner) this.line.show(owner.colorName, bonusLines(row.attList), row.exclusiveId === item.generalTid);
    return owner !== undefined;
  }
}
