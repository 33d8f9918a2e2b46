/*
 * Builds the contest's window and keeps it in step with `BiWuManager`. While it is open it listens
 * to the manager, asks for counts and challengers, and checks the cool-down each second. Taps
 * check the season, limits and gold on this side first, then emit a request on the manager; the
 * window itself changes when the answers come back as update events. `slidesIn` is shared by
 * opening, closing and list updates, so that the rows slide in once per opening and again after a
 * refresh.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { Box, type DataEventType } from '#engine';
import { MoneyType } from '#protocol';
import { ChatConst } from '#social/chat/ChatConst';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { HelpTipView } from '#ui/base/HelpTipView';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { ButtonCoolDown } from '#ui/widgets/ButtonCoolDown';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { BiWuChallengeItem } from './BiWuChallengeItem';
import { BiWuConst } from './BiWuConst';
import { BiWuManager } from './BiWuManager';
import { BiWuRankView } from './BiWuRankView';
import { ownWord, word } from './biWuTexts';

const LIST = { x: 514, y: 12, width: 616, height: 520 };
const FOOT_Y = 552;
/** From row to row. */
const STAGGER_MS = 30;

/**
 * Both are looked up at each call, so loading this module does not create the instances.
 */
const bus = () => GameDispatcher.getInstance();
const manager = () => BiWuManager.getInstance();

/** The contest's home: the ranking on the left, the challengers on offer on the right. */
export class BiWuPanel extends PopPanel {
  challengers: ZorScroller<BiWuChallengeItem>;
  addButton: SimpleButton;
  refreshButton: SimpleButton;
  clearButton: SimpleButton;
  private coolDown: ButtonCoolDown;
  /**
   * Holds the clear button, the coin and the price, so that one `visible` swaps them all against
   * the refresh button.
   */
  private coolDownGroup: Box;
  private clearPrice: Label;
  private challenges: Label;
  private noChallengers: Box;
  private shopButton: SimpleButton;
  /** The next challengers slide in. */
  private slidesIn: boolean;

  constructor() {
    super('', false, 1, 1, false, true, 3);
    this.setSize(1142, 622);
    this.setImgTitle('biWu');
  }

  protected override configUI(): void {
    this.slidesIn = true;
    this.add(new BiWuRankView(), { x: 20, y: 20 });
    this.addTool('awards', 30, () => bus().emit(EventName.OPEN_BI_WU_AWARD_PANEL));
    this.shopButton = this.addTool('shop', 145, () => bus().emit(EventName.OPEN_BI_WU_SHOP_PANEL, undefined));
    this.addTool('log', 260, () => bus().emit(EventName.OPEN_BI_WU_LOG_PANEL));
    this.addTool('help', 375, () => HelpTipView.show(word('rules')));
    this.addChallengers();
    this.addRefresh();
  }

  protected override active(): void {
    // The listeners are set before the data is asked for at the end, so no answer can slip past
    // them.
    this.listen(manager(), BiWuManager.UPDATE_DATA, this.updateData);
    this.listen(manager(), BiWuManager.UPDATE_REFRESH, this.showRefreshed);
    this.listen(manager(), BiWuManager.FLAG_VALUE_CHANGE, this.updateBubble);
    // The daily counts belong to one day, so a window left open over midnight asks again.
    this.listenBus(GameManager.CROSS_NEXT_DAY, this.askForData);
    // After a replay the log opens over this window in the same moment, and what both ask for counts as asked by the log.
    this.onReturn(this.askForData);
    // No message tells that the cool-down has ended; this tick brings the refresh button back.
    this.startTimer(Timer.SECOND, this.updateRefresh);
    this.askForData();
    // The event reports changes from now on. A dot that was set while the window was closed has to
    // be read once here.
    this.updateBubble();
  }

  protected override deActive(): void {
    // Armed again on closing, so the next opening slides its rows in too.
    this.slidesIn = true;
  }

  private addTool(name: string, x: number, handler: () => void): SimpleButton {
    const button = this.add(new SimpleButton(`biWu_json.${name}_png`), { x, y: 478 });
    this.onTap(button, handler);
    return button;
  }

  private addChallengers(): void {
    const { x, y, width, height } = LIST;
    this.add(stretched('hollow'), { x: x - 6, y: y - 2, width, height: height + 4 });
    this.challengers = this.add(new ZorScroller(BiWuChallengeItem, 604, height), { x: x + 8, y });
    this.noChallengers = this.add(new Box(), { x, y: y + 170, width, touchable: false, visible: false });
    const ground = stretched('shade');
    this.noChallengers.add(ground, { horizontalCenter: 0, y: -20, width: 420, height: 160, alpha: 0.85 });
    this.noChallengers.add(new Image('iconSkin_json.icon_wen_bg_png'), { horizontalCenter: 0 });
    const notice = { y: 90, width, size: 24, textAlign: 'center' } as const;
    this.noChallengers.add(new Label(ownWord('noChallengers')), notice);
    this.challenges = this.add(new Label(), { x: x + 10, y: FOOT_Y + 14, size: 24 });
    this.addButton = this.add(new SimpleButton('btnSkin_json.btn_add_png'), { x: x + 210, y: FOOT_Y + 4 });
    this.onTap(this.addButton, this.onAddHandler);
  }

