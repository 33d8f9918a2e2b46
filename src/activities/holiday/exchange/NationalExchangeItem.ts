/*
 * Draws one exchange and checks a tap before passing it on. The cell reads everything from the
 * exchange it is given, and a good tap ends as a request event on the holiday's manager, whose
 * controller sends it. The cell does not change the counts itself; they are new when the next info
 * message has refilled the list.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word as activityWord } from '../../activityTexts';
import type { ExchangeCopy } from './ExchangeRow';
import { word } from './exchangeTexts';
import { NationalExchangeBaseManager } from './NationalExchangeBaseManager';
import { NationalExchangeGrid } from './NationalExchangeGrid';
import { NationalExchangeLimit, type NationalExchangeVo } from './NationalExchangeVo';

/** The list cell of an exchange: the items that it takes, what it gives, and what is left of its limit. */
export class NationalExchangeItem extends BaseItemRenderer<NationalExchangeVo | undefined> {
  static readonly SIZE = { width: 875, height: 170 };

  declare readonly copy: ExchangeCopy;
  private strip: ZorScroller<NationalExchangeGrid>;
  private award: PropsGrid;
  private limit: Label;
  private button: SimpleButton;

  protected override configUI(): void {
    this.set(NationalExchangeItem.SIZE);
    this.add(new Image(this.copy.itemBg));
    this.strip = this.add(new ZorScroller(NationalExchangeGrid, 450, 110, 0, 0, 'columns'), { x: 24, y: 34 });
    this.strip.scrollPolicyV = 'off';
    this.award = this.add(new PropsGrid(), { x: 548, y: 22 });
    this.award.setOrangeEffect();
    this.award.showNameLabel();
    this.limit = this.add(new Label(), { x: 668, y: 32, width: 200, size: 22, textAlign: 'center' });
    this.button = this.add(new SimpleButton('btnTxtSkin_json.btn_exchange_png'), { x: 703, y: 74 });
    this.onTap(this.button, this.onButton);
  }

  protected override active(): void {
    this.strip.stopAnimation();
  }

  /**
   * The data may be undefined, so each part has a value for that case: an empty strip, no award,
   * no text and no dot.
   */
  protected override dataChanged(): void {
    const exchange = this.data;
    this.strip.replaceAllDataProvider(exchange?.consumeList ?? []);
    this.award.setDataByPropVo(exchange?.awardList.at(0));
    this.limit.htmlText = exchange ? limitText(exchange) : '';
    this.button.setBubble(exchange?.checkIsCanExchange() ?? false);
  }

  /**
   * The first check that fails picks the message, so an ended activity is told before a used-up
   * limit, and that before missing items. All are made at the tap, since the time and the bag may
   * have moved on after the cell was drawn.
   */
  private onButton(): void {
    const manager = this.copy.Manager.getInstance();
    const exchange = this.data;
    if (!manager.isOpen) Message.show(activityWord('hasEnded'));
    else if (!exchange) return;
    else if (!exchange.isWithinLimit) Message.show(word('noneLeft'));
    else if (!exchange.checkProps()) Message.show(word('tooFew'));
    else manager.emit(NationalExchangeBaseManager.REQ_EXCHANGE, { id: exchange.id });
  }
}

/** Marked up; empty for an exchange without a limit. */
function limitText({ exchangeState, curTimes = 0, maxTimes = 0 }: NationalExchangeVo): string {
  // Neither kind has numbers to show: an unlimited exchange holds -1 for both, and one without a
  // kind holds undefined.
  if (exchangeState === undefined || exchangeState === NationalExchangeLimit.NotLimit) return '';
  // With 3 of 5 exchanges made today, 2 are left, and the daily text gets 2 and 5. With 5 of 5
  // made, 0 are left and the condition for the markup is false.
  const left = maxTimes - curTimes;
  const text = exchangeState === NationalExchangeLimit.DailyLimit ? 'leftToday' : 'leftInAll';
  return HtmlUtil.condition(word(text, left, maxTimes), left > 0);
}
