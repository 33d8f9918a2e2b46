/*
 * Draws the day's pay tiers as claim rows under a band with the sum paid today and the time left.
 * The page keeps no figures of its own: each draw reads `DailyPayManager`, and either of two bus
 * events makes it draw again. Claims and the wish to pay leave as bus events too, so a tap changes
 * nothing here until such an event comes back.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { UrlManager } from '#core/app/UrlManager';
import { MoneyType } from '#protocol';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { DailyPayManager } from '../dailyPay/DailyPayManager';
import { DailyPayRow } from '../dailyPay/DailyPayRow';
import type { DailyPayVo } from '../dailyPay/DailyPayVo';
import { BannerPageBase } from '../offers/BannerPageBase';
import { ownWord, word } from '../offers/offerTexts';
import type { Claim, ClaimRow } from './ClaimRow';

/** Pay sums are shown as the gold that they buy. */
const inGold = (hundredths: number) => Math.floor(hundredths / 10);

/** The day's pay sum and its tiers, 892 x 580: for the daily pay's own window, or a tab of a hub. */
export class DailyPayPage extends BannerPageBase {
  private paid: MoneyLine;
  private timeLeft: Label;

  protected get bannerUrl(): string {
    return UrlManager.getActivityBg('dailyPay');
  }

  protected override get rowClass(): typeof ClaimRow {
    return DailyPayRow;
  }

  protected override configUI(): void {
    super.configUI();
    this.paid = this.band.add(new MoneyLine(20), { verticalCenter: 0 });
    this.timeLeft = this.band.add(new Label(), { right: 0, verticalCenter: 0, size: 20 });
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_DAILY_PAY_PANEL, this.draw);
    this.listenBus(EventName.UPDATE_DAILY_PAY_AWARD, this.draw);
    // The timer redraws the time left alone, so the list is not rebuilt at every tick.
    this.startTimer(1, this.drawTimeLeft);
    // The events tell only of later changes, so the first drawing has to be asked for here.
    this.draw();
  }

  private draw(): void {
    const manager = DailyPayManager.getInstance();
    this.paid.setData(ownWord('paidToday'), MoneyType.GOLD_COIN, String(inGold(manager.dailyPay)));
    this.list.dataProvider = manager.getList().map(claimOf);
    this.drawTimeLeft();
  }

  private drawTimeLeft(): void {
    const seconds = DailyPayManager.getInstance().endTime - GameManager.getInstance().clientTime;
    // After the end the difference is negative; the clamp holds it at 0.
    this.timeLeft.text = word('timeLeft', TimeUtil.getActEndTimeBySeconds(Math.max(0, seconds)));
  }
}

function claimOf(tier: DailyPayVo): Claim {
  const manager = DailyPayManager.getInstance();
  const bus = GameDispatcher.getInstance();
  // Both sums are floored to gold: 1239 paid against a target of 1000 gives 123 of 100. The cap on
  // the shown number is left to `ClaimRow`.
  return {
    caption: '',
    awards: tier.awardList,
    state: manager.stateOf(tier),
    progress: { current: inGold(manager.dailyPay), total: inGold(tier.targetMoney) },
    onClaim: () => bus.emit(EventName.REQ_REC_DAILY_PAY, { id: tier.id }),
    unmet: { label: ownWord('pay'), onTap: () => bus.emit(EventName.OPEN_RECHARGE_PANEL) },
  };
}
