import { emblem } from '../art/painters';
import type { Entry } from '../items/rows';

/** What the draws for famous generals consume. */
export const DRAW_ITEM = 133031;
/** In gold. */
export const DRAW_ITEM_PRICE = 80;
/** `rich` can draw once, and lacks some for ten. */
export const RICH_DRAW_ITEMS = 7;

export const drawItem: Entry = [
  DRAW_ITEM,
  '名將令',
  5,
  emblem('tally', 'gold'),
  '持令尋訪，可在限時名將中招募一次名將碎片。',
];
