/*
 * Draws one row of the exchange list and handles its button. When the row is given an offer, it
 * joins the template's data with the count from `AdviserExchangeManager` and lays out one grid for
 * each item of the price. The offer's state decides how the button looks and, asked for again at
 * the tap, whether a request goes out on the bus or a message says why not. The row changes no
 * counts itself; it shows new ones when the list is redrawn.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ItemTips } from '#ui/util/ItemTips';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MasterManager } from '../data/MasterManager';
import { HeadMode, MasterHeadGrid } from '../shared/MasterHeadGrid';
import { type AdviserExchangeConfigVo, ExchangeState } from './AdviserExchangeConfigVo';
import { AdviserExchangeManager } from './AdviserExchangeManager';
import { exchangeWord, word } from './exchangeTexts';

const PRICE = { x: 300, y: 11, step: 112 };

/** One offer: the general, his price against the bag, how often he has been taken, and the button. */
export class AdviserExchangeItem extends BaseItemRenderer<AdviserExchangeConfigVo> {
  static readonly WIDTH = 832;

  private head: MasterHeadGrid;
  private nameLabel: Label;
  private priceCells: PropsGrid[];
  private timesLabel: Label;
  private button: SimpleButton;

  protected override configUI(): void {
    this.set({ width: AdviserExchangeItem.WIDTH, height: 140 });
    this.priceCells = [];
    this.add(new Image('masterLink_json.row_png', [12, 12, 4, 4]), { percentWidth: 100, height: 134 });
    this.head = this.add(new MasterHeadGrid(), { x: 18, y: 12 });
    this.nameLabel = this.add(new Label(), { x: 140, y: 54, size: 26 });
    this.add(new Image('master_json.arrow_1_png'), { centered: true, x: 270, y: 67, scaleX: -1 });
    this.timesLabel = this.add(new Label(), { x: 656, y: 18, width: 156, size: 22, textAlign: 'center' });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 664, y: 54, width: 140 });
    this.button.label = exchangeWord('exchange');
    this.onTap(this.button, this.exchange);
  }

  protected override dataChanged(): void {
    // `consumeList` builds new `PropsVo` objects at each read, so it is read once here and used
    // for both loops.
    const { tid, consumeList, limitTimes, isCanExchange } = this.data;
    const general = MasterManager.getInstance().getMasterConfigVo(tid);
    const times = AdviserExchangeManager.getInstance().getHadTimesByTid(tid);
    this.head.show(tid, HeadMode.KIND, false);
    if (general) this.head.setCall(() => ItemTips.open('master', general), true);
    this.nameLabel.htmlText = general?.colorName ?? '';
    // Cells are kept between offers. Those beyond the new price's length leave the array and are
    // disposed: with three cells and a price of two items, the third goes.
    for (const cell of this.priceCells.splice(consumeList.length)) cell.dispose();
    for (const [place, item] of consumeList.entries()) {
      // Only a place without a cell gets a new one, so cells never pile up on a redraw. The places
      // lie at x 300, 412, 524 and so on.
      this.priceCells[place] ??= this.add(PropsGrid.getPropGrid(), { x: PRICE.x + place * PRICE.step, y: PRICE.y });
      this.priceCells[place].setDataByPropVo(item);
      this.priceCells[place].updateTxtRb(true);
    }
    this.timesLabel.htmlText = exchangeWord('times', HtmlUtil.condition(`${times}/${limitTimes}`, times < limitTimes));
    // Grey stands for a used-up limit alone. A row that is merely short of items keeps its normal
    // look, and only a ready one gets the bubble.
    this.button.gray = isCanExchange === ExchangeState.LIMIT_REACHED;
    this.button.setBubble(isCanExchange === ExchangeState.READY);
  }

  private exchange(): void {
    const { tid, isCanExchange } = this.data;
    if (isCanExchange === ExchangeState.READY) GameDispatcher.getInstance().emit(EventName.REQ_ADVISER_EXCHANGE, tid);
    else
      Message.show(isCanExchange === ExchangeState.ITEM_SHORT ? word('lacksMaterial') : exchangeWord('limitReached'));
  }
}
