/*
 * Shows the month card's awards, its time left and one main button that either buys the card or
 * claims today's award. The card's state comes from its manager and the price from the recharge
 * list, and an update of either redraws the whole panel. A timer refreshes only the line with the
 * time, since the rest does not change with the clock. The button leaves the display alone and
 * waits for those updates.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import type { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { RechargeType } from '#protocol';
import { TimeUtil } from '#ui/util/TimeUtil';
import type { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import type { OfferAwardRow } from '../offers/OfferAwardRow';
import { OfferPanelBase } from '../offers/OfferPanelBase';
import { ownWord, word } from '../offers/offerTexts';
import { RechargeManager } from '../recharge/RechargeManager';
import { RechargeUtil } from '../recharge/RechargeUtil';
import { MonthCardManager } from './MonthCardManager';

const COLUMN_WIDTH = 312;

/** Sells the month card and, while that runs, hands out its daily award. */
export class MonthCardPanel extends OfferPanelBase {
  private firstAward: OfferAwardRow;
  private dailyAward: OfferAwardRow;
  private timeLeft: Label;
  private button: SimpleButton;
  private seal: Image;

  protected override configUI(): void {
    this.addPoster(UrlManager.getMonthCardBg());
    const table = this.addTable();
    // The order of the headings decides which field gets which row: index 0 stands at x 0 and
    // becomes firstAward, index 1 stands at x 312 and becomes dailyAward. Each row of awards is 20
    // narrower than its column.
    [this.firstAward, this.dailyAward] = [ownWord('atOnce'), ownWord('everyDay')].map((heading, index) => {
      const column = table.add(new Box(), { x: index * COLUMN_WIDTH, width: COLUMN_WIDTH });
      this.addLine(column, 26, heading);
      return this.addAwardRow(column, 66, 2, COLUMN_WIDTH - 20);
    });
    this.timeLeft = this.addLine(table, 234);
    this.button = this.addMainButton(this.onButton);
    this.seal = this.addSeal();
  }

  protected override active(): void {
    this.listen(MonthCardManager.getInstance(), MonthCardManager.UPDATE_DATA, this.draw);
    this.listenBus(EventName.UPDATE_RECHARGE_PANEL, this.draw);
    this.startTimer(1, this.drawTimeLeft);
    this.draw();
  }

  /**
   * There are three cases. With no card the button offers the purchase, with an unclaimed award it
   * offers the claim and carries a bubble, and with today's award claimed the seal replaces it.
   * Seal and button are never visible together.
   */
  private draw(): void {
    const { firstAward, dailyAward, buyTime, canClaim } = MonthCardManager.getInstance();
    // The first entry of the list sets the price. If the list is empty the price is undefined, and
    // the button's text gets an empty string in its place until a recharge update redraws it.
    const price = RechargeManager.getInstance().getAllRechList(RechargeType.MONTH_CARD).at(0)?.price;
    this.firstAward.show(firstAward);
    this.dailyAward.show(dailyAward);
    this.seal.visible = buyTime !== 0 && !canClaim;
    this.button.visible = !this.seal.visible;
    this.button.label = canClaim ? word('claim') : ownWord('buyFor', price ? word('price', price) : '');
    this.button.setBubble(canClaim);
    this.drawTimeLeft();
  }

  /**
   * Without a card it tells how long one lasts, 30 days. With one it shows the seconds left, which
   * oddTime keeps from going below 0 and gives as 0 while the clock is unknown.
   */
  private drawTimeLeft(): void {
    const { buyTime, oddTime } = MonthCardManager.getInstance();
    this.timeLeft.text = buyTime
      ? word('timeLeft', TimeUtil.seconds2ChineseTime2(oddTime))
      : ownWord('lasts', MonthCardManager.DAYS);
  }

  /**
   * Reads canClaim at the tap, by the same test that chose the label in draw.
   */
  private onButton(): void {
    if (MonthCardManager.getInstance().canClaim) GameDispatcher.getInstance().emit(EventName.GET_MONTH_CARD_AWARD);
    else RechargeUtil.buyFirst(RechargeType.MONTH_CARD);
  }
}
