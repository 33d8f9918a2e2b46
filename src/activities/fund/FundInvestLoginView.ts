/*
 * Lists the fund's entries and shows beside them whether the fund can be bought, for how long and
 * at what price. Everything is redrawn by one method, on showing and whenever the fund's data, its
 * flags or the recharge list change. The buy button only emits a request on the manager; the
 * bought state appears with a later update.
 */
import { EventName } from '#core/app/EventName';
import { Scroller } from '#engine';
import { FundSubType, RechargeType } from '#protocol';
import { PopTabView } from '#ui/base/PopTabView';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RechargeManager } from '#welfare/recharge/RechargeManager';
import { word as activityWord } from '../activityTexts';
import { FundInvestItem } from './FundInvestItem';
import { FundInvestManager } from './FundInvestManager';
import { ownWord, word } from './fundTexts';

/**
 * 105 + 4 = 109, so the entry at index 3 starts at 327.
 */
const PITCH = FundInvestItem.HEIGHT + 4;
/** Of the words on the plate: above the button, or alone. */
const SALE_Y = { withButton: 452, alone: 482 };

/** The fund's entries, and beside them the way to buy it. */
export class FundInvestLoginView extends PopTabView {
  private list: Scroller;
  private items: FundInvestItem[];
  private sale: Label;
  private buyButton: SimpleButton;

  protected override configUI(): void {
    this.items = [];
    this.list = this.add(new Scroller(), { x: 226, y: 112, width: 760, height: 438, scrollPolicyH: 'off' });
    this.sale = this.add(new Label(), { x: 40, width: 180, size: 24, textAlign: 'center' }).set(Label.OUTLINED);
    this.buyButton = this.add(new SimpleButton('btnSkin_json.btn_21_png'), { x: 40, y: 488, width: 180, height: 64 });
    this.onTap(this.buyButton, () => FundInvestManager.getInstance().emit(FundInvestManager.BUY_REQ));
  }

  protected override active(): void {
    const manager = FundInvestManager.getInstance();
    this.listen(manager, FundInvestManager.UPDATE_DATA, this.draw);
    this.listen(manager, FundInvestManager.FLAG_VALUE_CHANGE, this.draw);
    this.listenBus(EventName.UPDATE_RECHARGE_PANEL, this.draw);
    this.draw();
    // Each showing starts at the top, while redraws in between keep the player's place.
    this.list.scrollV = 0;
  }

  private draw(): void {
    const manager = FundInvestManager.getInstance();
    const entries = manager.configDataList;
    // `splice` cuts off and returns the cells beyond the entries: with 10 cells and 7 entries the
    // last 3 are disposed of.
    for (const item of this.items.splice(entries.length)) item.dispose();
    for (const [index, entry] of entries.entries()) {
      this.items[index] ??= this.list.content.add(new FundInvestItem(), { y: index * PITCH });
      this.items[index].setData(entry);
    }
    // Used only while the fund is not bought; `day` at 0 or below means that the sale is over.
    const onSale = manager.day > 0 ? ownWord('daysLeft', manager.day) : activityWord('hasEnded');
    this.sale.text = manager.isBuy ? ownWord('bought') : onSale;
    // The recharge list may hold no such product; the button then carries no price until a
    // recharge update redraws it.
    const price = RechargeManager.getInstance().getAllRechList(RechargeType.FUND, FundSubType.INVEST).at(0)?.price;
    this.buyButton.visible = !manager.isBuy && manager.day > 0;
    this.sale.y = this.buyButton.visible ? SALE_Y.withButton : SALE_Y.alone;
    this.buyButton.label = ownWord('buy', price ? word('price') + price : '');
  }
}
