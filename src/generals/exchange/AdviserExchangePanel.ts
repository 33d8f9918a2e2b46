/*
 * Lays out the banner and the scrolling list of offers, and keeps the rows current while the page
 * is active. The offers come from `AdviserExchangeManager`; new counts from the server and changes
 * of the bag both lead to a redraw.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BagManager } from '#items/BagManager';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { AdviserExchangeItem } from './AdviserExchangeItem';
import { AdviserExchangeManager } from './AdviserExchangeManager';

/** The advisers' page of the exchange: a banner over one row for each offer. */
export class AdviserExchangePanel extends PopTabView {
  private list: ZorScroller<AdviserExchangeItem>;

  protected override configUI(): void {
    const { WIDTH: width } = AdviserExchangeItem;
    this.add(new Image(UrlManager.getThreeAdviserBg()), { width, height: 126 });
    this.list = this.add(new ZorScroller(AdviserExchangeItem, width, 422), { y: 131 });
  }

  protected override active(): void {
    const { configList } = AdviserExchangeManager.getInstance();
    // The same offer objects are handed over again. That is enough, because they work out their
    // state from the manager and the bag at each read.
    const redraw = () => this.list.replaceAllDataProvider(configList);
    this.list.dataProvider = configList;
    this.listenBus(EventName.UPDATE_ADVISER_EXCHANGE, redraw);
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, redraw);
  }
}
