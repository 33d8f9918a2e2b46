import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { stretched } from '#ui/widgets/stretched';
import { TargetMoneyItem } from './TargetMoneyItem';

const WIDTH = 809;
const LEAST_SPACING = 120;
const BAR_Y = 58;

/** The targets in a row by their amounts, over a bar that has come as far as the sum. */
export class TargetStrip extends BaseContainer {
  private scroller: Scroller;
  private track: Image;
  private bar: Image;
  private badges: TargetMoneyItem[];

  /** From one badge to the next. */
  static spacingOf(count: number): number {
    return Math.max(LEAST_SPACING, Math.ceil(WIDTH / count));
  }

  /** How far the bar reaches for a sum; the targets are in rising order. */
  static barWidth(targets: readonly number[], sum: number): number {
    const spacing = TargetStrip.spacingOf(targets.length);
    const reached = targets.filter((target) => target <= sum).length;
    if (reached === targets.length) {
      const isPastAll = sum > targets[reached - 1];
      return reached * spacing + (isPastAll ? TargetMoneyItem.WIDTH / 2 : 0);
    }
    const from = reached > 0 ? targets[reached - 1] : 0;
    return spacing * (reached + (sum - from) / (targets[reached] - from));
  }

  /** In gold, the targets in rising order. `drop` lowers the badges. */
  show(targets: readonly number[], sum: number, drop = 0): void {
    const spacing = TargetStrip.spacingOf(targets.length);
    for (const badge of this.badges.splice(targets.length)) badge.dispose();
    for (const [index, target] of targets.entries()) {
      this.badges[index] ??= this.scroller.content.add(new TargetMoneyItem());
      this.badges[index].move((index + 1) * spacing - TargetMoneyItem.WIDTH / 2, drop);
      this.badges[index].setMoney(target);
    }
    this.track.width = targets.length * spacing + TargetMoneyItem.WIDTH / 2;
    this.bar.width = targets.length > 0 ? TargetStrip.barWidth(targets, sum) : 0;
    this.visible = targets.length > 0;
  }

  protected override configUI(): void {
    this.badges = [];
    this.set({ width: WIDTH, height: 78 });
    this.add(stretched('hollow'), {
      x: -10,
      y: -4,
      width: WIDTH + 20,
      height: 86,
      alpha: 0.95,
    });
    this.scroller = this.add(new Scroller(), { width: WIDTH, height: 78, scrollPolicyV: 'off' });
    const { content } = this.scroller;
    this.track = content.add(stretched('barTrack'), { y: BAR_Y - 2, height: 18 });
    this.bar = content.add(new Image('progress_json.bar_7_png', [3, 3, 3, 3]), { y: BAR_Y + 2, height: 10 });
  }

  protected override deActive(): void {
    this.scroller.scrollH = 0;
  }
}
