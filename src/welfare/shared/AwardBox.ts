import { Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from './AwardGrid';

const WIDTH = 430;
const MARGIN = 20;
const PER_ROW = 3;
const PITCH = 120;
/** From the left edge of what the box belongs to, to the box's middle. */
const OFF_CENTRE = 71;

/** The box of a preview: awards in rows of three, and as high as they need. */
export class AwardBox extends BaseContainer {
  private area: Scroller;
  private awards: AwardGrid;

  /** The box's left edge below something whose own is at `x`. */
  static leftFor(x: number): number {
    return x + OFF_CENTRE - WIDTH / 2;
  }

  show(items: readonly PropsVo[]): void {
    this.awards.show(items);
    this.area.set({ height: Math.ceil(items.length / PER_ROW) * PITCH, scrollV: 0 });
    this.height = this.area.height + 2 * MARGIN;
  }

  protected override configUI(): void {
    this.width = WIDTH;
    this.add(stretched('panel'), { percentWidth: 100, percentHeight: 100 });
    this.area = this.add(new Scroller(), { horizontalCenter: 0, y: MARGIN, width: 350, scrollPolicyH: 'off' });
    this.awards = this.area.content.add(new AwardGrid({ perRow: PER_ROW, pitch: PITCH }));
  }
}
