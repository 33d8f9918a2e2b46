/*
 * Fills the selection with the guards stored for the building in `currCity`, and sends the
 * confirmed list with that building's id.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { MasterVo } from '#generals/data/MasterVo';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { kindWord } from '../kindTexts';
import { SandPanel } from './SandPanel';

/** The selection of a building's guards. */
export class PrepFightSandGuardPanel extends SandPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, { confirmLabel: kindWord('guard') });
  }

  /** Every new list starts from the stored guards, also that of a filter. */
  protected override set dataProvider(list: readonly MasterVo[]) {
    // The order matters: the base takes the list, the stored guards replace the picks, and the
    // update comes last so that it works with those guards.
    super.dataProvider = list;
    this.gMgr.setSeletedList(SandFightManager.getInstance().getDefMasterList(this.gMgr.currCity));
    this.updateDataProvider();
  }

  protected override onFightTapHandler(): void {
    // With nobody chosen nothing is sent, and the panel stays open.
    if (!this.checkChosen(kindWord('noGuardChosen'))) return;
    const list = [...this.gMgr.getSeletedList()];
    GameDispatcher.getInstance().emit(EventName.SEND_BUILD_GUARD, { cityId: this.gMgr.currCity, list });
    this.close();
  }
}
