/*
 * Lays out three goods cells side by side and fills them from the shop's list by line number.
 */
import { Image } from '#core/lib/Image';
import { SlidingCellBase } from '#economy/SlidingCellBase';
import { GuildShopGoodsItem } from './GuildShopGoodsItem';
import { GuildShopManager } from './GuildShopManager';

const SIZE = { width: 742, height: 241 };
const FIRST_X = 24;
/**
 * Cells are 228 wide, so 5 lie between them: they start at 24, 257 and 490, and the last ends at
 * 718 of 742.
 */
const STEP = 233;

/** One shelf of the guild shop; its data is the number of the line. */
export class GuildShopLinesItem extends SlidingCellBase<number> {
  private cells: GuildShopGoodsItem[];

  protected override configUI(): void {
    super.configUI();
    this.set(SIZE);
    this.gContent.add(new Image('mallSkin_json.lineBg_png'), { x: 8, y: 208, width: 726 });
    this.cells = Array.from({ length: GuildShopManager.GOODS_PER_LINE }, (_, place) =>
      this.gContent.add(new GuildShopGoodsItem(), { x: FIRST_X + place * STEP, y: 6 }),
    );
  }

  protected override dataChanged(): void {
    const { guildShopList } = GuildShopManager.getInstance();
    for (const [place, cell] of this.cells.entries())
      cell.setData(guildShopList[this.data * this.cells.length + place]);
  }
}
