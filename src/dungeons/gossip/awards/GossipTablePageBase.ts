import { Image } from '#core/lib/Image';
import type { ListCell } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';

export const TABLE_WIDTH = 695;
const BAND_HEIGHT = 34;

/** A page of the award panel: two column heads over a list. */
export abstract class GossipTablePageBase<Cell extends ListCell> extends BaseContainer {
  protected gList: ZorScroller<Cell>;

  /** For `configUI`. `split` is the x of the line between the columns. */
  protected addTable(cellClass: new () => Cell, height: number, split: number, heads: [string, string]): void {
    const look = { y: 6, size: 22, textAlign: 'center' } as const;
    this.addBand(0);
    this.add(new Image('dupGossip_json.rankLine_png'), { x: split });
    this.add(new Label(heads[0]), { width: split, ...look });
    this.add(new Label(heads[1]), { x: split, width: TABLE_WIDTH - split, ...look });
    this.gList = this.add(new ZorScroller(cellClass, 700, height), { y: BAND_HEIGHT });
  }

  protected addBand(y: number): void {
    this.add(new Image('rankSkin_json.myBg_png'), { y, width: TABLE_WIDTH, height: BAND_HEIGHT });
  }

  protected override deActive(): void {
    this.gList.stopAnimation();
    this.gList.scrollV = 0;
  }
}
