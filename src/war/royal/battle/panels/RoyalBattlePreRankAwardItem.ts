import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { word } from '../royalTexts';

const CELLS = 3;

/** What a range of places of the ready ranking brings. */
export interface RoyalBattleRankAwardVo {
  min_rank: number;
  max_rank: number;
  award_list: readonly PropsVo[];
}

/** A tier of the ready ranking's awards. */
export class RoyalBattlePreRankAwardItem extends BaseItemRenderer<RoyalBattleRankAwardVo> {
  private title: Label;
  private cells: PropsGrid[];

  protected override configUI(): void {
    this.set({ width: 380, height: 130 });
    this.add(new Image('bgSkin_json.bg_10_png', [15, 15, 1, 1]), { width: 380, height: 126 });
    this.title = this.add(new Label(), { x: 16, y: 8, size: 20 });
    this.cells = Array.from({ length: CELLS }, (_, index) =>
      this.add(new PropsGrid(), { x: 16 + 120 * index, y: 36, scale: 0.8 }),
    );
  }

  protected override dataChanged(): void {
    const { min_rank, max_rank, award_list } = this.data;
    this.title.htmlText = min_rank === 1 ? word('firstPlace') : word('places', max_rank, min_rank);
    for (const [index, cell] of this.cells.entries()) {
      cell.visible = index < award_list.length;
      if (cell.visible) cell.setDataByPropVo(award_list[index]);
    }
  }
}
