import * as kit from '../../art';
import { at, each, fill, form, glow, line, MAT, oval, poly, rect, UI, wash } from '../../art';
import * as paint from '../../art/painters';
import type { Painter } from '../../types';
import { padlock } from '../hubs/scenes';

const GROUND = '#4a3a2c';

const fadeDown = (w: number, from: number, to: number, opacity = 1) =>
  wash(rect(0, from, w, to - from), [
    [0, UI.well, 0],
    [1, UI.well, opacity],
  ]);

/** Ridges at dusk down to `horizon`, and bare ground below. */
const country = (w: number, h: number, horizon: number, seed: number) =>
  kit.sky(w, horizon) +
  kit.ridge(w, horizon * 0.78, horizon * 0.26, seed, '#6b3f4e', '#c46d52', horizon) +
  kit.ridge(w, horizon * 0.95, horizon * 0.1, seed + 5, '#3a2620', '#8a5a3a', horizon) +
  fill(rect(0, horizon, w, h), GROUND);

const framed = (w: number, h: number, picture: string) =>
  kit.clip(rect(0, 0, w, h), picture) +
  line(rect(2, 2, w - 4, h - 4), MAT.bronze.line, 5) +
  line(rect(2, 2, w - 4, h - 4), MAT.bronze.body, 2);

/** A dim hall of lanterns behind the generals' cards. */
export const gallery =
  (seed: number): Painter =>
  (w, h) =>
    kit.clip(
      rect(0, 0, w, h),
      country(w, h, 420, seed) +
        kit.tower(w * 0.5, 410, 150, 3) +
        paint.flat(UI.well, 0.72)(w, h) +
        fadeDown(w, 330, h) +
        glow(120, 60, 260, UI.lamp, 0.2),
    );

export const shelf: Painter = (w) =>
  form(
    poly([
      [40, 4],
      [w - 40, 4],
      [w - 8, 24],
      [8, 24],
    ]),
    'wood',
    { shade: 2 },
  ) + form(rect(8, 24, w - 16, 14, 3), 'bronze', { shade: 4 });

/** Lies over a head. */
export const lockedHead: Painter = (w, h) =>
  paint.inset(6, paint.flat(UI.ink, 0.6, 4))(w, h) + at(w / 2 - 22, h / 2 - 25, padlock(44, 50));

/** A card with a name plate at its head, and lines at the given heights, some with a caption. */
export const board =
  (plateY: number, rules: Record<number, string>): Painter =>
  (w, h) =>
    paint.frame('panel')(w, h) +
    at(w / 2 - 110, plateY, paint.plate()(220, 46)) +
    each(Object.entries(rules), ([y, caption]) => {
      const words = caption && at(0, Number(y) - 30, paint.caption(caption, { size: 20 })(w, 26));
      return words + at(20, Number(y), paint.divider(50)(w - 40, 3));
    });

export const chapterCard =
  (seed: number): Painter =>
  (w, h) =>
    framed(
      w,
      h,
      country(w, h, 104, seed) + kit.tower(50 + 50 * (seed % 4), 104, 44, 1 + (seed % 3)) + fadeDown(w, 80, h),
    );

export const heroMap: Painter = (w, h) =>
  framed(
    w,
    h,
    country(w, h, 96, 4) +
      each([230, 350, 470], (y, row) =>
        kit.ridge(w, y, 36, 7 + row, ['#43342a', '#392b24', '#2e221d'][row], '#7a5a3a'),
      ) +
      each(
        [
          [570, 330],
          [470, 440],
          [50, 270],
        ],
        ([x, y]) => at(x, y, kit.rock(20)),
      ),
  );

/** Stepping stones from the lower left to the upper right. */
export const road: Painter = () =>
  each([0, 1, 2, 3, 4], (step) => form(oval(15 + 15 * step, 83 - 19 * step, 6), 'gold', { shade: 2, edge: 1.2 }));

/** The pass that a guard holds; he stands before its gate, and his name lies on the plate. */
export const pass: Painter = (w, h) =>
  framed(
    w,
    h,
    country(w, h, 236, 3) +
      fill(rect(0, 190, w, 48), '#2a2140') +
      each(Array.from({ length: Math.ceil(w / 32) }), (_, index) => fill(rect(32 * index, 178, 18, 14), '#2a2140')) +
      kit.tower(w / 2, 196, 130, 2) +
      each([70, w - 70], (x) => kit.tower(x, 196, 56, 1)) +
      fadeDown(w, 300, h, 0.8),
  ) + at(w / 2 - 100, 352, paint.plate()(200, 44));

/** The groove of the progress bar, with a stud for each of five stages. */
export const ladder: Painter = (w, h) =>
  at(w / 2 - 8, 12, paint.barTrack(16, h - 24)) +
  each([0, 1, 2, 3, 4], (rung) => form(kit.diamond(w / 2, 20 + 100 * rung, 14), 'bronze', { shade: 3 }));

/** The boss stands on the left; below the line lies the row of stages. */
export const eliteGround: Painter = (w, h) =>
  paint.hollow()(w, h) +
  glow(156, 210, 150, UI.lamp, 0.35) +
  each([146, 280], (y) => at(305, y, paint.divider(50)(450, 3))) +
  at(20, 409, paint.divider(80)(w - 40, 3));
