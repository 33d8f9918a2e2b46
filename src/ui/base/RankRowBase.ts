import { Image } from '#core/lib/Image';
import { ColorUtil } from '../util/ColorUtil';
import { Label } from '../widgets/Label';
import { BaseItemRenderer } from './BaseItemRenderer';

/** What differs from ranking to ranking. */
export interface RankRowLook {
  width: number;
  height: number;
  /** Each holds a centred text. */
  columns: readonly { x: number; width: number }[];
  size?: number;
  /** The pictures behind odd and even places; empty for none. */
  stripes: readonly [odd: string, even: string];
  stripeAlpha?: number;
}

const TOP_COLORS = [ColorUtil.RED_NUM, ColorUtil.ORANGE_NUM, ColorUtil.PURPLE_NUM];
const OTHER_COLOR = 0x8799b4;

/** The base of a ranking's rows: a subclass calls `showRow` in `dataChanged`. */
export abstract class RankRowBase<T> extends BaseItemRenderer<T> {
  protected columns: Label[];
  private stripe: Image;

  protected abstract get look(): RankRowLook;

  /** The first three places stand out. */
  protected static colorOf(rank: number, otherColor = OTHER_COLOR): number {
    return TOP_COLORS[rank - 1] ?? otherColor;
  }

  protected override configUI(): void {
    const { width, height, columns, size = 22, stripeAlpha = 1 } = this.look;
    this.set({ width, height });
    this.stripe = this.add(new Image(), { width, height, alpha: stripeAlpha });
    const look = { y: Math.floor((height - size) / 2), size, textAlign: 'center', touchable: false } as const;
    this.columns = columns.map((place) => this.add(new Label(), { ...place, ...look }));
  }

  /** Column by column, as plain text; those that are left out are empty. */
  protected showRow(rank: number, texts: readonly (string | number)[], textColor = RankRowBase.colorOf(rank)): void {
    const [odd, even] = this.look.stripes;
    this.stripe.source = rank % 2 === 0 ? even : odd;
    for (const [index, column] of this.columns.entries()) column.set({ text: String(texts[index] ?? ''), textColor });
  }
}
