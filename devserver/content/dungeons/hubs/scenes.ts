/*
 * Paints the scenery and fittings of the dungeon hubs. Painters take a width and height and return
 * drawing code as a string; pieces are joined with `+`, and later ones lie over earlier ones. Card
 * and page scenes share `hills`, `pedestal` and `large` and are clipped to their rectangle. Many
 * positions are fixed pixels fitted to the sizes in the picture list, so a new size there may need
 * new positions here.
 */
import * as kit from '../../art';
import {
  at,
  type EmblemName,
  each,
  fill,
  form,
  glow,
  line,
  MAT,
  type Material,
  oval,
  poly,
  rect,
  UI,
  wash,
} from '../../art';
import * as paint from '../../art/painters';
import type { Painter } from '../../types';

export type Ware = readonly [name: EmblemName, material?: Material];

/** Hills at dusk down to `horizon`, and below them dark ground for the client's words. */
const hills = (w: number, h: number, horizon: number, seed: number) =>
  fill(rect(0, 0, w, h), UI.well) +
  kit.sky(w, horizon) +
  kit.ridge(w, horizon * 0.8, horizon * 0.24, seed, '#6b3f4e', '#c46d52', horizon * 0.3) +
  kit.tower(w * 0.16, horizon * 0.92, 64, 2 + (seed % 3)) +
  kit.ridge(w, horizon * 0.96, horizon * 0.1, seed + 5, '#3a2620', '#8a5a3a', horizon * 0.3) +
  wash(rect(0, horizon * 0.92, w, h), [
    [0, UI.well, 0],
    [0.14, UI.well, 1],
  ]);

/**
 * The bronze top is narrower, sits 12 px higher and comes second, so the stone shows as a base
 * below it. `y` is the middle of the top, where the wares stand.
 */
const pedestal = (x: number, y: number, radius: number) =>
  form(oval(x, y + 12, radius, radius * 0.2), 'stone', { shade: 5 }) +
  form(oval(x, y, radius * 0.86, radius * 0.16), 'bronze', { shade: 3 });

/**
 * `x` and `foot` mark the emblem's point 50, 90, which stays put at any scale. The main ware of a
 * page, at 290, 302 with scale 1.9, is thus placed at 195, 131.
 */
const large = ([name, material]: Ware, x: number, foot: number, scale: number) =>
  kit.thin(0.55, () => at(x - 50 * scale, foot - 90 * scale, kit.emblem(name, material), scale));

/** The picture of a challenge card. */
export const cardScene =
  (emblem: EmblemName, seed: number): Painter =>
  (w, h) =>
    kit.clip(
      rect(0, 0, w, h),
      hills(w, h, 390, seed) +
        glow(w / 2, 260, 140, UI.lamp, 0.55) +
        pedestal(w / 2, 350, 110) +
        large([emblem], w / 2, 350, 2.1) +
        at(20, 446, paint.divider(60)(w - 40, 3)),
    );

/** A hanging banner with one sign below the other. */
export const cardBanner =
  (name: string, material: Material): Painter =>
  (w) => {
    // Each sign takes 40 px. Four signs give 200, and the cloth's corners reach 216, just inside
    // the 220 px of the picture; a fifth sign would not fit.
    const end = 40 + 40 * name.length;
    // The lower edge is notched: its middle stops at `end`, 16 px above the two corners.
    const cloth = poly([
      [4, 4],
      [w - 4, 4],
      [w - 4, end + 16],
      [w / 2, end],
      [4, end + 16],
    ]);
    const look = { size: 34, carved: true, align: 'middle', color: UI.cream, outline: 5 } as const;
    // The signs sit at 42, 82, 122 and so on, over the cloth and the rod, which therefore must be
    // drawn first.
    return (
      form(cloth, material, { shade: 6 }) +
      form(rect(1, 2, w - 2, 8, 3), 'bronze', { shade: 2 }) +
      each([...name], (sign, index) => kit.text(w / 2, 42 + 40 * index, sign, look))
    );
  };

