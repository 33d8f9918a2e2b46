import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '#welfare/shared/AwardGrid';

const PER_ROW = 5;
const PITCH = 130;
/** The left edge of several rows, and the middle of a single one. */
const LEFT = 44;
const MIDDLE = 346;

/** The base of a block of possible awards, as high as they need. */
export class AwardBlockBase extends BaseContainer {
  private awards: AwardGrid;

  protected showAwards(items: readonly PropsVo[]): void {
    const { length: count } = items;
    const rows = Math.floor((count - 1) / PER_ROW) + 1;
    this.awards.show(items);
    this.awards.x = rows > 1 ? LEFT : MIDDLE - (PITCH * count - 50) / 2;
    this.height = rows > 1 ? 176 + 111 * (rows - 1) : 161;
  }

  protected override configUI(): void {
    this.width = 692;
    const ground = stretched('card');
    this.add(ground, { percentWidth: 100, percentHeight: 100, alpha: 0.6 });
    const look = { perRow: PER_ROW, pitch: PITCH, rowPitch: 115, isSmall: true, hasNames: true, hasLight: true };
    this.awards = this.add(new AwardGrid(look), { y: 47 });
  }
}
