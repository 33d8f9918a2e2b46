/*
 * Supplies the battle HUD's base class with the texts, names and button actions of a city war.
 * What is shown is derived from the current `FightVo` and its city, and the player's side decides
 * whether a button opens the army selection or asks about a retreat. While the tutorial runs, the
 * ordinary buttons answer with a notice, and bus events flash or point at the parts being
 * explained. Selections and retreats leave as events on the bus.
 */
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { Box } from '#engine';
import { GuideUtil } from '#guide/GuideUtil';
import { FlashRect } from '#guide/shared/FlashRect';
import { BattleSide, CityState, CityType, NOBODY } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { FightSceneUIBase } from '../../common/lanes/FightSceneUIBase';
import { RoyalPalaceManager } from '../../royal/RoyalPalaceManager';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { GuideCountryWarManager } from '../guide/GuideCountryWarManager';
import type { FightVo } from './FightVo';

const word = languageTexts({
  declared: 689,
  ownCity: 744,
  askLeaveDefence: 745,
  askLeaveAttack: 746,
  attackEnds: 775,
  battleEnds: 776,
  foreignCapital: 777,
  declarerAttacks: 781,
  learnFirst: 800,
  enemyCity: 1370,
  strikeOnCity: 100334,
  strikeComes: 100335,
});

const GUIDE_HOLE = { width: 84, height: 84 };

const { BATTLE_TYPE_COUNTRY_WAR_ATTR: ATTACK, BATTLE_TYPE_COUNTRY_WAR_DEFEN: DEFENCE } = PrepFightBattleConst;

/** The HUD of a battle for a city of the country war. */
export class FightSceneUI extends FightSceneUIBase {
  protected get watched(): FightVo | undefined {
    return CountryWarManager.getInstance().fightVo;
  }

  protected get city() {
    const city = this.gFightVo?.cityVo;
    // The tutorial's garrison is a single army.
    return city && { cityName: city.cityName, guardNum: this.isGuided ? 1 : city.guardNum };
  }

  /**
   * Each flag belongs to the button of the opposite side: a defender gets `attack: true`, matching
   * `onAttHandler`, which then asks about leaving the defence. A player on neither side gets two
   * `false` values.
   */
  protected get retreats() {
    return { attack: this.side === BattleSide.DEFENSE, defence: this.side === BattleSide.ATTACK };
  }

  protected override get declarerName(): string {
    const city = this.gFightVo?.cityVo;
    return city && city.declareGuildId !== NOBODY ? city.declareGuildName : '';
  }

  protected get notice(): string {
    return RoyalPalaceManager.getInstance().isEnemy(this.gFightVo?.ownerId ?? NOBODY) ? word('enemyCity') : '';
  }

  /**
   * The first case that fits wins: a declared war, then a coming strike, then a running battle. An
   * end time of 0 means that there is nothing to count, and the text stays empty.
   */
  protected get countdown(): string {
    const city = this.gFightVo?.cityVo;
    if (!city) return '';
    // Taken off its object, so it is called without `this` and must not come to depend on it.
    const { getTimeStrBySeconds } = TimeUtil;
    if (city.state === CityState.READY_TO_FIGHT)
      return word('declared', HtmlUtil.escape(city.declareGuildName), getTimeStrBySeconds(city.oddFightTime));
    if (city.state === CityState.NPC_READY)
      return word('strikeComes', city.strikeName, getTimeStrBySeconds(city.oaddNpcReadyTime));
    if (city.endTime === 0) return '';
    // An end time of 1000 at a clock of 940 leaves 60 seconds; once the end has passed, it stays
    // at 0.
    const left = Math.max(city.endTime - GameManager.getInstance().clientTime, 0);
    return word(this.side === BattleSide.ATTACK ? 'attackEnds' : 'battleEnds', getTimeStrBySeconds(left));
  }

