/*
 * Lists the pictures around items and generals: sockets, quality grounds and borders, marks for
 * kinds of generals, and small numbers. Rows that differ only by quality or step are generated,
 * and their names carry that value, so the lists they come from decide which pictures exist.
 */
import { fill, form, itemStand, line, MAT, oval, QUALITIES, range, rect, UI } from '../../art';
import {
  arrow,
  bead,
  cellBorder,
  cellGround,
  cellSocket,
  fitted,
  flat,
  frame,
  glyph,
  inset,
  layered,
  nothing,
  qualityDisc,
  selection,
  sheet,
  sign,
  tablet,
  veil,
} from '../../art/painters';
import type { PictureRow } from '../../types';

/**
 * `range` counts from 0 and the rows add 1, so 20 gives `qualityNum_1` to `qualityNum_20`.
 */
const HIGHEST_QUALITY_STEP = 20;

/**
 * A half circle of radius 11 joins the two legs, 22 apart. They end at 54, below the lock body's
 * top edge at 52, so the body hides their ends.
 */
const shackle = 'M45,54V46A11,11 0 0 1 67,46V54';
/**
 * Strokes the shackle twice, 9 wide and then 5, which leaves a dark rim of 2 on either side. The
 * coordinates are fixed and centre on x = 56, the middle of a socket 112 wide.
 */
const lock = () =>
  line(shackle, MAT.ash.line, 9) +
  line(shackle, MAT.ash.light, 5) +
  form(rect(38, 52, 36, 27, 4), 'ash', { shade: 4 }) +
  fill(oval(56, 63, 3.6) + rect(54.5, 63, 3, 10), UI.ink);

/**
 * `flatMap` keeps the ground and the border of a quality side by side in one flat list.
 */
export const cells: PictureRow[] = [
  ...sheet('itemSkin', [
    ['item_box_1', 112, 112, cellSocket()],
    // Bare, for a sign that the screen lays over it.
    ['item_box_2', 112, 112, cellSocket(() => '')],
    ['item_box_3', 112, 112, cellSocket(lock)],
    ['item_box_4', 170, 170, fitted(170, 170, itemStand)],
    ...QUALITIES.flatMap((quality): PictureRow[] => [
      [`item_bg_color_${quality}_jpg`, 90, 90, cellGround(quality)],
      [`item_box_color_${quality}`, 98, 98, cellBorder(quality)],
    ]),
    ['item_bg_1_jpg', 90, 90, flat(UI.well)],
    ['item_select_1', 42, 42, selection], // 13, 12, 16, 18 and 15, 15, 1, 1
    ['item_select_2', 22, 34, arrow('right')],
    [
      'item_unknow',
      112,
      112,
      layered(
        cellSocket(() => ''),
        inset(26, sign('question', 'bronze')),
      ),
    ],
    ['bg_1', 180, 119, veil(40, 0.45)],
    ['noPropsTip', 402, 220, nothing('pouch', '暫無物品')],
    ['quick_use_bg', 178, 240, frame('panel')],
    ['stone_lv_bg', 24, 24, bead('lacquer')],
  ]),
  // The kinds of generals: force, intellect, command, lord.
  ...sheet('master', [
    ['masterType_icon_1', 35, 35, tablet('武')],
    ['masterType_icon_2', 35, 35, tablet('智', 'silk')],
    ['masterType_icon_3', 35, 35, tablet('統', 'jade')],
    ['masterType_icon_4', 35, 35, tablet('君', 'bronze')],
  ]),
  ...sheet('master_2', [
    ['subMasterFlag', 36, 36, tablet('副', 'plum')],
    ...QUALITIES.map((quality): PictureRow => [`qualitySmallItem_${quality}`, 36, 36, qualityDisc(quality)]),
    ...range(HIGHEST_QUALITY_STEP).map(
      (i): PictureRow => [`qualityNum_${i + 1}`, 32, 24, glyph(`${i + 1}`, 'black', 20)],
    ),
  ]),
];
