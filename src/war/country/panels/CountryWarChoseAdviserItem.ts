/*
 * Adapts the shared adviser row to two kinds of battle. The battle type in the row's data decides
 * which manager receives the chosen general and where the mark comes from: the auto war marks
 * generals used in another formation, the other case keeps the base class's mark.
 */
import { PrepFightCountryWarManager } from '#battle/prebattle/kinds/deployment/PrepFightCountryWarManager';
import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { WarAdviserItemBase } from '../../common/panels/WarAdviserItemBase';
import { GuideCountryWarManager } from '../guide/GuideCountryWarManager';
import { countryLink } from './countryLink';

const IN_OTHER_FORMATION = 'prepFightSkin_json.prepFight_22_png';

/** A general who may advise an army of the country war or a formation of the auto war. */
export class CountryWarChoseAdviserItem extends WarAdviserItemBase {
  protected get link() {
    return countryLink;
  }

  protected override markOf(generalId: number): string {
    if (!this.isForAutoWar) return super.markOf(generalId);
    return PrepFightAutoWarManager.getInstance().otherFormationOf(generalId) === undefined ? '' : IN_OTHER_FORMATION;
  }

  protected choose(generalId: number): void {
    // Both managers take the choice through `adviserId`, so one assignment serves either.
    const armies = this.isForAutoWar ? PrepFightAutoWarManager : PrepFightCountryWarManager;
    armies.getInstance().adviserId = generalId;
  }

  protected override onClickBtnHandler(): void {
    super.onClickBtnHandler();
    // The base class handles the tap first; during the war's tutorial the guide is then closed as
    // well.
    if (GuideCountryWarManager.getInstance().needToGuide) GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
  }

  private get isForAutoWar(): boolean {
    return this.data.battleType === PrepFightBattleConst.BATTLE_TYPE_COUNTRY_WAR_AUTO;
  }
}
