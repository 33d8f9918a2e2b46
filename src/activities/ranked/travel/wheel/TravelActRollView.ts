/*
 * Shows the wheel with its prizes, costs, score and log, all read from the manager, and passes the
 * player's taps to it as events. A draw runs from the tap through the manager's request and the
 * server's reply to the spin, whose callback redraws the page, shows the award and reports the
 * end. `gIsRoll` spans that whole path: while it is set, further draws and refreshes are turned
 * away and redrawing is put off. Leaving the page in between closes the draw without showing the
 * award.
 */
import { GameManager } from '#core/app/GameManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { Box } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RankedPageBase } from '../../RankedPageBase';
import { TravelActLogItem } from './TravelActLogItem';
import { TravelActRollBaseManager } from './TravelActRollBaseManager';
import { TravelWheel } from './TravelWheel';
import type { TravelWheelCopy } from './WheelRow';
import { word } from './wheelTexts';

/** How often the log is asked for, in seconds. */
const LOG_EVERY = 5;

/** The wheel of an activity of the journeys. The server has drawn before the arrow turns; the page redraws after it. */
export class TravelActRollView extends RankedPageBase {
  declare readonly copy: TravelWheelCopy;
  /** From the tap until the award is shown. */
  private gIsRoll: boolean;
  private gLabMyMaterial: Label;
  private gScroller: ZorScroller<TravelActLogItem>;
  private wheel: TravelWheel;
  private gLabSeconds: Label;
  private gLabFree: Label;
  private gImgMoney: Image;
  private gLabMoney: Label;
  private gCBJump: CheckBox;
  private gLabMyScore: Label;
  private gConsumeOne: PropsLabelItem;
  private gBtnOne: SimpleButton;
  private gConsumeTen: PropsLabelItem;
  private gBtnTen: SimpleButton;

  private get gMgr(): TravelActRollBaseManager {
    return this.copy.Roll.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.gIsRoll = false;
    const icon = UrlManager.getPropIconUrl(new PropsVo(this.gMgr.materialTid).icon);
    this.add(new Image(icon), { x: 284, y: 4, scale: 0.5 });
    this.gLabMyMaterial = this.add(new Label(), { x: 334, y: 16, size: 24 });
    this.gScroller = this.add(new ZorScroller(TravelActLogItem, 386, 158), { x: 766, y: 220 });
    this.gScroller.setOrientation('rows', 1);
    this.gScroller.scrollPolicyH = 'off';
    this.wheel = this.add(new TravelWheel());
    this.buildRefresh();
    this.add(new Image('bgSkin_json.bg_11_png'), { x: 308, y: 454, width: 110, height: 30 });
    this.gCBJump = this.add(new CheckBox(HtmlUtil.color(word('skipSpin'), '#dbdbdb')), { x: 276, y: 446 });
    this.gLabMyScore = this.add(new Label(), { x: 710, y: 397, size: 22 });
    this.buildDraws();
  }

  protected override active(): void {
    super.active();
    const { gMgr } = this;
    this.listen(gMgr, TravelActRollBaseManager.UPDATE_INFO, this.updateData);
    this.listen(gMgr, TravelActRollBaseManager.UPDATE_ROLL, this.startRoll);
    this.listen(gMgr, TravelActRollBaseManager.UPDATE_LOG, () => this.gScroller.replaceAllDataProvider(gMgr.logList));
    this.listen(gMgr, TravelActRollBaseManager.UPDATE_REFRESH, () => this.wheel.playTweenAward());
    this.onReturn(() => {
      // The flag without a turning wheel means that the reply to a draw has not started a spin.
      // Ending the draw here unlocks the buttons, and has to come before `updateData`, which does
      // nothing while the flag is set. If the wheel does turn, its callback redraws later.
      if (!this.wheel.isTurning) this.endRoll();
      this.updateData();
    });
    // Lines kept by the manager from an earlier visit show at once; the request below brings newer
    // ones.
    this.gScroller.dataProvider = gMgr.logList;
    this.updateData();
    this.wheel.playTweenAward();
    gMgr.emit(TravelActRollBaseManager.REQ_LOG);
  }

  protected override deActive(): void {
    this.endRoll();
  }

  /** What was won is in the bag already. */
  private endRoll(): void {
    // A spin that ran to its end has cleared the flag and reported itself, so the end of a draw is
    // not sent a second time from here.
    if (!this.gIsRoll) return;
    this.gIsRoll = false;
    // Prize 3, for example, puts the arrow at 45 * 2 = 90 degrees. Before any draw there is no
    // `rollVo`, and 1 is the top.
    this.wheel.pointTo(this.gMgr.rollVo?.index ?? 1);
    this.gMgr.emit(TravelActRollBaseManager.REQ_GET_AWARD);
  }

