import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Shape } from '#engine';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { ImageFront } from '#ui/widgets/ImageFront';
import { BuffTips } from '../../../shared/BuffTips';
import type { BuffVo } from '../../../simulation/buffs/BuffVo';
import { FightViewBase } from '../../FightViewBase';

const R = 23;
const TOP_DEGREES = -90;
/** The glyphs of the font are far wider than their digits. */
const COUNT = { font: 'front_vip', gap: -40, x: -12, scale: 0.75 };

/** One buff's icon, which darkens clockwise as its time runs out. A tap explains it. */
export class FightBuffItem extends FightViewBase {
  static readonly R = R;

  private buff: BuffVo | undefined;
  private icon: Image;
  private shade: Shape;
  private pie: Shape;
  private count: ImageFront;

  static creat(buff: BuffVo): FightBuffItem {
    const item = CellPools.of(FightBuffItem).take();
    item.setData(buff);
    return item;
  }

  static cache(item: FightBuffItem): void {
    CellPools.release(item);
  }

  get id(): number {
    return this.buff?.id ?? 0;
  }

  setData(buff: BuffVo): void {
    this.buff = buff;
    this.icon.loadByURL(UrlManager.getBuffIcon(buff.icon));
    this.count.setText(buff.addNum > 1 ? buff.addNum : '', COUNT.font, COUNT.gap);
  }

  /** Takes the item off its parent and puts it into the pool. */
  reset(): void {
    this.removeFromParent();
    this.clearLayout();
    this.buff = undefined;
    FightBuffItem.cache(this);
  }

  protected override configUI(): void {
    const size = { width: 2 * R, height: 2 * R };
    this.set(size);
    this.icon = this.add(new Image(), size);
    this.pie = this.add(new Shape(), { inLayout: false });
    this.shade = this.add(new Shape().rect(3, 3, 40, 40, { fill: 0x000000, alpha: 0.7 }), { mask: this.pie });
    this.count = this.add(new ImageFront(), { x: COUNT.x, y: 22, scale: COUNT.scale, touchable: false });
    // Each touch closes the tip, so each tap must open it again.
    this.onFastTap(this, () => {
      const { x, y } = this.localToStage(R, -R);
      BuffTips.show(this.id, x, y);
    });
  }

  protected override active(): void {
    this.startTicks(1, this.drawTime);
    this.drawTime();
  }

  protected override deActive(): void {
    this.icon.reset();
  }

  private drawTime(): void {
    const spent = this.buff && this.buff.time > 0 ? Math.min(1 - this.buff.oddTime / this.buff.time, 1) : 0;
    this.shade.visible = spent > 0;
    if (spent > 0) this.pie.clear().sector(R, R, R + 5, TOP_DEGREES, TOP_DEGREES + 360 * spent, { fill: 0x000000 });
  }
}
