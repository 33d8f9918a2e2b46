/*
 * Builds the page of one recharge-day copy from the look in its row and the list in its manager.
 * Claiming only emits an event on the manager's channel, where the controller of the same copy
 * listens and sends the request.
 */
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import type { Claim } from '#welfare/shared/ClaimRow';
import { TIME_LEFT } from '../activityTexts';
import { TierPageBase } from '../tiers/TierPageBase';
import type { DayTierBaseManager } from './DayTierBaseManager';
import type { DayTierCopy } from './DayTierRow';
import { ownWord, word } from './dayTierTexts';
import { TotalDayPayItem } from './TotalDayPayItem';

/** From one row to the next. */
const PITCH = 170;

/** The page of the recharge days: the time left, and below it the tiers. */
export class TotalDayPayPanel extends TierPageBase<void> {
  declare readonly copy: DayTierCopy;

  protected get manager(): DayTierBaseManager {
    return this.copy.Manager.getInstance();
  }

  /**
   * Worked out anew at each read. With 3 days reached and a target of 5, a row gets a progress of
   * 3 out of 5; its state is passed on as the server gave it and is not derived from these
   * numbers.
   */
  protected get claims(): Claim[] {
    const { manager } = this;
    return manager.getList().map(({ id, targetDay, state, awardList }) => ({
      caption: ownWord('payDays', targetDay),
      awards: awardList,
      state,
      progress: { current: manager.continueDay, total: targetDay },
      onClaim: () => this.whileRunning(() => manager.channel.emit(this.copy.events.claim, { id })),
    }));
  }

  protected override configUI(): void {
    super.configUI();
    const { countdownY, list, hasHelp } = this.copy.look;
    this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { x: 20, y: countdownY });
    this.addRechargeButton(727, 160);
    if (hasHelp) this.addHelpButton(() => word('daysHelp'));
    const { width, height } = TotalDayPayItem.SIZE;
    // The last argument is what the pitch leaves beyond the height of a cell: 170 - 164 = 6.
    const rows = new ZorScroller(TotalDayPayItem, width, list.height, 0, PITCH - height);
    this.list = this.add(rows, { x: 27, y: list.y });
  }
}
