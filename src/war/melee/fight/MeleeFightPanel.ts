/*
 * Shows the fight that MeleeManager holds for fightCityId, which MeleeFightController sets before
 * it opens the panel. On opening, the panel listens to the manager, draws what is there and asks
 * for the fight; updateView draws each later change. The manager's isShowResult flag holds these
 * updates back while a duel's result shows. Orders are not sent from here: they go to
 * MeleeOrderPanel once orderRefusal returns no text.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import type { Timeout } from '#engine';
import { BattleSide } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MeleeConst } from '../MeleeConst';
import type { MeleeFightVo } from '../MeleeFightVo';
import { MeleeManager } from '../MeleeManager';
import { ownWord, word } from './fightTexts';
import { MeleeCoolDown } from './MeleeCoolDown';
import { MeleeFightLine } from './MeleeFightLine';
import { MeleeFightLogItem } from './MeleeFightLogItem';
import { MeleeFightTips } from './MeleeFightTips';
import { MeleeOrderPanel } from './MeleeOrderPanel';
import { orderRefusal } from './orderRefusal';
import { MeleeOrderType, whoCan } from './orders';

const LOG = { x: 315, y: 88, width: 550, height: 462 };
/**
 * The button at index n stands at 322 + 138 * n, so the four lie at 322, 460, 598 and 736.
 */
const BUTTONS = { x: 322, y: 596, step: 138 };
/**
 * The pictures in MeleeFightLine move for 300 ms of this and rest for the remaining 1700.
 */
const RESULT_MS = 2000;

const inCountry = (country: number, count: number) => `${MeleeConst.getCountryName(country)}:${count}`;

/** As "魏:3 吳:1 ", by country. */
function tallyOf(fighters: readonly MeleeFightVo[]): string {
  // A Map keeps the order of first appearance, so the entries are sorted by country number;
  // otherwise the tally would change its order with the line. Fighters of countries 3, 1, 3 give a
  // count of 1 for country 1, then 2 for country 3. An empty line gives an empty text.
  const counts = new Map<number, number>();
  for (const { country } of fighters) counts.set(country, (counts.get(country) ?? 0) + 1);
  const sorted = [...counts].sort(([one], [other]) => one - other);
  return sorted.map(([country, count]) => `${inCountry(country, count)} `).join('');
}

