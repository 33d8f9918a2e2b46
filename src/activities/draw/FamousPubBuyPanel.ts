/*
 * Lets the player choose how many draw items to buy and shows what they cost in gold. `setData`
 * stores the price and resets the count; from then on each change of the stepper runs
 * `onNumberChangeHandler`, which limits the count and repaints the cost. Confirming only emits a
 * request on the copy's manager, and the controller sends it to the server.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { DrawCopy } from './DrawRow';
import type { DrawItem } from './drawItem';
import { word } from './drawTexts';
import { FamousPubBaseManager } from './FamousPubBaseManager';

/** Sells draw items for gold. */
export class FamousPubBuyPanel extends PopPanel {
  declare readonly copy: DrawCopy;
  private price: number;
  private gPropsGrid: PropsGrid;
  private gLabName: Label;
  private gNumStepper: NumberStepper;
  private gLabNeedGold: Label;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(595, 360);
    this.setImgTitle('alert');
    this.setInnerBg(548, 261);
  }

  /** Starts afresh with one item. Call it after `open`. */
  setData({ tid, price }: DrawItem): void {
    const item = new PropsVo(tid);
    // Stored before the handler runs below, since `cost` multiplies by it.
    this.price = price;
    this.gPropsGrid.setDataByPropVo(item);
    this.gLabName.htmlText = item.colorName;
    this.gNumStepper.onlySetText = 1;
    // Called directly, so that limit, cost and colour fit the new item without waiting for a
    // change of the stepper.
    this.onNumberChangeHandler();
  }

  protected override configUI(): void {
    this.add(new Image('itemSkin_json.item_box_4_png'), { x: 45, y: 101, width: 170, height: 170 });
    this.gPropsGrid = this.add(new PropsGrid(), { x: 74, y: 130 });
    this.gLabName = this.add(new Label(), { x: 30, y: 88, width: 200, size: 24, textAlign: 'center' });
    this.add(new Label(word('countCaption')), { x: 232, y: 133, size: 24 });
    this.gNumStepper = this.add(new NumberStepper(298), { x: 242, y: 126 });
    this.add(new Label(word('costCaption')), { x: 232, y: 203, size: 24 });
    this.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), { x: 322, y: 193 });
    this.gLabNeedGold = this.add(new Label(), { x: 380, y: 203, size: 24 });
    this.add(new Image('lineSkin_json.line_1_png'), { x: 23, y: 262, width: 548, height: 8 });
    const cancel = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('cancel')), { x: 110, y: 272 });
    const buy = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('buy')), { x: 355, y: 272 });
    this.onTap(cancel, this.close);
    this.onTap(buy, this.onOkBtnHandler);
  }

  protected override active(): void {
    this.listen(this.gNumStepper, NumberStepper.CHANGE, this.onNumberChangeHandler);
  }

  private get cost(): number {
    // Computed on each read, so it follows the stepper even after the handler has lowered the
    // count.
    return this.gNumStepper.value * this.price;
  }

  /** No more than the gold pays for, but always one. */
  private onNumberChangeHandler(): void {
    const { goldCoin } = RoleManager.getInstance().roleInfo;
    // With 250 gold at a price of 100, `affordable` is 2: a count of 4 would cost 400, so it drops
    // to 2 and the label shows 200 in green. With 60 gold it is 0, yet the count stays at 1 and
    // the label shows 100 in red.
    const affordable = Math.floor(goldCoin / this.price);
    if (this.cost > goldCoin) this.gNumStepper.onlySetText = Math.max(affordable, 1);
    this.gLabNeedGold.text = String(this.cost);
    this.gLabNeedGold.textColor = affordable >= 1 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  private onOkBtnHandler(): void {
    // Needed because the count never drops below one, even when the gold does not cover it. If the
    // check fails, nothing is sent and the panel stays open.
    if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, this.cost)) return;
    // Goes to the manager of this panel's own copy, so the request uses that copy's message.
    this.copy.Manager.getInstance().emit(FamousPubBaseManager.REQ_PROPS_BUY, { count: this.gNumStepper.value });
    // It has no reply of its own: the items come into the bag.
    Message.show(word('requestSent'));
    this.close();
  }
}