  private buildRefresh(): void {
    const group = this.add(new Box(), { touchEnabled: false });
    this.gLabSeconds = group.add(new Label(), { x: 370, y: 560, width: 300, size: 22, textAlign: 'center' });
    this.gLabFree = group.add(new Label(), { x: 300, y: 515, width: 150, size: 22, textAlign: 'right' });
    this.gImgMoney = group.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), { x: 402, y: 500 });
    this.gLabMoney = group.add(new Label(), { x: 312, y: 515, size: 22 });
    const button = new SimpleButton('btnSkin_json.btn_12_png', word(this.copy.wheel.texts[1]));
    this.onTap(group.add(button, { x: 460, y: 495, width: 113, height: 56 }), () => {
      // Dropped without a message during a draw, unlike a tap on the draw buttons.
      if (!this.gIsRoll) this.gMgr.emit(TravelActRollBaseManager.REQ_REFRESH_AWARD);
    });
  }

  private buildDraws(): void {
    this.gConsumeOne = this.add(new PropsLabelItem(), { x: 730, y: 460 });
    this.gBtnOne = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('drawOnce')), { x: 710, y: 496 });
    this.gConsumeTen = this.add(new PropsLabelItem(), { x: 985, y: 460 });
    this.gBtnTen = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('drawTen')), { x: 965, y: 496 });
    this.gBtnOne.width = this.gBtnTen.width = 160;
    this.onTap(this.gBtnOne, () => this.draw(1));
    this.onTap(this.gBtnTen, () => this.draw(10));
    this.add(new Image('travelActivity_json.zhe_png'), { x: 940, y: 462, touchable: false });
  }

  private draw(times: number): void {
    if (this.gIsRoll) Message.show(word('isTurning'));
    else if (!this.gMgr.canRoll(times)) Message.show(word('materialShort'));
    else {
      // Set before the request goes out, not when the reply comes, or a second tap in between
      // would send another draw and take more material. When the material is short the flag stays
      // clear, so the player can try again.
      this.gIsRoll = true;
      this.gMgr.emit(TravelActRollBaseManager.REQ_ROLL, times);
    }
  }

  private startRoll(): void {
    const { rollVo } = this.gMgr;
    if (!rollVo) return;
    // Usually set by the tap already. It is set again because a return to the page may have ended
    // the draw before its reply arrived, and the spin that now starts must hold back redraws all
    // the same.
    this.gIsRoll = true;
    // The callback comes after the spin and a pause of 400 ms: about 4.4 seconds in all, or 0.41
    // when the box for skipping is ticked.
    this.wheel.turnTo(rollVo.index, this.gCBJump.selected, () => {
      // Has to be cleared before `updateData`, which would otherwise return at once and leave the
      // old prizes and counts on the page.
      this.gIsRoll = false;
      this.updateData();
      ShowRewardPropPanel.showByPropsList(rollVo.awardList);
      this.gMgr.emit(TravelActRollBaseManager.REQ_GET_AWARD);
    });
  }

  /** Waits for the end of a spin, which would give away the prize. */
  private updateData(): void {
    // Nothing is lost by returning: the manager has stored the new values, and the redraw at the
    // end of the draw reads them from there.
    if (this.gIsRoll) return;
    const { gMgr } = this;
    this.wheel.setPrizes(gMgr.rollAwardList);
    this.startTimer(Timer.SECOND, this.timeStep);
    this.timeStep();
    this.drawRefresh();
    this.gLabMyScore.htmlText = word('score') + HtmlUtil.color(gMgr.myScore, ColorUtil.ORANGE_STR);
    this.gLabMyMaterial.text = String(gMgr.materialCount);
    // `num` is only the figure shown; `times` decides which need `canRoll` compares with the bag,
    // and so the colour.
    const cost = (num: number, times: number) => HtmlUtil.condition(`x${num}`, gMgr.canRoll(times));
    this.gConsumeOne.setTid(gMgr.materialTid, cost(gMgr.materialNum, 1));
    this.gConsumeTen.setTid(gMgr.materialTid, cost(gMgr.materialNumTen, 10));
    this.gBtnOne.setBubble(gMgr.canRoll(1));
    this.gBtnTen.setBubble(gMgr.canRoll(10));
  }

  private drawRefresh(): void {
    const { freeCount, refreshCost } = this.gMgr;
    const isFree = freeCount > 0;
    const canPay = MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN) >= refreshCost;
    this.gLabFree.htmlText = word(this.copy.wheel.texts[0]) + HtmlUtil.white(freeCount);
    this.gLabMoney.htmlText = word('cost') + HtmlUtil.condition(refreshCost, canPay);
    this.gLabFree.visible = isFree;
    // The free count and the price share one spot beside the button, so just one of them shows:
    // with 2 free refreshes the count, with 0 the price and its icon.
    this.gImgMoney.visible = this.gLabMoney.visible = !isFree;
  }

  /** Once a second. */
  private timeStep(): void {
    // With `freeTime` 1000 and a clock at 940, 60 seconds are shown; from 1000 on the condition is
    // met and the colour changes.
    const wait = this.gMgr.freeTime - GameManager.getInstance().clientTime;
    this.gLabSeconds.htmlText = word('nextFree') + HtmlUtil.condition(TimeUtil.seconds2Common(wait), wait <= 0);
    // The activity's remaining seconds serve as the counter, so no extra one is kept: the log is
    // asked for at 20, 15 and 10, but not at 19 to 16.
    if (this.copy.Manager.getInstance().remainTime % LOG_EVERY === 0) this.gMgr.emit(TravelActRollBaseManager.REQ_LOG);
  }
}
