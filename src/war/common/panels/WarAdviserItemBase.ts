/*
 * Ties one row of an adviser list to the war that its link names. The row refreshes when that war
 * announces new general states, hands a clicked general to the subclass, and picks the mark for a
 * general from his record.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { LaneLink } from '../LaneLink';
import { standingIn } from '../WarGeneralStateVo';
import { CoveredAdviserItemBase } from './CoveredAdviserItemBase';

const MARKS = {
  free: '',
  busy: 'prepFightSkin_json.prepFight_21_png',
  fallen: 'prepFightSkin_json.prepFight_12_png',
  elsewhere: 'countryWarFight_json.js_2_png',
};

/** A row of a war's adviser list. */
export abstract class WarAdviserItemBase extends CoveredAdviserItemBase {
  protected abstract get link(): LaneLink;
  /** Keeps the choice with the army that is being set. */
  protected abstract choose(generalId: number): void;

  protected override active(): void {
    this.listen(this.link.war, this.link.statesCame, this.updateState);
  }

  protected override onClickBtnHandler(): void {
    // The choice is handed over before the close event goes out, so listeners to that event
    // already find it made.
    this.choose(this.data.masterVo.id);
    GameDispatcher.getInstance().emit(this.link.closeAdvisers);
  }

  protected markOf(generalId: number): string {
    const { war, isCitylessFree } = this.link;
    const record = war.generalStateList.find((general) => general.generalId === generalId);
    // A record with city 0 counts as free only where the link allows it; a general without a
    // record is left to standingIn.
    const isCityless = isCitylessFree && record?.cityId === 0;
    return MARKS[isCityless ? 'free' : standingIn(war.fightVo?.cityId, record)];
  }
}
