/*
 * Draws the tutorial's pointers and speech bubbles, the guide herself, the banner for a new
 * function and the icons of all functions. Painters take a width and height and return SVG text;
 * the rows at the end bind them to paths and sizes. The one moving piece is `beacon`, drawn anew
 * for each frame from a time that runs from 0 to 1.
 */
import {
  at,
  form,
  glint,
  glow,
  half,
  type Look,
  line,
  MAT,
  poly,
  range,
  thin,
  transformed,
  translucent,
  tray,
} from '../../art';
import { icon, ribbon, sheet, title } from '../../art/painters';
import type { ClipRow, Painter, PictureRow } from '../../types';
import { FUNCTIONS } from './functions';

/**
 * Height kept free under the bubble's body for its tail.
 */
const TAIL = 37;

const arrow: Painter = () =>
  form('M22 5H50V42H68L36 85L4 42H22Z', 'gold', { shade: 6 }) +
  form(
    poly([
      [36, 44],
      [45, 54],
      [36, 67],
      [27, 54],
    ]),
    'vermilion',
    { shade: 2, edge: 1 },
  );

/** Stretches at x 110 (60 when it opens to the left) and y 52 (85 when it hangs below its tail). */
const bubble =
  (toLeft: boolean, isBelow: boolean): Painter =>
  (w, h) => {
    // The lower edge of the body: 106 in a picture 145 high. The tail's tip reaches on to y 142.
    const y = h - TAIL - 2;
    // Drawn with the tail at the lower left; the other three bubbles are reflections of this one.
    const outline = `M16 3H${w - 16}Q${w - 3} 3 ${w - 3} 16V${y - 13}Q${w - 3} ${y} ${w - 16} ${y}H78Q48 ${h - 12} 4 ${h - 3}Q34 ${h - 20} 40 ${y}H16Q3 ${y} 3 ${y - 13}V16Q3 3 16 3Z`;
    const drawing =
      `<path d="${outline}" fill="${MAT.lacquer.body}" stroke="${MAT.bronze.line}" stroke-width="6" stroke-linejoin="round"/>` +
      line(outline, MAT.gold.body, 2.5) +
      line(tray(10, 10, w - 20, y - 17, 6), MAT.bronze.shade, 1.2);
    // A factor of -1 reflects, and adding `w` or `h` brings the drawing back into the picture.
    // Facing left, the tip moves from x 4 to 173.
    return transformed(
      `matrix(${toLeft ? -1 : 1} 0 0 ${isBelow ? -1 : 1} ${toLeft ? w : 0} ${isBelow ? h : 0})`,
      drawing,
    );
  };

/**
 * Shared with the story pictures, so that she looks the same in both.
 */
export const GUIDE_LADY: Look = {
  lady: true,
  headgear: 'lady',
  material: 'jade',
  coat: 'plum',
  collar: 'gold',
  over: 'robe',
  brow: -0.6,
};

/** The guide keeps clear of the picture's sides, where the text of her bubble runs. */
const guideLady: Painter = (w, h) => {
  // White in the mask keeps and black hides, so she fades out over the lowest 14 percent, from y
  // 215 of 250.
  const fadeOut = `<linearGradient id="hem" x2="0" y2="1"><stop offset="0.86" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient><mask id="guide"><rect width="${w}" height="${h}" fill="url(#hem)"/></mask>`;
  return `${fadeOut}<g mask="url(#guide)">${at(
    w / 2 - 66,
    36,
    thin(0.8, () => half(GUIDE_LADY)),
    1.1,
  )}</g>`;
};

export const gatePictures: PictureRow[] = [
  ...sheet('guideSkin', [
    ['guide_arrow', 72, 88, arrow],
    ['guide_pao_1', 177, 145, bubble(false, false)],
    ['guide_pao_2', 177, 145, bubble(true, false)],
    ['guide_pao_3', 177, 145, bubble(false, true)],
    ['guide_pao_4', 177, 145, bubble(true, true)],
  ]),
  ['guideSkin2_json.guide_4_png', 300, 250, guideLady],
  ...sheet('functionOpenSkin', [
    ['openBand', 900, 290, ribbon(260, '#3a120c', 0.92)],
    ['openTitle', 400, 72, title('新功能開啟')],
  ]),
  ...FUNCTIONS.map(({ id, emblem }): PictureRow => [`icon/systemIcon/${id}.png`, 104, 101, icon(emblem, '')]),
];

/** Rings that spread from the control to tap. */
function beacon(time: number): string {
  // Two rings half a cycle apart: as one starts, the other is halfway out.
  const rings = range(2).map((index) => {
    // The radius grows from 24 to 68. With half the stroke of 8 that makes 72, just inside the 75
    // from the clip's centre to its edge.
    const age = (time + index / 2) % 1;
    const circle = (color: string, width: number) =>
      `<circle r="${(24 + 44 * age).toFixed(1)}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
    // A ring fades in over the first fifth of its life and is gone at age 1, so its jump back to
    // the start is not seen.
    return translucent(Math.min(1, 5 * age) * (1 - age), circle(MAT.gold.body, 8) + circle(MAT.gold.rim, 3));
  });
  // Half a turn per cycle is enough: the two glints stand opposite each other and have changed
  // places by the end, which closes the loop.
  const angle = time * Math.PI;
  const glints = [1, -1].map((side) => glint(side * 46 * Math.cos(angle), side * 46 * Math.sin(angle), 10));
  return glow(0, 0, 60, MAT.gold.light, 0.25) + rings.join('') + glints.join('');
}

export const gateClips: ClipRow[] = [
  { path: 'effect/guide/10038', width: 150, height: 150, frames: 16, draw: (time) => at(75, 75, beacon(time)) },
];
