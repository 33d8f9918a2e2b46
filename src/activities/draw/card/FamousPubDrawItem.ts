/*
 * Draws the card of one general and turns a tap on its buttons into a draw request. New data and
 * changes in the bag both lead to `updateView`, which refreshes the head, boxes, pieces and costs.
 * A tap runs through `press`, which checks the draw itself, then `payAndDraw`, which checks the
 * items, and if some are missing through an offer to buy them for gold. Each way ends in `draw`,
 * which emits the choice on the manager of the copy.
 */
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { log } from '#core/lib/log';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { captured, GameTouch, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ProgressLabelType, UIProgressBar } from '#ui/widgets/UIProgressBar';
import { word as activityWord } from '../../activityTexts';
import type { DrawChoice, DrawCopy } from '../DrawRow';
import { drawItemOnSale } from '../drawItem';
import { word } from '../drawTexts';
import { FamousPubBaseManager } from '../FamousPubBaseManager';
import type { FamousPubVo } from '../FamousPubVo';
import { BoxStrip } from './BoxStrip';
import { FamousPubHeadSubView } from './FamousPubHeadSubView';

const OTHER_ITEM = '系统杂项表名将酒馆消耗道具tid和服务器不一致';
/** From the middle to the buttons for one and for ten draws. */
const OFF_CENTRE = 70;
const DEBRIS_TRACK = 180;

/** The two ways to draw: so many at once, their cost and their button. */
interface DrawButton {
  /**
   * Multiplies the cost of one draw and goes into the request.
   */
  times: number;
  cost: PropsLabelItem;
  button: SimpleButton;
}

/** The card of one general in a draw: his boxes, his pieces, and the buttons that draw once and ten times. */
export class FamousPubDrawItem extends BaseItemRenderer<FamousPubVo> {
  static readonly WIDTH = 293;
  static readonly HEIGHT = 500;

  declare readonly copy: DrawCopy;
  private gHeadSubView: FamousPubHeadSubView;
  private boxes: BoxStrip;
  private gImgDebris: Image;
  private gProgressBarDebris: UIProgressBar;
  private draws: readonly DrawButton[];

