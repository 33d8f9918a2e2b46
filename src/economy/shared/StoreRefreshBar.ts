/*
 * Shows what the next refresh of the current store costs and counts down to the next free one.
 * Changed store terms and changed amounts of money or items both redraw the whole bar, while a
 * timer redraws only the countdown each second. The two share the terms kept from the last full
 * redraw. The button just emits a request event; the bar changes once new terms come back through
 * the store manager.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { Row } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { MoneyType, StoreRefreshType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { StoreBaseVo } from '../store/StoreBaseVo';
import { StoreConst } from '../store/StoreConst';
import { StoreManager } from '../store/StoreManager';
import { word } from '../store/storeTexts';
import { SHOP_LAYOUT } from './shopLayout';

/** The right end of what the next refresh costs. */
const COST_PLACE = { right: 150, verticalCenter: 0 };

/** The refreshes that a store has left, what the next one costs, and its button. */
export class StoreRefreshBar extends BaseContainer {
  private leftLabel: Label;
  private timeLabel: Label;
  private freeLabel: Label;
  private cost: Row;
  private costIcon: Image;
  private costLabel: Label;
  /** Those shown last: a store without terms of its own leaves the bar as it is. */
  private terms: StoreBaseVo | undefined;

  updateRefreshCfg(): void {
    const manager = StoreManager.getInstance();
    const terms = manager.getStoreBaseVoByType(manager.type);
    if (!terms) return;
    this.terms = terms;
    this.leftLabel.htmlText = StoreConst.getTabNameByType(terms.type) + word('refreshesLeft', terms.maxCount);
    // Any type but FREE shows a cost. That row and the free label stand in the same place, so the
    // label is emptied whenever the row is visible.
    this.cost.visible = terms.refreshType !== StoreRefreshType.FREE;
    this.freeLabel.htmlText = this.cost.visible ? '' : word('freeRefreshes', terms.freeCount);
    if (this.cost.visible) this.drawCost(terms);
    // Draws the new countdown at once instead of leaving the old one until the next tick.
    this.timeStep();
  }

  protected override configUI(): void {
    this.set(SHOP_LAYOUT.bar);
    this.add(new Image('storeSkin_json.refreshBg_png'), { percentWidth: 100, percentHeight: 100 });
    this.leftLabel = this.add(new Label(), { x: 20, verticalCenter: 0, size: 20 });
    this.timeLabel = this.add(new Label(), { x: 310, verticalCenter: 0, size: 20 });
    this.freeLabel = this.add(new Label(), { ...COST_PLACE, size: 22 });
    // Hidden until the first terms arrive, as there is no price to show before.
    this.cost = this.add(new Row({ gap: 4, align: 'center' }), { ...COST_PLACE, visible: false });
    this.cost.add(new Label(word('refreshCost')), { size: 20 });
    this.costIcon = this.cost.add(new Image());
    this.costLabel = this.cost.add(new Label(), { size: 22 });
    const button = this.add(new SimpleButton('storeSkin_json.refreshBtn_png'), { right: 14, verticalCenter: 0 });
    this.onSpendingTap(button, () => GameDispatcher.getInstance().emit(EventName.STORE_REFRESH_REQ));
  }

  protected override active(): void {
    this.listen(StoreManager.getInstance(), StoreManager.UPDATE_CONFIG, this.updateRefreshCfg);
    // The colour of the price depends on what the player holds, so it must be redrawn when that
    // changes, even with the same terms.
    for (const listener of PriceUtil.hearAmounts(this.updateRefreshCfg, this)) this.whileActive(listener);
    this.updateRefreshCfg();
    // `updateRefreshCfg` returns early for a store without terms, so the countdown is drawn here
    // as well; otherwise it would wait for the first tick.
    this.timeStep();
    this.startTimer(Timer.SECOND, this.timeStep);
  }

  private drawCost({ type, refreshType, itemTid, itemCount, itemsHeld, costGold }: StoreBaseVo): void {
    if (refreshType === StoreRefreshType.GOLD) {
      const gold = MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN);
      // One image serves both kinds of cost. The scale is set each time, or a coin shown after an
      // item would stay at half size.
      this.costIcon.set({ source: MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN), scale: 1 });
      this.costLabel.htmlText = HtmlUtil.condition(costGold, gold >= costGold);
      return;
    }
    this.costIcon.set({ source: UrlManager.getPropIconUrl(new PropsVo(itemTid).icon), scale: 0.5 });
    // A store that refreshes by item only shows the needed number, marked by whether the player
    // has enough. Others show needed and held without a mark: 1 needed and 3 held gives 1/3.
    this.costLabel.htmlText = StoreConst.refreshesByItemOnly(type)
      ? HtmlUtil.condition(itemCount, itemsHeld >= itemCount)
      : `${itemCount}/${itemsHeld}`;
  }

  /** At 0 it waits for the server, which sends new terms. */
  private timeStep(): void {
    // Never below 0: with `freeTime` 100 it gives 10 at client time 90 and 0 at 105. Without terms
    // it is 0 too.
    const left = this.terms ? Math.max(this.terms.freeTime - GameManager.getInstance().clientTime, 0) : 0;
    this.timeLabel.htmlText = word('untilFree') + HtmlUtil.condition(TimeUtil.seconds2Common(left), left === 0);
  }
}
