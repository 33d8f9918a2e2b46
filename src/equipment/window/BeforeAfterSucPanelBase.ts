import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { ComparedLine } from '#generals/shared/attrLines';
import { GrowthSucBasePanel } from '#generals/shared/GrowthSucBasePanel';
import { LevelComparison } from '#generals/shared/LevelComparison';

const MIDDLE = 532;
/** How much lower than in the other success panels the effect stands. */
const DROP = 76;

/** Shows something before and after its growth: two cells, their attributes and, in `desLabel`, the effect gained. */
export abstract class BeforeAfterSucPanelBase extends GrowthSucBasePanel {
  /** Each takes a cell of 112 x 112 with its name below. */
  protected beforePlace: Box;
  protected afterPlace: Box;
  private comparison: LevelComparison;

  protected override configUI(): void {
    super.configUI();
    this.height = 332;
    this.gImgBg.height = 570;
    this.gLabSeconds.y += DROP + 10;
    const upper = this.gContentGp.set({ y: DROP }).add(new Box(), { y: -DROP });
    this.beforePlace = upper.add(new Box(), { x: MIDDLE - 216, y: 36 });
    this.afterPlace = upper.add(new Box(), { x: MIDDLE + 84, y: 36 });
    upper.add(new Image('master_json.arrow_2_png'), { centered: true, x: MIDDLE, y: 92 });
    this.comparison = upper.add(new LevelComparison(230, 28), { x: MIDDLE - 257, y: 180 });
  }

  /** Up to four lines. */
  protected compare(lines: readonly ComparedLine[]): void {
    this.comparison.show(lines, '', 0);
  }
}
