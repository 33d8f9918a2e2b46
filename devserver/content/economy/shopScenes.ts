/*
 * Draws the backdrops of the shop screens as strings of vector markup. An exported painter takes a
 * width and a height and joins its pieces into one string, where a later piece lies over an
 * earlier one, so the order of the sums matters. Private helpers supply the repeated parts, and
 * the larger scenes go through one frame that clips them. Much of the armoury stands at fixed
 * coordinates, so it suits only the size its picture is listed with.
 */
import * as kit from '../art';
import { at, type EmblemName, each, fill, form, glow, line, MAT, type Material, rect, UI, wash } from '../art';
import type { Painter } from '../types';

type Ware = readonly [name: EmblemName, material?: Material];

/** A board with wares standing on it, side by side. */
const shelf = (x: number, y: number, w: number, scale: number, goods: readonly Ware[]) =>
  each(goods, ([name, material], i) => {
    const middle = x + ((i + 0.5) * w) / goods.length;
    // Both offsets grow with the scale, so a larger ware stays centred on its middle and does not
    // sink through the board.
    return at(middle - 50 * scale, y - 90 * scale, kit.emblem(name, material), scale);
  }) + form(rect(x, y, w, 14, 2), 'wood', { shade: 5 });

/** A wall of upright planks. */
const planks = (w: number, h: number, step: number) =>
  fill(rect(0, 0, w, h), '#1d100c') +
  each(kit.range(Math.ceil(w / step)), (i) => line(`M${i * step},0V${h}`, UI.ink, 2, 'opacity=".6"'));

/**
 * The border is added outside the clip and last, so no scene can cover it. Its inset of 1 keeps
 * the stroke of width 2 wholly inside the picture.
 */
const framed = (w: number, h: number, scene: string) =>
  kit.clip(rect(0, 0, w, h), scene) + line(rect(1, 1, w - 2, h - 2), MAT.bronze.shade, 2);

/** The wall behind a shop's tabs. */
export const tabColumn: Painter = (w, h) => framed(w, h, planks(w, h, 45));

/** Dim shelves for the foot of that wall. */
export const wares: Painter = (w, h) =>
  glow(w / 2, h - 130, 110, UI.lamp, 0.22) +
  kit.translucent(
    0.6,
    shelf(14, h - 170, w - 28, 0.8, [['scroll'], ['vase']]) + shelf(14, h - 50, w - 28, 0.95, [['jar'], ['chest']]),
  );

/** An armourer's shop: his racks on the left, and a quiet wall for the goods. */
export const armoury: Painter = (w, h) =>
  framed(
    w,
    h,
    planks(w, h, 76) +
      fill(rect(0, h - 112, w, 112), '#140b09') +
      line(`M0,${h - 112}H${w}`, MAT.wood.body, 3) +
      kit.hanging(360, 26, 0.7) +
      at(90, 30, kit.plate(210, 64, '軍備商城')) +
      shelf(24, 270, 380, 1.2, [['bow'], ['helmet'], ['sword']]) +
      glow(215, 450, 200, '#ff9a45', 0.4) +
      kit.thin(0.5, () => at(95, 350, kit.emblem('armour'), 2.4)) +
      at(14, 462, kit.emblem('chest', 'wood'), 1.25) +
      at(306, 480, kit.emblem('ingot', 'slate'), 1.05) +
      form(rect(418, -4, 16, h + 8), 'wood', { shade: 6 }),
  );

/**
 * Odd rows start half a brick, 48, further left, and the one extra brick fills the gap this would
 * leave on the right. The opacity is reckoned from the position, so it varies but comes out alike
 * on each run: brick 2 of row 1 gives 17 % 4 = 1, thus 0.45.
 */
const brickRow = (w: number, row: number) =>
  each(kit.range(Math.ceil(w / 96) + 1), (i) =>
    fill(
      rect(i * 96 - (row % 2) * 48, row * 44, 92, 40, 4),
      MAT.slate.shade,
      `opacity="${0.35 + ((i * 7 + row * 3) % 4) * 0.1}"`,
    ),
  );

/** A pedlar's stall in a vault. */
export const vault: Painter = (w, h) =>
  framed(
    w,
    h,
    fill(rect(0, 0, w, h), UI.ink) +
      each(kit.range(5), (row) => brickRow(w, row)) +
      wash(rect(0, 120, w, 110), [
        [0, UI.ink, 0],
        [1, UI.ink, 1],
      ]) +
      kit.hanging(110, 22, 0.7) +
      kit.hanging(w - 110, 22, 0.7) +
      shelf(220, 140, w - 440, 1.1, [['gourd'], ['bi'], ['chest', 'gold'], ['gem'], ['cauldron']]),
  );
