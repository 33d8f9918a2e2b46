/*
 * Shows the list of exchanges and the stock of the item they take. While the page is active, new
 * counts, a completed exchange and a bag change all lead to the same full redraw from the exchange
 * manager. Taps are handled in the cells, not here.
 */
import { forCopy } from '#core/lib/forCopy';
import { BagManager } from '#items/BagManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { RankedPageBase } from '../../RankedPageBase';
import { DupGeneralActExchangeBaseManager } from './DupGeneralActExchangeBaseManager';
import { DupGeneralActExchangeItem } from './DupGeneralActExchangeItem';
import type { ExchangeCopy } from './ExchangeRow';
import { word } from './exchangeTexts';

const LIST = { x: 290, y: 108, width: 845, height: 482 };

/** Items from the bag are exchanged here for awards. */
export class DupGeneralActExchangeView extends RankedPageBase {
  declare readonly copy: ExchangeCopy;
  private list: ZorScroller<DupGeneralActExchangeItem>;
  private stockTitle: Label;
  private stock: PropsLabelItem;

  protected override configUI(): void {
    super.configUI();
    // The scroller is given a class and not finished cells, so the copy has to be bound to that
    // class beforehand for the cells to find their manager.
    const Item = forCopy(DupGeneralActExchangeItem, this.copy);
    this.list = this.add(new ZorScroller(Item, LIST.width, LIST.height, 22, 10), LIST);
    this.list.scrollPolicyH = 'off';
    this.addShade(LIST);
    this.stockTitle = this.add(new Label(word('inBag')), { x: 922, y: 22, size: 24 });
    this.stock = this.add(new PropsLabelItem(), { x: 975, y: 20 });
  }

  protected override active(): void {
    super.active();
    const manager = this.copy.Exchange.getInstance();
    this.listen(manager, DupGeneralActExchangeBaseManager.UPDATE_DATA, this.updatePanel);
    this.listen(manager, DupGeneralActExchangeBaseManager.UPDATE_REC_RESULT, this.updatePanel);
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updatePanel);
    // Changes that came before the listeners were added are picked up by this first draw.
    this.updatePanel();
  }

  protected override deActive(): void {
    // Stopped before the reset, so that a scroll still running does not move the list away from
    // the top again.
    this.list.stopAnimation();
    this.list.scrollV = 0;
  }

  private updatePanel(): void {
    const { exchangeList, consumeTid } = this.copy.Exchange.getInstance();
    // The manager sorts at each read, so an entry that has just been used up moves to the end
    // here.
    this.list.replaceAllDataProvider(exchangeList);
    // The stock shown is that of the first item needed by the table's last entry; with 0 both
    // parts are hidden.
    this.stockTitle.visible = this.stock.visible = consumeTid > 0;
    this.stock.setTid(consumeTid, String(BagManager.getInstance().getPropsCountByTid(consumeTid)), false);
  }
}
