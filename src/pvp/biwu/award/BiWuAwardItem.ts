/*
 * Draws one band of an award table: the description of the ranks and the prizes they earn. The
 * base class does the drawing, and takes the measures, the data and the prize cells from the
 * overrides here.
 */
import { AwardBandItemBase, type AwardBandLook } from '#ui/base/AwardBandItemBase';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { BiWuAwardBaseVo } from '../BiWuAwardBaseVo';

const CELL_SCALE = 0.9;

/** What some ranks of the contest earn. */
export class BiWuAwardItem extends AwardBandItemBase<BiWuAwardBaseVo> {
  protected override get look(): AwardBandLook {
    return { width: 699, height: 117, strip: { x: 262, y: 7, width: 405, height: 105 }, cellStep: 110 };
  }

  protected override dataChanged(): void {
    this.showBand(this.data.rankDes, this.data.awardList);
  }

  protected override makeCell(): PropsGrid {
    return new PropsGrid().set({ scale: CELL_SCALE });
  }
}