  private addRefresh(): void {
    const place = { x: LIST.x + LIST.width - 150, y: FOOT_Y - 4 };
    this.refreshButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('refresh')), place);
    this.onSpendingTap(this.refreshButton, this.onClickRefreshHandler);
    this.coolDown = new ButtonCoolDown(this.refreshButton);
    this.coolDownGroup = this.add(new Box(), { visible: false, touchEnabled: false });
    this.clearButton = this.coolDownGroup.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('clear')), place);
    // It takes the place of the other under the finger.
    this.onSpendingTap(this.clearButton, this.onClickCdHandler);
    const icon = { x: place.x - 100, y: FOOT_Y + 8, width: 36, height: 36 };
    this.coolDownGroup.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), icon);
    this.clearPrice = this.coolDownGroup.add(new Label(), { x: icon.x + 40, y: FOOT_Y + 14, size: 24 });
  }

  private askForData(): void {
    // The two answers come separately, and each emits `UPDATE_DATA`. `updateData` therefore runs
    // twice, and after the first run one half of the data may still be old.
    manager().emit(BiWuManager.REQ_PANEL_INFO);
    manager().emit(BiWuManager.REQ_ENEMY_INFO);
  }

  private updateData(): void {
    const { challengeFreeCount, challengeMaxCount } = manager();
    // Shows what is left, not what is used: with 5 a day and 3 fought it reads 2/5. The condition
    // turns false at 0 left.
    const counts = HtmlUtil.condition(`${challengeFreeCount}/${challengeMaxCount}`, challengeFreeCount > 0);
    this.challenges.htmlText = word('challenges') + counts;
    this.updateChallengeList();
    this.updateRefresh();
  }

  private updateChallengeList(): void {
    const { challengeList, endTime } = manager();
    this.challengers.replaceAllDataProvider(challengeList);
    // The notice depends on the season, not on the length of the list: a list that is still empty
    // on its way during a season does not bring it up.
    this.noChallengers.visible = endTime <= 0;
    // If the counts arrive before the first challengers, the list is still empty here. The slide
    // then waits for the rows instead of being spent on nothing.
    if (this.slidesIn && challengeList.length > 0) this.initTween();
  }

  /** The way to other challengers: free, or while the server's cool-down runs, for gold. */
  private updateRefresh(): void {
    const { cdEndTime, cDGold } = manager();
    // With an end at 1000 the clear button shows at 999, and at 1000 the free refresh is back.
    const isCooling = cdEndTime > GameManager.getInstance().clientTime;
    this.refreshButton.visible = !isCooling;
    this.coolDownGroup.visible = isCooling;
    // Worked out again on each tick, so gold won or spent elsewhere changes the price's look
    // within about a second.
    const canPay = RoleManager.getInstance().roleInfo.goldCoin >= cDGold;
    this.clearPrice.htmlText = HtmlUtil.condition(cDGold, canPay);
  }

  private showRefreshed(): void {
    // `UPDATE_DATA` came just before this event, so the cells already hold the new challengers. A
    // running animation is stopped and the list goes back to its top before the rows slide in, or
    // the player might be left further down.
    this.challengers.stopAnimation();
    this.challengers.scrollV = 0;
    this.initTween();
  }

  private initTween(): void {
    // Cleared first, so the next `UPDATE_DATA` redraws the rows without sliding them again.
    this.slidesIn = false;
    // The delay grows with the index: the cell at 0 starts at once, the one at 3 after 90 ms.
    for (const cell of this.challengers.cells) cell.tween(STAGGER_MS * cell.itemIndex);
  }

  private updateBubble(): void {
    this.shopButton.setBubble(manager().getFlagValue(BiWuConst.FLAG_SCORE_SHOP) === 1);
  }

  /** False, with a message, between two seasons. */
  private checkSeason(): boolean {
    // The manager keeps `endTime` at 0 while no season runs. Refreshing, clearing and buying all
    // pass through this check.
    const isRunning = manager().endTime > 0;
    if (!isRunning) Message.show(word('noSeason'));
    return isRunning;
  }

  private onClickRefreshHandler(): void {
    // This lock belongs to the button and is separate from the server's cool-down, which swaps the
    // button away in `updateRefresh`.
    const { left } = this.coolDown;
    if (left > 0) Message.show(word('refreshLocked', left));
    else if (this.checkSeason()) {
      manager().emit(BiWuManager.REQ_REFRESH);
      // Starts with the sending, not with the answer, so a refused refresh locks the button as
      // well. Without a season nothing is sent and nothing is locked.
      this.coolDown.start(ChatConst.CHAT_CD_TIME);
    }
  }

  private onClickCdHandler(): void {
    // Read once, so the price in the question is the one the gold is judged against later.
    const { cDGold } = manager();
    if (!this.checkSeason()) return;
    this.spend(cDGold, word('askClearCooldown', cDGold), 'cDTodayNoTips', BiWuManager.REQ_CLEAR_CD);
  }

  private onAddHandler(): void {
    const { challengeFreeCount, challengeMaxCount, challengeAddCount, challengeGold } = manager();
    if (!this.checkSeason()) return;
    // A full count stops the purchase first. At 5/5 the player is told that he has used none; at
    // 4/5 with no purchase left he hears that instead; at 4/5 with one left he is asked for the
    // price.
    if (challengeFreeCount >= challengeMaxCount) Message.show(word('noneUsedYet'));
    else if (challengeAddCount <= 0) Message.show(word('noPurchaseLeft'));
    else this.spend(challengeGold, word('askPurchase', challengeGold), 'addTodayNoTips', BiWuManager.REQ_ADD_TIMES);
  }

  /** Asks first, unless the player has ticked that away, and sends the request if the gold reaches. */
  private spend(
    price: number,
    text: string,
    noTips: 'cDTodayNoTips' | 'addTodayNoTips',
    request: DataEventType<void>,
  ): void {
    // `noTips` names the manager's field that mutes this question, so clearing and buying are
    // muted apart. The gold is judged inside the callback, which means a muted question does not
    // skip that check.
    askUnlessMuted(text, manager(), noTips, () => {
      if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, price)) manager().emit(request);
    });
  }
}
