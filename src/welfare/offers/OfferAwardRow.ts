import { Box, Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsGrid } from '#ui/widgets/PropsGrid';

/** How an `OfferAwardRow` lays out its cells. */
export interface OfferRowLook {
  /** From one cell to the next. */
  pitch: number;
  /** More cells than these scroll. */
  mostAtRest: number;
  /** Of the window in which they scroll. */
  scrollWidth: number;
  /** How far it starts scrolled. */
  scrollStart?: number;
  /** How many points smaller a long name is drawn. */
  sizeCut?: number;
}

const HEIGHT = 138;

/** The awards of a sales page in one row of named cells, which is only as wide as they are or else scrolls. */
export class OfferAwardRow extends BaseContainer {
  private cells: PropsGrid[];
  private row: Box;
  private scroller: Scroller;

  constructor(private readonly look: OfferRowLook) {
    super();
  }

  show(items: readonly PropsVo[]): void {
    const { mostAtRest, scrollWidth, scrollStart = 0 } = this.look;
    this.row.removeChildren();
    for (const [index, item] of items.entries()) {
      this.cells[index] ??= this.makeCell();
      this.row.add(this.cells[index], { x: index * this.look.pitch }).setDataByPropVo(item);
    }
    const scrolls = items.length > mostAtRest;
    (scrolls ? this.scroller.content : this).addChild(this.row);
    // Where it starts, the first cell shows whole.
    this.row.x = scrolls ? scrollStart : 0;
    this.scroller.visible = scrolls;
    this.width = scrolls ? scrollWidth : this.row.width;
    this.scroller.scrollH = scrolls ? scrollStart : 0;
  }

  protected override configUI(): void {
    this.height = HEIGHT;
    this.cells = [];
    this.row = new Box();
    this.scroller = this.add(new Scroller(), { percentWidth: 100, height: HEIGHT, scrollPolicyV: 'off' });
  }

  private makeCell(): PropsGrid {
    const cell = new PropsGrid();
    cell.showNameLabel();
    cell.setOrangeEffect();
    if (this.look.sizeCut) cell.sizeCut = this.look.sizeCut;
    return cell;
  }
}
