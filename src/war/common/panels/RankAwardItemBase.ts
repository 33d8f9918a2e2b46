import { AwardBandItemBase, type AwardBandLook } from '#ui/base/AwardBandItemBase';

/** The base of the rows in a `RankAwardPanelBase`: call `showBand` with the words that name the band. */
export abstract class RankAwardItemBase<T> extends AwardBandItemBase<T> {
  protected override get look(): AwardBandLook {
    return { width: 696, height: 114, place: { x: 107, size: 20 }, strip: { x: 240, y: 4, width: 440, height: 110 } };
  }
}
