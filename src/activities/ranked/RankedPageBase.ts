import { Image } from '#core/lib/Image';
import { PopTabView } from '#ui/base/PopTabView';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { RankedActBaseManager } from './RankedActBaseManager';
import type { RankedCopy } from './RankedRow';
import { RANKED_TIME } from './rankedTexts';

const SHADE = 34;

/** The base of a ranked activity's pages, which start at (0, 88) of the window: the time left stands at the top right. */
export class RankedPageBase extends PopTabView {
  declare readonly copy: RankedCopy;
  private countdown: CountdownLabel;

  protected override configUI(): void {
    const countdown = new CountdownLabel(() => this.copy.Manager.getInstance().remainTime, RANKED_TIME);
    this.countdown = this.add(countdown, { x: 850, y: -8, width: 300, textAlign: 'right' });
  }

  protected override active(): void {
    this.listen(this.copy.Manager.getInstance(), RankedActBaseManager.ACTIVITY_UPDATE, () => this.countdown.start());
  }

  /** Darkens the lower end of a list that scrolls. */
  protected addShade(list: { x: number; y: number; width: number; height: number }): void {
    const { x, y, width, height } = list;
    const shade = new Image('bgSkin_json.bg_shade_png');
    this.add(shade, { x, y: y + height - SHADE, width, height: SHADE, touchable: false });
  }
}
