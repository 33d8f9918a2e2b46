/*
 * Supplies the list, listeners and texts for sub-generals; selection, question and smelt run
 * unchanged in SmeltPageBase. It sets no limit of its own, so quick-select may mark every entry
 * that the settings name.
 */
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { SmeltSubMasterItem } from '../cells/SmeltSubMasterItem';
import { hearSubGenerals } from '../smeltSources';
import { SmeltPageBase, type SmeltPageKind } from './SmeltPageBase';

const SUB_GENERALS: SmeltPageKind<SubMasterVo> = {
  cell: SmeltSubMasterItem,
  perRow: 3,
  gapH: 5,
  gapV: 5,
  entries: (manager) => manager.getSubMasterList(),
  source: hearSubGenerals,
  question: 'askSubGenerals',
  precious: 'preciousSubGeneral',
};

/** The smelting page of the sub-generals whom no general carries. */
export class SmeltSubMasterView extends SmeltPageBase<SubMasterVo> {
  protected get kind(): SmeltPageKind<SubMasterVo> {
    return SUB_GENERALS;
  }
}