  protected override active(): void {
    super.active();
    this.listenBus(EventName.SHOW_COUNTRY_WAR_ATT_COUNT_GUIDE, () => flashAround(this.gLabAttCount, 0));
    this.listenBus(EventName.SHOW_COUNTRY_WAR_NPC_COUNT_GUIDE, () => flashAround(this.gBarNpc, 10));
    this.listenBus(EventName.SHOW_COUNTRY_WAR_HELP_BTN_GUIDE, () => flashAround(this.gBtnHelp, 0));
    this.listenBus(EventName.SHOW_COUNTRY_WAR_DISPOSE_GUIDE, () => {
      // Opens the selection directly, since `onAttHandler` would refuse the press for as long as
      // the tutorial runs.
      GuideUtil.pointAt(this.gBtnAtt, { size: GUIDE_HOLE, touchCB: () => this.openSelection(ATTACK) });
    });
  }

  protected onAttHandler(): void {
    const city = this.gFightVo?.cityVo;
    // `isRefused` comes first so that its notice appears even without a city; the second test then
    // ends the call quietly.
    if (this.isRefused(city) || !city) return;
    // Leaving the defence is asked before anything else. After that a strike on the city or the
    // guild's own ownership blocks the attack, and a player who already attacks may open the
    // selection again.
    if (this.side === BattleSide.DEFENSE) this.askRetreat(word('askLeaveDefence'));
    else if (city.strikeTime !== 0) Alert.ask({ text: word('strikeOnCity', city.strikeName) });
    else if (GuildManager.getInstance().isOwn(this.gFightVo?.ownerId ?? NOBODY)) Alert.ask({ text: word('ownCity') });
    else this.openSelection(ATTACK);
  }

  protected onDefHandler(): void {
    const city = this.gFightVo?.cityVo;
    if (this.isRefused(city) || !city) return;
    // A guild that declared war on a capital is expected to attack it, so its members cannot start
    // on the defence. This holds only for those on no side; one who already attacks gets the
    // question about retreating.
    const isOwnWar = city.cityType === CityType.CAPITAL && GuildManager.getInstance().isOwn(city.declareGuildId);
    if (this.side === 0 && isOwnWar) Message.show(word('declarerAttacks'));
    else if (this.side === BattleSide.ATTACK) this.askRetreat(word('askLeaveAttack'));
    else this.openSelection(DEFENCE);
  }

  protected onInfoHandler(): void {
    this.unlessGuided(() => OpenLinkUtil.openByEvent(EventName.OPEN_COUNTRY_WAR_FIGHT_INFO_PANEL));
  }

  protected onHelpHandler(): void {
    this.unlessGuided(() => OpenLinkUtil.openByEvent(EventName.OPEN_WAR_TIPS_PANEL));
  }

  protected override onCloseHandler(): void {
    // The arrow function is needed, as `super` could not be used inside an ordinary function here.
    this.unlessGuided(() => super.onCloseHandler());
  }

  protected sendRetreat(cityId: number): void {
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_RETREAT, { cityId });
  }

  private get isGuided(): boolean {
    return GuideCountryWarManager.getInstance().needToGuide;
  }

  /** The `BattleSide` that the player has joined; 0 for none. */
  private get side(): number {
    return this.watched?.waitSide ?? 0;
  }

  private unlessGuided(act: () => void): void {
    if (this.isGuided) Message.show(word('learnFirst'));
    else act();
  }

  /** What keeps the player from both sides. */
  private isRefused(city: CityVo | undefined): boolean {
    if (this.isGuided) Message.show(word('learnFirst'));
    else if (city?.isForeignCapital) Message.show(word('foreignCapital'));
    // Repeats both conditions, because showing a notice returns nothing to the caller. Comparing
    // with `true` turns a missing city into `false`.
    return this.isGuided || city?.isForeignCapital === true;
  }

  private openSelection(battleType: number): void {
    const cityId = this.gFightVo?.cityId;
    // Compared with `undefined` and not by truthiness, so that an id of 0 would still count as a
    // city.
    if (cityId !== undefined)
      GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType });
  }
}

function flashAround(part: Box, margin: number): void {
  // The rectangle is given in the coordinates of the part's parent, so a part that is not attached
  // is skipped. The margin widens it only sideways: with 10, a part at x 100 and 80 wide is framed
  // from 90 with a width of 100.
  if (part.parent) FlashRect.show(part.x - margin, part.y, part.width + 2 * margin, part.height, part.parent);
}
