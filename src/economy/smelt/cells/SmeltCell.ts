import { Image } from '#core/lib/Image';
import { type Bitmap, Box, type Point, type Rect, Shape } from '#engine';
import type { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SmeltEntry } from '../SmeltManager';

/** The flames in a cell whose turn has come. */
export const CELL_FIRE_EFFECT = 10027;

/** What a page needs of its cells. They read the selection and the settings at each redraw, and keep no state. */
export interface SmeltCell<Entry extends SmeltEntry = SmeltEntry> extends BaseItemRenderer<Entry> {
  /** The whole entry goes into the furnace. */
  readonly isSelAll: boolean;
  /** A new picture of the cell's icon. */
  readonly imageSnapshot: Bitmap;
  /** Where in the cell its icon begins. */
  readonly iconCorner: Point;
  updateData(): void;
  playEffect(): void;
}

/** The shade with a tick over a selected entry. */
export function selectionCover({ x, y, width, height }: Rect, tick: Point): Box {
  const cover = new Box();
  cover.add(new Shape()).rect(x, y, width, height, { fill: 0x000000, alpha: 0.4 });
  cover.add(new Image('smeltSkin_json.select_png'), tick);
  return cover;
}
