/*
 * Supplies the shared adviser list with the country war's link, row class and heading, and changes
 * two things: how candidates rank in the auto war, and where the tutorial points.
 */
import type { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { GuideUtil } from '#guide/GuideUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { WarAdviserPanelBase } from '../../common/panels/WarAdviserPanelBase';
import { GuideCountryWarManager } from '../guide/GuideCountryWarManager';
import { CountryWarChoseAdviserItem } from './CountryWarChoseAdviserItem';
import { countryLink } from './countryLink';

const word = languageTexts({ heading: 100341 });

/** The list of advisers for an army of the country war or a formation of the auto war. */
export class CountryWarChoseAdviserPanel extends WarAdviserPanelBase {
  protected get link() {
    return countryLink;
  }

  protected get itemClass() {
    return CountryWarChoseAdviserItem;
  }

  protected get heading(): string {
    return word('heading');
  }

  protected override rankOf(candidate: ChoseAdviserVo): number {
    if (this.gBattleType !== PrepFightBattleConst.BATTLE_TYPE_COUNTRY_WAR_AUTO) return super.rankOf(candidate);
    // Gives 1 to a general who is used in another formation and 0 to one who is free, by the same
    // test that marks the row in `CountryWarChoseAdviserItem`.
    return Number(PrepFightAutoWarManager.getInstance().otherFormationOf(candidate.masterVo.id) !== undefined);
  }

  /** Only the war's own tutorial leads here. */
  protected override nomalGuideAdviser(): void {
    // An empty list has no first row, and then nothing is pointed at.
    const first = this.gScroller.getItemByIndex(0)?.gBtnChose;
    if (GuideCountryWarManager.getInstance().needToGuide && first) GuideUtil.pointAt(first);
  }
}
