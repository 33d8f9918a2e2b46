import { Box } from '#engine';
import type { AwardBandItemBase } from './AwardBandItemBase';
import { addFooter, addHeader } from './tableFrame';
import { ZorScroller } from './ZorScroller';

const WIDTH = 696;
const LIST = { y: 37, height: 360 };

/** An award table, 696 x 431: two headings, the bands of ranks, and below them a strip for the panel's own words. */
export class AwardBandTable<C extends AwardBandItemBase<C['data']>> extends Box {
  /** For a list of the usual height. */
  static readonly FOOTER_Y = LIST.y + LIST.height;

  readonly list: ZorScroller<C>;
  readonly footerY: number;

  constructor(rowClass: new () => C, placeHeading: string, awardHeading: string, listHeight = LIST.height) {
    super();
    this.footerY = LIST.y + listHeight;
    addHeader(this, { x: 0, y: 0, width: WIDTH }, [214], { 80: placeHeading, 415: awardHeading });
    this.list = this.add(new ZorScroller(rowClass, WIDTH, listHeight), { y: LIST.y });
    addFooter(this, { x: 0, y: this.footerY, width: WIDTH }, this.footerY - 34);
  }

  /** Shows the bands from the first on. */
  show(bands: readonly C['data'][]): void {
    this.list.stopAnimation();
    this.list.dataProvider = bands;
  }
}
