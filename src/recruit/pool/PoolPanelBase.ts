/*
 * Lists the possible awards in sections, one for each quality, in a scrolling panel. setData asks
 * the subclass for the pool by id and stacks the sections from the top. The name grids are kept in
 * a list of their own, so that clear can dispose of them before a new pool is shown or when the
 * panel closes.
 */
import { Image } from '#core/lib/Image';
import { Box, Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { DrawPoolVo } from '../data/DrawPoolVo';
import { qualityName } from '../pubTexts';

const LIST_WIDTH = 780;
const CELLS_IN_ROW = 7;
const STEP = { x: 110, y: 118 };
const HEADING_HEIGHT = 44;

/** Everything that a draw may give, the best quality first. */
export abstract class PoolPanelBase extends PopPanel {
  private list: Scroller;
  private grids: PropsNameGrid[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(850, 600);
    this.setImgTitle('pub_pool');
    this.setInnerBg(804, 498);
  }

  protected abstract poolOf(id: number): DrawPoolVo | undefined;

  /** After `open`. The id is a pub's, or in the super pub a general type. */
  setData(id: number): void {
    this.clear();
    let y = 0;
    // No sorting happens here: the sections follow the order of propsVoDic. Without a pool the
    // list stays empty.
    for (const [quality, items] of this.poolOf(id)?.propsVoDic ?? []) {
      y += this.list.content.add(this.createSection(quality, items), { y }).height;
    }
    this.list.scrollV = 0;
  }

  protected override configUI(): void {
    this.grids = [];
    this.list = this.add(new Scroller(), { x: 35, y: 87, width: LIST_WIDTH, height: 478 });
  }

  protected override deActive(): void {
    this.clear();
  }

  private createSection(quality: number, items: readonly PropsVo[]): Box {
    // Nine items need two rows, so the section is 44 + 2 * 118 = 280 high.
    const height = HEADING_HEIGHT + Math.ceil(items.length / CELLS_IN_ROW) * STEP.y;
    const section = new Box().set({ width: LIST_WIDTH, height });
    section.add(new Image('lineSkin_json.line_1_png'), { y: 30, width: LIST_WIDTH });
    const heading = HtmlUtil.quality(qualityName(quality), quality);
    section.add(new Label(), { horizontalCenter: 0, y: 4, size: 24, htmlText: heading });
    for (const [index, item] of items.entries()) {
      const grid = PropsNameGrid.getPropsNameGrid();
      grid.setScaleType(1);
      grid.showNameLabel();
      grid.setDataByPropVo(item);
      // Index 9 falls in column 2 of row 1, which puts it at x 238 and y 162.
      const [column, row] = [index % CELLS_IN_ROW, Math.floor(index / CELLS_IN_ROW)];
      this.grids.push(section.add(grid, { x: 18 + column * STEP.x, y: HEADING_HEIGHT + row * STEP.y }));
    }
    return section;
  }

  private clear(): void {
    // splice empties the list as it hands out the grids, so a second clear cannot dispose of one
    // twice.
    for (const grid of this.grids.splice(0)) grid.dispose();
    this.list.content.removeChildren();
  }
}
