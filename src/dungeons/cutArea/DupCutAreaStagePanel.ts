/*
 * Sets up the shared stage panel with the cut-area's dungeon type and battle type.
 */
import { DupConst, PrepFightBattleConst } from '#protocol';
import { DupStagePanelBase } from '../map/DupStagePanelBase';

/** A city of the cut-area. */
export class DupCutAreaStagePanel extends DupStagePanelBase {
  constructor() {
    super(DupConst.TYPE_CUTAREA, PrepFightBattleConst.BATTLE_TYPE_DUP_CUTAREA);
  }
}
