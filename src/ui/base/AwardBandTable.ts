import { Box } from '#engine';
import type { AwardBandItemBase } from './AwardBandItemBase';
import { addFooter, addHeader } from './tableFrame';
import { ZorScroller } from './ZorScroller';

const WIDTH = 696;
const LIST = { y: 37, height: 360 };
const FOOTER_Y = LIST.y + LIST.height;

/** An award table, 696 x 431: two headings, the bands of ranks, and below them a strip for the panel's own words. */
export class AwardBandTable<C extends AwardBandItemBase<C['data']>> extends Box {
  static readonly FOOTER_Y = FOOTER_Y;

  readonly list: ZorScroller<C>;

  constructor(rowClass: new () => C, placeHeading: string, awardHeading: string) {
    super();
    addHeader(this, { x: 0, y: 0, width: WIDTH }, [214], { 80: placeHeading, 415: awardHeading });
    this.list = this.add(new ZorScroller(rowClass, WIDTH, LIST.height), { y: LIST.y });
    addFooter(this, { x: 0, y: FOOTER_Y, width: WIDTH }, FOOTER_Y - 34);
  }

  /** Shows the bands from the first on. */
  show(bands: readonly C['data'][]): void {
    this.list.stopAnimation();
    this.list.dataProvider = bands;
  }
}
