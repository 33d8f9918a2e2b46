import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { DupMainManager } from '../main/DupMainManager';
import type { DupRankAwardVo } from './DupRankAwardVo';

const CELL_STEP = 120;

/** One band of ranks and its items. */
export class DupRankAwardItem extends BaseItemRenderer<DupRankAwardVo> {
  private band: Label;
  private strip: Scroller;
  private highlight: Image;
  /** All that this row has made; only those that its award needs are on the strip. */
  private cells: PropsGrid[];

  protected override configUI(): void {
    this.set({ width: 695, height: 114 });
    this.cells = [];
    this.band = this.add(new Label(), { x: 30, y: 50, width: 150, size: 22, textColor: 0xcccccb, textAlign: 'center' });
    this.strip = this.add(new Scroller(), { x: 250, y: 7, width: 420, height: 110, scrollPolicyV: 'off' });
    this.add(new Image('lineSkin_json.line_1_png'), { y: 113, width: 670 });
    this.highlight = this.add(new Image('itemSkin_json.item_select_1_png', [13, 12, 16, 18]), {
      x: -4,
      y: -4,
      width: 703,
      height: 130,
      touchable: false,
    });
  }

  protected override dataChanged(): void {
    const { rankMsg, awardList, min_rank, max_rank } = this.data;
    const { currDupRank } = DupMainManager.getInstance();
    this.band.htmlText = rankMsg;
    this.highlight.visible = min_rank <= currDupRank && currDupRank <= max_rank;
    this.strip.content.removeChildren();
    this.strip.scrollH = 0;
    for (const [index, item] of awardList.entries()) {
      this.cells[index] ??= makeCell();
      this.strip.content.add(this.cells[index], { x: CELL_STEP * index }).setDataByPropVo(item);
    }
  }
}

function makeCell(): PropsGrid {
  const cell = new PropsGrid().set({ scale: 0.8 });
  cell.showNameLabel();
  return cell;
}
