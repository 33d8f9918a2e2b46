/*
 * Frames the shared panel of recharge tiers as a separate window, passing its own copy on to it.
 */
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { OPENATION_ACTIVITY_TYPE } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import type { TierCopy } from '../tiers/TierRow';
import { TotalPayPanel } from '../tiers/TotalPayPanel';

/** The tiers of the day's recharge in a window of their own. */
export class DailyPayPanel extends PopPanel {
  declare readonly copy: TierCopy;

  constructor() {
    super('', true, 2, 1);
    this.setSize(948, 690);
    this.setImgTitle('dailyPay');
    this.setInnerBg(902, 590);
  }

  protected override configUI(): void {
    // The background goes in first, so that the tiers lie above it.
    this.add(new Image(UrlManager.getActivityBg(OPENATION_ACTIVITY_TYPE.DAILY_PAY)), { x: 33, y: 83 });
    // The panel class is bound to the copy before it is created, as it takes its tiers' settings
    // from there.
    this.add(new (forCopy(TotalPayPanel, this.copy))(), { x: 23, y: 3 });
  }
}
