import type { AwardEntry } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';
import { AwardBandItemBase, type AwardBandLook } from '#ui/base/AwardBandItemBase';
import type { PropsGrid } from '#ui/widgets/PropsGrid';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';

/** The row of an award table whose awards are plain entries of a package. A subclass calls `showAwards`. */
export abstract class HarmRankAwardItemBase<T> extends AwardBandItemBase<T> {
  protected override get look(): AwardBandLook {
    return { width: 699, height: 115, place: { x: 105, size: 24, textColor: 0x8799b3 } };
  }

  /** `place` is marked-up text. */
  protected showAwards(place: string, awards: readonly AwardEntry[]): void {
    const items = PropsVo.fromEntries(awards);
    this.showBand(place, items);
  }

  protected override makeCell(): PropsGrid {
    return new PropsNameGrid();
  }
}