/** Its middle is clear; the counter stands below it. */
export const cardBorder: Painter = (w) => {
  const edge = kit.tray(11, 11, w - 22, 568, 10);
  // Three strokes on one path, from wide to narrow, make a dark rim, a body and a highlight. In
  // another order the widest would cover the others.
  return line(edge, MAT.bronze.line, 11) + line(edge, MAT.bronze.body, 7) + line(edge, MAT.bronze.light, 1.5);
};

/** The left of a material page: what it yields, around x 290, above the row of drops. */
export const pageScene =
  (title: string, seed: number, [main, left, right]: readonly Ware[]): Painter =>
  (w, h) =>
    kit.clip(
      rect(0, 0, w, h),
      hills(w, h, 340, seed) +
        glow(290, 220, 190, UI.lamp, 0.5) +
        pedestal(290, 298, 170) +
        large(left, 185, 300, 1.05) +
        large(right, 395, 300, 1.05) +
        large(main, 290, 302, 1.9) +
        (title ? at(140, 25, paint.title(title)(300, 64)) : '') +
        at(60, 348, paint.divider(80)(460, 3)),
    );

/** The board behind a page's stages; its left edge fades into the scene. */
export const stageBoard: Painter = (w, h) =>
  wash(
    rect(0, 3, 30, h - 6),
    [
      [0, UI.ink, 0],
      [1, UI.ink, 0.8],
    ],
    1,
    0,
  ) +
  fill(rect(30, 3, w - 33, h - 6), UI.lacquer) +
  line(`M30,3V${h - 3}`, MAT.bronze.shade, 2) +
  at(66, 14, paint.plate()(240, 48)) +
  at(46, 494, paint.divider(50)(280, 3));

/**
 * The face is 8 px smaller in radius than the bronze, which leaves a rim. At 126 px the radii are
 * 59 and 51.
 */
export const stageDisc =
  (material: Material): Painter =>
  (w, h) =>
    form(oval(w / 2, h / 2, w / 2 - 4), 'bronze', { shade: 5 }) +
    form(oval(w / 2, h / 2, w / 2 - 12), material, { shade: 7, edge: 1.4 });

/**
 * At 154 px the ring has a radius of 63, a little more than the 59 of a stage disc, so it
 * encircles the disc when both share a centre.
 */
export const stageHalo: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, UI.lamp, 0.9) + line(oval(w / 2, h / 2, w / 2 - 14), MAT.gold.light, 3);

/** Stepping stones from the stage above; `lean` 1 leads down to the right. */
export const steppingStones =
  (lean: 1 | -1): Painter =>
  (w, h) =>
    each([-1, 0, 1], (step) =>
      form(kit.diamond(w / 2 + lean * step * 7, h / 2 + step * 8, 4), 'gold', { shade: 1, edge: 1 }),
    );

/**
 * The shackle ends at y 17 and the body starts at 16, so the body, drawn later, covers the open
 * ends. The wider dark stroke under the light one gives the shackle its outline.
 */
export const padlock: Painter = paint.fitted(
  32,
  36,
  () =>
    line('M9,17V11a7,7 0 0 1 14,0V17', MAT.steel.line, 6) +
    line('M9,17V11a7,7 0 0 1 14,0V17', MAT.steel.light, 3) +
    form(rect(3, 16, 26, 18, 3), 'gold', { shade: 3 }) +
    line('M16,22V28', MAT.gold.line, 3),
);

/**
 * The number is drawn after the disc and centred on it; its size is fixed, while the disc follows
 * the picture's size.
 */
export const medal =
  (place: number, material: Material): Painter =>
  (w, h) =>
    form(oval(w / 2, h / 2, w / 2 - 3), material, { shade: 3, edge: 1.4 }) +
    kit.text(w / 2, h / 2, place, { size: 19, align: 'middle', bold: true, color: UI.cream, outline: 3 });
