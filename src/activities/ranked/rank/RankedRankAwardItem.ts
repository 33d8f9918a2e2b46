/*
 * Draws one band of places with its awards, adapting the shared base row to this window's width.
 * The base does the drawing; this class supplies measures, cells and data.
 */
import { HarmRankAwardItemBase } from '#pvp/shared/HarmRankAwardItemBase';
import type { AwardBandLook } from '#ui/base/AwardBandItemBase';
import type { PropsGrid } from '#ui/widgets/PropsGrid';
import type { RankedRankConfigVo } from './RankedRankVo';

/** What a band of places earns. */
export class RankedRankAwardItem extends HarmRankAwardItemBase<RankedRankConfigVo> {
  /** With room for four awards. */
  protected override get look(): AwardBandLook {
    // Spreading super.look first keeps the base's other measures. The strip ends at 240 + 450 =
    // 690, inside the width of 695.
    return { ...super.look, width: 695, strip: { x: 240, y: 7, width: 450, height: 110 } };
  }

  protected override makeCell(): PropsGrid {
    const cell = super.makeCell();
    cell.setOrangeEffect();
    return cell;
  }

  protected override dataChanged(): void {
    this.showAwards(this.data.rank, this.data.awards);
  }
}
