/*
 * Turns the fight result message into what the shared result panel draws. The outcome, seen from
 * the attacker, picks both the title picture and the sentence about the city.
 */
import { ATTACK_WON, type M_COUNTRY_WAR_FIGHT_RESULT } from '#protocol';
import { FightResultPanelBase } from '../../common/panels/FightResultPanelBase';
import { CountryWarManager } from '../CountryWarManager';
import { warWord } from '../warTexts';

/** How the battle for a city of the country war has ended. */
export class CountryWarResultPanel extends FightResultPanelBase {
  show({ cityId, attDie, defDie, result }: M_COUNTRY_WAR_FIGHT_RESULT): void {
    const isAttackWon = result.value === ATTACK_WON;
    // A city that the manager does not know leaves the name empty, and the result is still shown.
    const name = CountryWarManager.getInstance().getCityVo(cityId.value)?.cityName ?? '';
    this.showResult({
      title: isAttackWon ? 'countryWarResult_json.taken_png' : 'countryWarResult_json.held_png',
      line: warWord(isAttackWon ? 'cityTaken' : 'cityHeld', name),
      isAttackWon,
      attDie: attDie.value,
      defDie: defDie.value,
    });
  }
}
