import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { stretched } from '#ui/widgets/stretched';
import { Label } from '../widgets/Label';
import { PropsGrid } from '../widgets/PropsGrid';
import { BaseItemRenderer } from './BaseItemRenderer';

/** What differs from award table to award table. */
export interface AwardBandLook {
  width: number;
  height: number;
  /** The middle of the words that name the band, and their size and colour. */
  place?: { x: number; size?: number; textColor?: number };
  strip?: { x: number; y: number; width: number; height: number };
  /** From cell to cell. */
  cellStep?: number;
}

const PLACE = { x: 105, size: 22, textColor: 0xcccccb };
const PLACE_WIDTH = 200;
const STRIP = { x: 250, y: 7, width: 420, height: 110 };

/** The base of an award table's rows, one for each band of ranks: a subclass calls `showBand` in `dataChanged`. */
export abstract class AwardBandItemBase<T> extends BaseItemRenderer<T> {
  private band: Label;
  private strip: Scroller;
  private highlight: Image;
  /** All that this row has made; only those that its award needs are on the strip. */
  private cells: PropsGrid[];

  protected abstract get look(): AwardBandLook;

  protected override configUI(): void {
    const { width, height, place, strip } = this.look;
    const { x, ...font } = { ...PLACE, ...place };
    this.set({ width, height });
    this.cells = [];
    this.band = this.add(new Label(), { x: x - PLACE_WIDTH / 2, width: PLACE_WIDTH, textAlign: 'center', ...font });
    this.band.y = Math.floor((height - this.band.size) / 2);
    this.strip = this.add(new Scroller(), { ...STRIP, ...strip, scrollPolicyV: 'off' });
    this.add(new Image('lineSkin_json.line_1_png'), { y: height - 1, width });
    const frame = { x: -4, y: -4, width: width + 8, height: height + 8, touchable: false };
    this.highlight = this.add(stretched('selection'), frame);
  }

  /** `place` is marked-up text. `isOwn` frames the band in which the player stands. */
  protected showBand(place: string, awards: readonly PropsVo[], isOwn = false): void {
    const { cellStep = 120 } = this.look;
    this.band.htmlText = place;
    this.highlight.visible = isOwn;
    this.strip.content.removeChildren();
    this.strip.scrollH = 0;
    for (const [index, item] of awards.entries()) {
      this.cells[index] ??= this.makeCell();
      this.strip.content.add(this.cells[index], { x: cellStep * index }).setDataByPropVo(item);
    }
  }

  protected makeCell(): PropsGrid {
    const cell = new PropsGrid().set({ scale: 0.8 });
    cell.showNameLabel();
    return cell;
  }
}
