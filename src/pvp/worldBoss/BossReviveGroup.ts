/*
 * Counts down to the player's next challenge, in words and as a bar, beside the price of buying
 * the wait off. `setData` takes a record and starts a timer of one second, which works out the
 * rest from that record each time. When nothing remains, the timer ends and a request for a new
 * record goes out on the bus. The button gets no handler here, so whoever holds the group attaches
 * one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MoneyType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { UIProgressBar } from '#ui/widgets/UIProgressBar';
import type { BossPanelData } from './BossPanelData';
import { addBar, COLUMN_LINE } from './bossLooks';
import { ownWord, word } from './bossTexts';

/** The cool-down after a challenge, and the button that buys it off. */
export class BossReviveGroup extends BaseContainer {
  gBtnRevive: SimpleButton;
  private record: BossPanelData;
  private timeLabel: Label;
  private bar: UIProgressBar;
  private price: MoneyLine;
  private leftLabel: Label;

  /** Starts the countdown, at whose end it asks for a new record. The group is on the stage by then. */
  setData(record: BossPanelData): void {
    this.record = record;
    this.price.setPrice(MoneyUtil.getMoneyTidByType(MoneyType.GOLD_COIN), record.buyGold);
    this.leftLabel.text = word('purchasesLeft', record.leftReliveTimes);
    const seconds = record.challengeRemainTime;
    // Filled first, so that the next call has a full bar to run down: with 90 seconds left it goes
    // from 90 to 0 in 90000 ms.
    this.bar.setValue(seconds, seconds);
    this.bar.setValue(0, seconds, true, true, false, false, seconds * 1000);
    this.startTimer(1, this.countDown);
    // Called after the timer has started, because a time already up stops it again at once.
    this.countDown();
  }

  protected override configUI(): void {
    this.timeLabel = this.add(new Label(), COLUMN_LINE);
    this.bar = addBar(this, 'bar_2', { x: 56, y: 40, width: 320 });
    this.leftLabel = this.add(new Label(), { ...COLUMN_LINE, y: 92, size: 22, textColor: 0x8799b3 });
    this.price = this.add(new MoneyLine(), { y: 136, horizontalCenter: 0 });
    this.gBtnRevive = this.add(new SimpleButton('btnSkin_json.btn_21_png', ownWord('buyOff')), { x: 106, y: 180 });
  }

  private countDown(): void {
    const seconds = this.record.challengeRemainTime;
    this.timeLabel.text = word('cooldown', TimeUtil.getTimeStrBySeconds(seconds));
    // NaN fails this test too, so an unknown clock ends the countdown just like a time that is up.
    if (seconds > 0) return;
    this.stopTimer(this.countDown);
    GameDispatcher.getInstance().emit(EventName.REQ_WORLD_BOSS_PANEL);
  }
}
