import { GameDispatcher } from '#core/app/GameDispatcher';
import { WarGeneralState } from '#protocol';
import type { LaneLink } from '../LaneLink';
import { CoveredAdviserItemBase } from './CoveredAdviserItemBase';

const IN_OTHER_CITY = 'countryWarFight_json.js_2_png';
const FALLEN = 'prepFightSkin_json.prepFight_12_png';
const IN_ARMY = 'prepFightSkin_json.prepFight_21_png';

/** A row of a war's adviser list. */
export abstract class WarAdviserItemBase extends CoveredAdviserItemBase {
  protected abstract get link(): LaneLink;
  /** Keeps the choice with the army that is being set. */
  protected abstract choose(generalId: number): void;

  protected override active(): void {
    this.listen(this.link.war, this.link.statesCame, this.updateState);
  }

  protected override onClickBtnHandler(): void {
    this.choose(this.data.masterVo.id);
    GameDispatcher.getInstance().emit(this.link.closeAdvisers);
  }

  protected markOf(generalId: number): string {
    const { war, isCitylessFree } = this.link;
    const record = war.generalStateList.find((general) => general.generalId === generalId);
    if (!record || (isCitylessFree && record.cityId === 0)) return '';
    if (record.cityId !== war.fightVo?.cityId) return IN_OTHER_CITY;
    if (record.state === WarGeneralState.DEAD) return FALLEN;
    return record.state === WarGeneralState.IN_ARMY ? IN_ARMY : '';
  }
}
