import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { stretched } from '#ui/widgets/stretched';

/** The places that the windows of smelting and rebirth have alike: side tabs, a list, and a column on its right. */
export const FURNACE_WINDOW = {
  tabs: { x: 14, y: 30, width: 117, height: 590, gap: 5 },
  page: { x: 142, y: 30 },
  /** Within the page. */
  column: { x: 792, width: 318, height: 590 },
} as const;

export function addFurnaceFrame(window: Box): void {
  window.add(new Image('bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]), { x: 127, y: 15, width: 1140, height: 621 });
}

/** The sunken ground of a page's list. */
export function addListGround(page: Box, height: number): void {
  page.add(stretched('well'), { width: 788, height });
}
