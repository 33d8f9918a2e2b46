/*
 * Shows the goods that MallManager has selected and asks for its purchase by event. updateData
 * redraws the whole view when the selection, the mall data or the expedition state changes, and
 * ends in updateCost, which also runs alone when the player's money or the stepper changes.
 * updateCost first brings the quantity within the limits and then prices it, so that the cost fits
 * the quantity shown. The event carries just the quantity; the controller takes the goods from the
 * manager's selection.
 */
import { ExpeditionActManager } from '#activities/ranked/expedition/ExpeditionActManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box, Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ShopBaseVo } from '../ShopBaseVo';
import { drawPrice } from '../shared/drawPrice';
import { MallManager } from './MallManager';
import type { MallVo } from './MallVo';
import { MallZheItem } from './MallZheItem';
import { word } from './mallTexts';

const SIZE = { width: 308, height: 590 };
const HEADING_COLOR = 0x8799b4;

/** The selected goods of the mall in full, with the quantity to buy and what that costs. */
export class MallBuyView extends BaseContainer {
  /** All but the ground: it is hidden while nothing is selected. */
  private details: Box;
  private title: Label;
  private grid: PropsGrid;
  private badge: MallZheItem;
  private descriptionArea: Scroller;
  private description: Label;
  private limitLine: Label;
  private stepper: NumberStepper;
  private costLine: MoneyLine;
  private ownedLine: MoneyLine;
  /**
   * The goods drawn last. MallManager updates its objects in place, so new data for the same goods
   * passes the identity check in updateData and keeps the chosen quantity.
   */
  private goods: MallVo | undefined;

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('well'), SIZE);
    this.details = this.add(new Box(), SIZE);
    this.buildItem(this.details);
    this.buildOrder(this.details);
  }

  protected override active(): void {
    const manager = MallManager.getInstance();
    this.listen(manager, MallManager.SELECTE_CHANGE, this.updateData);
    this.listen(manager, MallManager.UPDATE_DATA, this.updateData);
    this.listen(ExpeditionActManager.getInstance(), ExpeditionActManager.UPDATE_EXPEDITIONACT_STATE, this.updateData);
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.updateCost);
    // Listening starts only now, so whatever changed before is caught up with here.
    this.updateData();
  }

  private buildItem(details: Box): void {
    details.add(new Image('mallSkin_json.nameBg_png'), { x: 24, y: 12 });
    this.title = details.add(new Label(), { y: 20, size: 24, horizontalCenter: 0 });
    this.grid = details.add(new PropsGrid(), { y: 62, horizontalCenter: 0 });
    this.badge = details.add(new MallZheItem(), { x: 98, y: 62 });
    details.add(stretched('hollow'), { x: 20, y: 182, width: 268, height: 138 });
    this.descriptionArea = details.add(new Scroller(), { x: 32, y: 192, width: 244, height: 118 });
    this.descriptionArea.scrollPolicyH = 'off';
    this.description = this.descriptionArea.content.add(new Label(), { width: 244, size: 24, lineSpacing: 14 });
  }

  private buildOrder(details: Box): void {
    this.limitLine = details.add(new Label(), { y: 332, size: 22, horizontalCenter: 0 });
    this.stepper = details.add(new NumberStepper(278), { x: 12, y: 368 });
    this.stepper.addEventListener(NumberStepper.CHANGE, this.updateCost, this);
    details.add(new Label(word('quantity')), { x: 24, y: 376, size: 22, textColor: HEADING_COLOR });
    this.costLine = details.add(new MoneyLine(), { x: 24, y: 420 });
    this.ownedLine = details.add(new MoneyLine(), { x: 24, y: 464 });
    this.onTap(details.add(new SimpleButton('btnSkin_json.btn_add_png'), { x: 253, y: 461 }), this.openSource);
    const buy = new SimpleButton('btnSkin_json.btn_3_png', word('buy'));
    details.add(buy, { y: 516, width: 167, height: 61, horizontalCenter: 0 });
    // The quantity is read at the tap, not when the button is built.
    this.onTap(buy, () => GameDispatcher.getInstance().emit(EventName.MALL_BUY_REQ, this.stepper.value));
  }

  private updateData(): void {
    const goods = MallManager.getInstance().selecteMallVo;
    // First, or the quantity of the last goods would be held against this one's limit.
    if (goods !== this.goods) this.stepper.onlySetText = 1;
    this.goods = goods;
    this.details.visible = goods !== undefined;
    if (!goods) return;
    this.grid.setData(goods.itemTid, goods.itemCount);
    this.title.htmlText = goods.item?.colorName ?? '';
    this.description.htmlText = goods.item?.des ?? '';
    // A scroll still running from the last goods could otherwise carry the new description away
    // from its top.
    this.descriptionArea.stopAnimation();
    this.descriptionArea.scrollV = 0;
    this.badge.setData(goods.cp);
    // A day limit takes precedence on this line: with 3 left today and 1 left this week it says 3.
    // The week's limit is shown only for goods without a daily one, and the line disappears if
    // there is neither.
    const left = goods.dayCount > 0 ? goods.canDayBuy : goods.canWeekBuy;
    this.limitLine.visible = left !== ShopBaseVo.NO_LIMIT;
    this.limitLine.htmlText = HtmlUtil.condition(word('buysLeft', left), left > 0);
    this.updateCost();
  }

  private updateCost(): void {
    const { goods } = this;
    if (!goods) return;
    // Both limits are applied in turn, so the tighter one wins: a quantity of 10 with 5 left today
    // and 3 this week becomes 5, then 3.
    this.holdWithin(goods.canDayBuy, word('overDayLimit'));
    this.holdWithin(goods.canWeekBuy, word('overWeekLimit'));
    const { payType, price } = goods;
    drawPrice(this.costLine, payType, price * this.stepper.value, word('cost'));
    this.ownedLine.setData(word('owned'), payType, MoneyUtil.formatMoney2(MoneyUtil.getMoneyCountByType(payType)));
  }

  private holdWithin(left: number, complaint: string): void {
    // NO_LIMIT is a marker and not a count, so it must be let through before the comparison.
    if (left === ShopBaseVo.NO_LIMIT || this.stepper.value <= left) return;
    // The quantity never falls below 1, even with nothing left: 0 left gives Math.max(0, 1) = 1.
    // The complaint is skipped then, or merely selecting used-up goods would raise it.
    this.stepper.onlySetText = Math.max(left, 1);
    // A held button would else raise the same complaint at every step.
    this.stepper.changeEnd();
    if (left > 0) Message.show(complaint);
  }

  private openSource(): void {
    // Without goods the type falls back to 0. A code of 0 or less means that there is no place to
    // open.
    const code = MoneyUtil.getUicodeByType(this.goods?.payType ?? 0);
    if (code > 0) OpenLinkUtil.open(code);
  }
}
