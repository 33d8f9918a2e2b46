/*
 * Each item marks a general who already serves in another team, and a click stores the general as
 * adviser before asking, by event, for the panel to close.
 */
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { CoveredAdviserItemBase } from '../../common/panels/CoveredAdviserItemBase';

/** A general who may advise the team of the city defense that is being edited. */
export class DefenseChoseAdviserItem extends CoveredAdviserItemBase {
  protected markOf(generalId: number): string {
    const isTaken = PrepFightDefenseManager.getInstance().otherFormationOf(generalId) !== undefined;
    return isTaken ? 'prepFightSkin_json.prepFight_22_png' : '';
  }

  protected override onClickBtnHandler(): void {
    // Stored before the event, so that whatever reacts to the closing already finds the new
    // adviser.
    PrepFightDefenseManager.getInstance().adviserId = this.data.masterVo.id;
    GameDispatcher.getInstance().emit(EventName.CLOSE_DEFENSE_ADVISER_SELECT_PANEL);
  }
}
