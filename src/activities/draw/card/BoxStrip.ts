import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { ReceiveState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { stretched } from '#ui/widgets/stretched';
import type { DrawCopy } from '../DrawRow';
import type { FamousPubVo } from '../FamousPubVo';
import { FamousPubAwardItem } from './FamousPubAwardItem';

/** From one box to the next. */
const GAP = 82;
const WIDTH = 240;
const BAR = { x: 8, y: 62 };

/** The boxes of a draw card in a row, on a bar that has come as far as the draws. */
export class BoxStrip extends BaseContainer {
  declare readonly copy: DrawCopy;
  private scroller: Scroller;
  private track: Image;
  private bar: Image;
  private boxes: FamousPubAwardItem[];

  /** How far the bar reaches: to a box exactly when its target is drawn. */
  static barWidth(targets: readonly number[], drawn: number): number {
    const reached = targets.findLastIndex((target) => target <= drawn) + 1;
    if (reached === targets.length) return GAP * reached;
    const from = reached > 0 ? targets[reached - 1] : 0;
    return GAP * (reached + (drawn - from) / (targets[reached] - from));
  }

  /**
   * Opens the strip on the last claimable box, which counts from 1 (0: none), with no empty room after the last one.
   * Few boxes stand at the right.
   */
  static scrollFor(claimable: number, count: number): number {
    const half = FamousPubAwardItem.WIDTH / 2;
    const start = claimable > 0 ? BAR.x + GAP * claimable - half : 0;
    return Math.min(start, BAR.x + GAP * count + half - WIDTH);
  }

  show(general: FamousPubVo): void {
    const { boxAwardList, hasDrawCount } = general;
    const count = boxAwardList.length;
    const targets = boxAwardList.map(({ targetDrawCount }) => targetDrawCount);
    const claimable = boxAwardList.findLastIndex((box) => box.getState(general) === ReceiveState.CanReceive) + 1;
    for (const box of this.boxes.splice(count)) box.dispose();
    for (const [index, box] of boxAwardList.entries()) {
      this.boxes[index] ??= this.scroller.content.add(new (forCopy(FamousPubAwardItem, this.copy))());
      this.boxes[index].x = BAR.x + GAP * (index + 1);
      this.boxes[index].setData(general, box);
    }
    this.track.width = GAP * count;
    this.bar.width = BoxStrip.barWidth(targets, hasDrawCount);
    this.scroller.scrollH = BoxStrip.scrollFor(claimable, count);
  }

  protected override configUI(): void {
    this.boxes = [];
    this.set({ width: WIDTH, height: 100 });
    this.scroller = this.add(new Scroller(), { width: WIDTH, height: 100, scrollPolicyV: 'off' });
    const { content } = this.scroller;
    this.track = content.add(stretched('barTrack'), { ...BAR, height: 14 });
    this.bar = content.add(new Image('progress_json.bar_7_png', [3, 3, 3, 3]), { x: BAR.x, y: BAR.y + 2, height: 10 });
  }
}
