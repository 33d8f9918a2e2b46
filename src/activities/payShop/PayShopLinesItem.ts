import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PayShopItem } from './PayShopItem';
import type { PayShopItemVo } from './PayShopItemVo';
import type { PayShopCopy } from './PayShopRow';

/** Where the goods of a line lie: the first, and the step to the next. */
const TILES = { x: 0, y: 0, step: 201 };
const SHELF = { x: 12, y: 17, step: 200 };

/** Four goods side by side, as tiles or hanging from a shelf. */
export class PayShopLinesItem extends BaseItemRenderer<readonly PayShopItemVo[]> {
  static readonly WIDTH = 813;
  static readonly GOODS_PER_LINE = 4;
  declare readonly copy: PayShopCopy;
  private cells: PayShopItem[];

  protected override configUI(): void {
    const { hasShelves } = this.copy.look;
    const { x, y, step } = hasShelves ? SHELF : TILES;
    this.set({ width: PayShopLinesItem.WIDTH, height: y + PayShopItem.HEIGHT[hasShelves ? 'shelf' : 'tile'] });
    if (hasShelves) this.add(new Image('mallSkin_json.tiao_png'));
    const Cell = forCopy(PayShopItem, this.copy);
    this.cells = Array.from({ length: PayShopLinesItem.GOODS_PER_LINE }, (_, place) =>
      this.add(new Cell(), { x: x + place * step, y }),
    );
  }

  protected override dataChanged(): void {
    for (const [place, cell] of this.cells.entries()) cell.data = this.data[place];
  }
}