/** The fight at a city: both lines, the duels so far, and the orders for the player's generals there. */
export class MeleeFightPanel extends PopPanel {
  gBtnStrike: SimpleButton;
  gBtnPK: SimpleButton;
  gBtnSeparate: SimpleButton;
  gBtnRetreat: SimpleButton;
  gBtnQuestion: SimpleButton;
  private attackers: MeleeFightLine;
  private defenders: MeleeFightLine;
  private noAttacker: Label;
  private noDuel: Label;
  private log: ZorScroller<MeleeFightLogItem>;
  private strikeCoolDown: MeleeCoolDown;
  private soloCoolDown: MeleeCoolDown;
  private resultEnd: Timeout | undefined;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1180, 690);
    this.setInnerBg(LOG.width, LOG.height, LOG.x, LOG.y);
  }

  /** Shows for a moment which `BattleSide` has won a duel. */
  showResult(result: number): void {
    MeleeManager.getInstance().isShowResult = true;
    this.attackers.showResult(result === BattleSide.ATTACK);
    this.defenders.showResult(result === BattleSide.DEFENSE);
    // Without this, a second duel 1500 ms after the first would lose its result after 500 ms, when
    // the first timeout ran out.
    this.resultEnd?.cancel();
    this.resultEnd = this.startTimeout(RESULT_MS, () => {
      // The flag must fall first, or updateView would return at once. The update then catches up
      // on what came in while the result was showing.
      this.endResult();
      this.updateView();
    });
  }

  protected override configUI(): void {
    this.attackers = this.add(new MeleeFightLine(BattleSide.ATTACK), { x: 34 });
    this.defenders = this.add(new MeleeFightLine(BattleSide.DEFENSE), { x: 882 });
    const hint = { y: 300, size: 24, textAlign: 'center', textColor: 0x8799b4 } as const;
    this.noAttacker = this.add(new Label(ownWord('noAttacker')), { ...hint, x: 34, width: 264 });
    this.noDuel = this.add(new Label(ownWord('noDuel')), { ...hint, x: LOG.x, width: LOG.width });
    this.log = this.add(new ZorScroller(MeleeFightLogItem, LOG.width - 4, LOG.height - 4), {
      x: LOG.x + 2,
      y: LOG.y + 2,
    });
    const { STRIKE, SOLO, DIVIDE, RETREAT } = MeleeOrderType;
    this.gBtnStrike = this.addOrder(STRIKE, 'strike', 0);
    this.gBtnPK = this.addOrder(SOLO, 'duel', 1);
    this.gBtnSeparate = this.addOrder(DIVIDE, 'divide', 2);
    this.gBtnRetreat = this.addOrder(RETREAT, 'retreat', 3);
    this.gBtnSeparate.gray = true;
    // These two orders have a cool-down. The second mark stands one step further on because the
    // duel's button has index 1, so a change of that index must move it too.
    this.strikeCoolDown = this.add(new MeleeCoolDown(), { x: BUTTONS.x + 8, y: BUTTONS.y - 32 });
    this.soloCoolDown = this.add(new MeleeCoolDown(), { x: BUTTONS.x + BUTTONS.step + 8, y: BUTTONS.y - 32 });
    this.gBtnQuestion = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 34, y: 18 });
    this.onTap(this.gBtnQuestion, () => MeleeFightTips.show());
  }

  /**
   * The listeners are in place before the request goes out, so its answer is not missed. endResult
   * comes before updateView, since a flag left at true would keep the lines from being drawn.
   */
  protected override active(): void {
    const melee = MeleeManager.getInstance();
    this.setTitle(word('battleOf', melee.getCityVo(melee.fightCityId)?.cityName ?? ''), true);
    this.listen(melee, MeleeManager.EVENT_FIGTH_INFO_UPDATE, this.updateView);
    // It brings new cool-downs, after the fight.
    this.listen(melee, MeleeManager.EVENT_PLAYER_INFO_UPDATE, this.startCoolDowns);
    // The target of a strike is chosen on the map.
    this.listenBus(EventName.READY_MELEE_STRIKE_STATE, ({ data }) => data.state && this.close());
    this.endResult();
    this.log.scrollV = 0;
    this.updateView();
    GameDispatcher.getInstance().emit(EventName.SEND_MELEE_CITY_FIGHT_INFO);
  }

  /**
   * isShowResult lives in the shared manager and would outlast the panel if it were not cleared
   * here.
   */
  protected override deActive(): void {
    this.endResult();
  }

  /**
   * The name serves as the button's caption and again as the text given to MeleeOrderPanel.
   * Whether the order is possible is asked at the tap, as things may have changed since the button
   * was last drawn.
   */
  private addOrder(order: MeleeOrderType, name: Parameters<typeof ownWord>[0], index: number): SimpleButton {
    const button = new SimpleButton('btnSkin_json.btn_3_png', ownWord(name));
    this.onTap(button, () => {
      const refusal = orderRefusal(order);
      if (refusal) Message.show(refusal);
      else singleton(MeleeOrderPanel).ask(order, ownWord(name));
    });
    return this.add(button, { x: BUTTONS.x + BUTTONS.step * index, y: BUTTONS.y });
  }

  /**
   * Besides hiding the pictures, the reset scrolls both lines back to their first fighter.
   */
  private endResult(): void {
    MeleeManager.getInstance().isShowResult = false;
    this.attackers.reset();
    this.defenders.reset();
  }

  /** While a result shows, the lines stay as they were. */
  private updateView(): void {
    const melee = MeleeManager.getInstance();
    if (melee.isShowResult) return;
    const { attFightList, defFightList, fightLogList, fightCityId } = melee;
    this.noAttacker.visible = attFightList.length === 0;
    // An empty tally is falsy, so the word for none takes its place.
    this.attackers.show(attFightList, tallyOf(attFightList) || word('none'));
    // The defenders are not split by country: the whole line counts under the city's own, or under
    // 0 when the city is not known.
    this.defenders.show(defFightList, inCountry(melee.getCityVo(fightCityId)?.country ?? 0, defFightList.length));
    this.noDuel.visible = fightLogList.length === 0;
    this.log.replaceAllDataProvider(fightLogList);
    this.updateOrderState();
    this.startCoolDowns();
  }

  /** To divide always looks grey. */
  private updateOrderState(): void {
    this.gBtnStrike.gray = whoCan(MeleeOrderType.STRIKE).length === 0;
    this.gBtnPK.gray = whoCan(MeleeOrderType.SOLO).length === 0;
    this.gBtnRetreat.gray = whoCan(MeleeOrderType.RETREAT).length === 0;
  }

  /**
   * The timer starts before the first drawing, because onTimerHandler stops it when nothing cools
   * down. In the other order it would go on ticking with nothing to count. The direct call also
   * spares the player a second of outdated marks.
   */
  private startCoolDowns(): void {
    this.startTimer(Timer.SECOND, this.onTimerHandler);
    this.onTimerHandler();
  }

  private onTimerHandler(): void {
    const { strikeTime, soloTime } = MeleeManager.getInstance();
    // Both marks are updated before the results are looked at; joining the calls with || would
    // skip the second while the first still cools. With 5 seconds left for the strike and none for
    // the duel this gives true and false, and the timer goes on until both are false.
    const cooling = [this.strikeCoolDown.update(strikeTime), this.soloCoolDown.update(soloTime)];
    if (!cooling.includes(true)) this.stopTimer(this.onTimerHandler);
  }
}
