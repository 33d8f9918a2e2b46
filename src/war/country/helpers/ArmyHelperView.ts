/*
 * Shows all the player's armies on one scrolling page, the attackers in the upper row and the
 * defenders in the lower. On opening it draws what is stored, then asks for fresh data and goes on
 * asking by a timer; each announcement from CountryWarManager draws both rows again.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BattleSide } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CountryWarManager, type PlayerArmyVo } from '../CountryWarManager';
import { ArmyHelperItem } from './ArmyHelperItem';

const ASK_TICKS = 10;

/** The helper's page of the player's armies. */
export class ArmyHelperView extends BaseContainer {
  private attackers: ArmyHelperItem;
  private defenders: ArmyHelperItem;

  protected override configUI(): void {
    const scroller = this.add(new Scroller(), { width: 880, height: 520, scrollPolicyH: 'off' });
    this.attackers = scroller.content.add(new ArmyHelperItem(BattleSide.ATTACK), { y: 4 });
    // A row is 230 high, 44 for the title and 186 for the list. The first ends at 234 and the
    // second, from 242, ends at 472, just above the tips at 482.
    this.defenders = scroller.content.add(new ArmyHelperItem(BattleSide.DEFENSE), { y: 242 });
    scroller.content.add(new Image('countryWarHelper_json.armytips2_png'), { y: 482, touchable: false });
  }

  protected override active(): void {
    // This draws the stored armies, which are no answer yet, so neither row may claim to be empty.
    this.update(false);
    this.listen(CountryWarManager.getInstance(), CountryWarManager.GET_PLAYER_ARMY_INFO, () => this.update(true));
    this.ask();
    this.startTimer(ASK_TICKS, this.ask);
  }

  private ask(): void {
    GameDispatcher.getInstance().emit(EventName.GET_COUNTRY_WAR_ARMY_INFO_DATA);
  }

  private update(isAnswer: boolean): void {
    // The spread copies the map's entries, so sorting by city id leaves the map as it is. If
    // cities 8 and 3 are attacked and 5 is defended, the upper row has the armies of 3, then those
    // of 8, and the lower row those of 5.
    const byCity = [...CountryWarManager.getInstance().playerArmyInfo].sort(([a], [b]) => a - b);
    const armiesWhere = (isAttack: boolean): PlayerArmyVo[] =>
      byCity.flatMap(([, { side, armyList }]) => ((side === BattleSide.ATTACK) === isAttack ? armyList : []));
    this.attackers.setData(armiesWhere(true), isAnswer);
    this.defenders.setData(armiesWhere(false), isAnswer);
  }
}
