import { PopTabView } from '#ui/base/PopTabView';
import { TimeUtil } from '#ui/util/TimeUtil';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { KaifuCountryWarBaseManager } from './KaifuCountryWarBaseManager';
import type { WarBonusCopy } from './KaifuCountryWarRow';

/** What a countdown shows once it is over. */
const OVER = -1;

/** The base of the window's two pages, which both show the time left. */
export abstract class KaifuCountryWarViewBase extends PopTabView {
  declare readonly copy: WarBonusCopy;
  private countdown: CountdownLabel;

  protected get manager(): KaifuCountryWarBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override active(): void {
    this.listen(this.manager, KaifuCountryWarBaseManager.EVENT_DATA_UPDATE, this.draw);
    this.draw();
  }

  protected draw(): void {
    // The end may have moved.
    this.countdown.start();
  }

  protected addCountdown(caption: 'bonusTime' | 'taskTime'): CountdownLabel {
    const left = (time: string) => this.copy.word(caption, time);
    const over = () => left(TimeUtil.seconds2ChineseTime2(OVER));
    this.countdown = this.add(new CountdownLabel(() => this.manager.remainTime, { left, over }));
    return this.countdown;
  }
}