  private get manager(): FamousPubBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    this.set({ width: FamousPubDrawItem.WIDTH, height: FamousPubDrawItem.HEIGHT });
    // The height of the head comes from the row of the copy, as the draws do not all place it
    // alike.
    const head = { horizontalCenter: 0, y: this.copy.headTop, scale: 0.85 };
    this.gHeadSubView = this.add(new FamousPubHeadSubView(), head);
    this.boxes = this.add(new (forCopy(BoxStrip, this.copy))(), { horizontalCenter: 0, y: 262 });
    // Tells the page to hold its cards still while a finger moves the boxes.
    this.boxes.addEventListener(GameTouch.BEGIN, this.onBeginHandler, this);
    const track = stretched('barTrack').set({ width: DEBRIS_TRACK, height: 24 });
    const bar = stretched('barFill').set({ x: 1, y: 2, height: 20 });
    // The label is set by hand in `showDebris`, since the bar may be given other numbers than the
    // text.
    this.gProgressBarDebris = new UIProgressBar(bar, track, ProgressLabelType.REQUESTED);
    this.add(this.gProgressBarDebris, { x: 90, y: 374 });
    this.gImgDebris = this.add(new Image(), { x: 32, y: 360, scale: 0.53 });
    // Buttons 128 wide with their middles at -70 and 70 reach from -134 to -6 and from 6 to 134,
    // which leaves 12 between them and fits the card of 293.
    this.draws = [this.addDraw(1, 'one', -OFF_CENTRE), this.addDraw(10, 'ten', OFF_CENTRE)];
  }

  protected override active(): void {
    // Pieces and draw items are counted in the bag, so the card must follow it even when its own
    // data stays the same.
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateView);
  }

  protected override dataChanged(): void {
    this.updateView();
    for (const { times, button } of this.draws) button.setBubble(this.manager.isCanDraw(this.data, times));
  }

  private addDraw(times: number, name: string, horizontalCenter: number): DrawButton {
    const cost = this.add(new PropsLabelItem(), { horizontalCenter, y: 417 });
    // `name` only chooses the picture; `times` decides what a tap does.
    const button = new SimpleButton(`famousPub_json.btn_draw_${name}_png`);
    this.onTap(this.add(button, { horizontalCenter, bottom: 0, width: 128, height: 53 }), () => this.press(times));
    return { times, cost, button };
  }

  private updateView(): void {
    const { masterTid, consumeTid, consumeCount } = this.data;
    const general = MasterManager.getInstance().getMasterConfigVo(masterTid);
    // A general missing from the tables hides the head, while the rest of the card still works.
    this.gHeadSubView.visible = Boolean(general);
    if (general) this.gHeadSubView.setData(general);
    this.boxes.show(this.data);
    this.showDebris();
    for (const { times, cost } of this.draws) {
      const isPossible = this.manager.isCanDraw(this.data, times);
      // Shows the cost of the whole press: with 2 items for a draw, the button for ten says x20.
      // The manager's answer decides how the text is marked.
      cost.setTid(consumeTid, HtmlUtil.condition(`x${consumeCount * times}`, isPossible));
    }
  }

  private showDebris(): void {
    const { debrisTid, debrisTargetCount } = this.data;
    // Counts the bag and not `debrisCount`, so pieces gained or spent elsewhere show at once.
    const held = BagManager.getInstance().getPropsCountByTid(debrisTid);
    this.gImgDebris.source = UrlManager.getPropIconUrl(new PropsVo(debrisTid).icon);
    // Where none are wanted, the bar is full.
    this.gProgressBarDebris.setValue(debrisTargetCount > 0 ? held : 1, debrisTargetCount || 1);
    // Keeps the true numbers even where the bar is filled by force: 12 pieces with none wanted
    // read 12/0.
    this.gProgressBarDebris.setLabelWord(`${held}/${debrisTargetCount}`);
  }

  private press(times: number): void {
    const { manager } = this;
    // The first check that fails decides. With 7 draws left, the button for ten gives this message
    // and the one for a single draw goes on. While a draw is under way a tap is ignored without a
    // word.
    if (manager.remainCount < times) Message.show(word('tooFewDraws'));
    else if (manager.isClickDraw) return;
    else if (manager.remainTime <= 0) Message.show(activityWord('hasEnded'));
    else this.payAndDraw(times);
  }

  private payAndDraw(times: number): void {
    const { masterId, consumeTid, consumeCount } = this.data;
    // Price and item of the offer come from the system parameters, but the need is counted in the
    // item the server named. If the two differ, or the parameter is missing, the player would be
    // offered the wrong thing, so nothing is drawn, even with enough items in the bag.
    if (SysParamManager.getInstance().getSysCount(SysParamConst.FAMOUS_PUB_CONSUME_PROPS) !== consumeTid) {
      log.error(OTHER_ITEM);
      return;
    }
    // At 2 items for a draw, ten draws need 20; with 15 in the bag 5 are missing and the request
    // goes out with `isAutoBuy` 1. At zero or below the bag covers the cost and the flag is 0.
    const missing = consumeCount * times - BagManager.getInstance().getPropsCountByTid(consumeTid);
    if (missing > 0) this.offerMissing(missing, { masterId, times, isAutoBuy: 1 });
    else this.draw({ masterId, times, isAutoBuy: 0 });
  }

  private offerMissing(count: number, choice: DrawChoice): void {
    const item = drawItemOnSale();
    // The reason is already in the log, and without a price there is nothing to offer.
    if (!item) return;
    // Pays for the missing items alone: 5 of them at a price of 20 come to 100.
    const price = count * item.price;
    BuyByMoneyTipPanel.getInstance().offer({
      payType: MoneyType.GOLD_COIN,
      price,
      materialTid: item.tid,
      count,
      onOk: () => {
        // The gold is checked when the player agrees, as it may have changed while the offer was
        // open.
        if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, price, true)) this.draw(choice);
      },
    });
  }

  private draw(choice: DrawChoice): void {
    // Raised before the request goes out; until it is lowered, `press` ignores further taps on any
    // card of this draw, because the flag lies in the shared manager.
    this.manager.isClickDraw = true;
    this.manager.emit(FamousPubBaseManager.REQ_DRAW, choice);
  }

  /** Also tells of the release when the card has gone meanwhile. */
  private onBeginHandler(): void {
    const { manager } = this;
    // Listens on the stage, since the finger may be lifted far from the boxes. The manager is kept
    // in a constant, so the handler needs nothing from the card.
    const ends = [GameTouch.END, GameTouch.CANCEL].map((type) =>
      stage.addEventListener(captured(type), () => {
        // Whichever comes first, release or cancel, removes both listeners, so one touch is not
        // ended twice.
        for (const end of ends) end.cancel();
        manager.emit(FamousPubBaseManager.BOX_END_TOUCH);
      }),
    );
    manager.emit(FamousPubBaseManager.BOX_BEGIN_TOUCH);
  }
}
