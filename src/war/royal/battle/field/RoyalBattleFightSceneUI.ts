/*
 * Decides what the buttons for attack and defence do in a lane battle, and what the HUD says about
 * the round and the observer seat. Both buttons depend on how the player's guild stands to the
 * city, which is worked out from RoyalBattleManager at each read and so follows a change of owner.
 * Depending on it they open the selection of troops, ask about a retreat or show a message.
 * Selections and retreats leave as events.
 */
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { CityState, RoyalBattleState } from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { FightSceneUIBase } from '../../../common/lanes/FightSceneUIBase';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { RoyalBattleTips } from '../panels/RoyalBattleTips';
import type { RoyalBattleFightVo } from '../RoyalBattleFightVo';
import { roundText } from '../roundText';

const word = languageTexts({
  askLeave: 745,
  askLeaveAttack: 746,
  observing: 1326,
  holdsNothing: 1327,
  outOfReach: 1328,
  seat: 101485,
});

const VIP_SEAT = 100;
const { BATTLE_TYPE_ROYAL_BATTLE_ATTR: ATTACK, BATTLE_TYPE_ROYAL_BATTLE_DEFEN: DEFENCE } = PrepFightBattleConst;

/** How the player's guild stands to the city, by the cities that it holds. */
enum Standing {
  HOLDS_NOTHING,
  OWNER,
  NEIGHBOUR,
  OUT_OF_REACH,
}

/** The HUD of a battle for a city of the royal battle. */
export class RoyalBattleFightSceneUI extends FightSceneUIBase {
  protected get watched(): RoyalBattleFightVo | undefined {
    return RoyalBattleManager.getInstance().fightVo;
  }

  protected get city() {
    return RoyalBattleManager.getInstance().getCityVo(this.cityId);
  }

  protected get retreats() {
    const { standing } = this;
    // The side that the guild cannot join is its way out: an owner withdraws with the attack
    // button, a neighbour with the defence button, in step with the two handlers below.
    return { attack: standing === Standing.OWNER, defence: standing === Standing.NEIGHBOUR };
  }

  /** In every round, and whenever the city of the country war with this id has a period of its own. */
  protected get countdown(): string {
    const city = this.gFightVo?.cityVo;
    const isAnnounced = city?.state === CityState.READY_TO_FIGHT || city?.state === CityState.NPC_READY;
    const isRunning = RoyalBattleManager.getInstance().state === RoyalBattleState.ROUNDS;
    // Without a watched field the end time counts as 0, so outside the rounds the text stays
    // empty.
    return isRunning || isAnnounced || (city?.endTime ?? 0) !== 0 ? roundText() : '';
  }

  protected get notice(): string {
    const { obId } = RoyalBattleManager.getInstance();
    // Seat 100 is named VIP, seat 3 by its number followed by the word for a seat. With 0 the
    // player observes nothing and the notice is empty.
    return obId > 0 ? word('observing', obId === VIP_SEAT ? 'VIP' : `${obId}${word('seat')}`) : '';
  }

  protected override configUI(): void {
    super.configUI();
    this.addButton('countryWarFight_json.score_png', 740, () => {
      GameDispatcher.getInstance().emit(EventName.OPEN_ROYAL_BATTLE_SCORE_RANK_PANEL);
    });
  }

  protected override active(): void {
    super.active();
    const war = RoyalBattleManager.getInstance();
    this.listen(war, RoyalBattleManager.EVENT_ROUND_STATE_UPDATE, this.updateState);
    this.listen(war, RoyalBattleManager.EVENT_OB_UPDATE, this.updateNotice);
  }

  protected onAttHandler(): void {
    if (this.standing === Standing.NEIGHBOUR) this.openSelection(ATTACK);
    else if (this.standing === Standing.OWNER) this.askRetreat(word('askLeave'));
    else Message.show(word(this.standing === Standing.HOLDS_NOTHING ? 'holdsNothing' : 'outOfReach'));
  }

  protected onDefHandler(): void {
    if (this.standing === Standing.OWNER) this.openSelection(DEFENCE);
    else if (this.standing === Standing.HOLDS_NOTHING) Message.show(word('holdsNothing'));
    else this.askRetreat(word(this.standing === Standing.NEIGHBOUR ? 'askLeaveAttack' : 'askLeave'));
  }

  protected onInfoHandler(): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_ROYAL_BATTLE_FIGHT_INFO_PANEL);
  }

  protected onHelpHandler(): void {
    RoyalBattleTips.show();
  }

  protected sendRetreat(cityId: number): void {
    GameDispatcher.getInstance().emit(EventName.ROYAL_BATTLE_RETREAT, { cityId });
  }

  private get cityId(): number {
    // With no field watched this is 0, so that the getters built on it can still be read.
    return this.gFightVo?.cityId ?? 0;
  }

  private get standing(): Standing {
    const war = RoyalBattleManager.getInstance();
    // A guild without a city is sorted out first, since a link needs a city to start from. For a
    // guild that holds only city 2, city 2 gives OWNER, and another city gives NEIGHBOUR if isLink
    // confirms it, else OUT_OF_REACH.
    if (!war.isOwnCity()) return Standing.HOLDS_NOTHING;
    if (war.isOwner(this.cityId)) return Standing.OWNER;
    return war.isLink(this.cityId) ? Standing.NEIGHBOUR : Standing.OUT_OF_REACH;
  }

  private openSelection(battleType: number): void {
    const { cityId } = this;
    GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType });
  }
}
