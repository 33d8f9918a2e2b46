import { Image } from '#core/lib/Image';
import type { Grid } from '#engine';

/** Each picture with the margins that keep their size. */
const PICTURES = {
  panel: ['bgSkin_json.bg_12_png', [18, 18, 6, 6]],
  card: ['bgSkin_json.bg_10_png', [15, 15, 1, 1]],
  well: ['bgSkin_json.bg_1_png', [8, 9, 2, 2]],
  field: ['bgSkin_json.bg_2_png', [10, 5, 1, 1]],
  hollow: ['bgSkin_json.bg_3_png', [7, 5, 1, 1]],
  shade: ['bgSkin_json.bg_17_png', [15, 15, 1, 1]],
  barTrack: ['progress_json.bar_bg_1_png', [10, 8, 1, 1]],
  barFill: ['progress_json.bar_1_png', [10, 10, 1, 1]],
  selection: ['itemSkin_json.item_select_1_png', [13, 12, 16, 18]],
} satisfies Record<string, [source: string, margins: Grid]>;

/** One of the grounds, bars and frames that views stretch to their own size. */
export const stretched = (name: keyof typeof PICTURES) => new Image(...PICTURES[name]);
