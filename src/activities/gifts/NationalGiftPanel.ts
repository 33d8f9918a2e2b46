/*
 * Shows a holiday's gifts as a scrolling list below a countdown, both fed by the Manager of the
 * copy. Each UPDATE_DATA rebuilds all the rows through offersOf.
 */
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { TIME_LEFT } from '../activityTexts';
import { HubPageBase } from '../HubPageBase';
import { GiftRow } from '../shared/GiftRow';
import { offersOf } from './offersOf';
import { PaidGiftBaseManager } from './PaidGiftBaseManager';
import type { PaidGiftCopy } from './PaidGiftRow';

/** The page of a holiday's gifts. */
export class NationalGiftPanel extends HubPageBase {
  declare readonly copy: PaidGiftCopy;
  private list: ZorScroller<GiftRow>;

  protected override configUI(): void {
    super.configUI();
    const { Manager } = this.copy;
    this.add(new CountdownLabel(() => Manager.getInstance().remainTime, TIME_LEFT), { right: 60, y: 232 });
    this.list = this.add(new ZorScroller(GiftRow, GiftRow.WIDTH, 372, 0, 4), { x: 13, y: 290 });
    this.list.scrollPolicyH = 'off';
  }

  protected override active(): void {
    this.listen(this.copy.Manager.getInstance(), PaidGiftBaseManager.UPDATE_DATA, this.draw);
    // The gifts may have come before the page began to listen, so it draws once without waiting
    // for an event.
    this.draw();
    // Only opening returns the list to its top; draw leaves the scroll position alone.
    this.list.scrollV = 0;
  }

  private draw(): void {
    this.list.replaceAllDataProvider(offersOf(this.copy));
  }
}
