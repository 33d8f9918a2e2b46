/*
 * Draws the contest's artwork: the duelling ground, the drum with its stand and stick, buttons,
 * titles and the clip of spreading rings. The painters return SVG strings, and the rows at the end
 * give each one a name and a size. Most painters scale with that size, but the ground and the
 * drumstick hold fixed pixel positions and suit only the sizes in their rows.
 */
import * as kit from '../art';
import { at, each, fill, form, glow, line, MAT, oval, range, rect, UI, wash } from '../art';
import * as paint from '../art/painters';
import type { ClipRow, Painter, PictureRow } from '../types';

/** The duelling ground, 1600 x 960: the middle 1280 x 720 is what a usual stage shows. */
const HORIZON = 232;
/**
 * Lines at y = 353, 474, 595 and 716, measured from the top of the whole 960 px picture, not from
 * the horizon.
 */
const LANES = { first: 353, step: 121 };

/**
 * Painted from back to front: sky, glow, ridges and tower come before the ground, which hides
 * their feet; the wash then tints the ground before flags and lines go on top.
 */
const duellingGround: Painter = (w, h) => {
  const tile = { w: 50, h: 40 };
  const colors = { base: '#7a5c40', patch: '#6e5238', road: '#85674a' };
  // Rows are rounded up so that no gap shows at the bottom: 728 / 40 = 18.2 gives 19 rows, 760 px,
  // and the last 32 px fall outside the picture.
  const ground = kit.field(w / tile.w, Math.ceil((h - HORIZON) / tile.h), { ...tile, ...colors, grid: 0, way: 3 });
  // The x given is that of the first of three flags. 502, 578, 654 and 946, 1022, 1098 mirror each
  // other about x = 800, so they fit a width of 1600 only.
  const flags = (x: number, word: string, cloth: 'vermilion' | 'silk') =>
    each(range(3), (i) => at(x + 76 * i, HORIZON + 14, kit.banner(word, 64, cloth)));
  return (
    kit.sky(w, HORIZON) +
    glow(w / 2, HORIZON - 10, 460, UI.lamp, 0.5, 120) +
    kit.ridge(w, HORIZON - 14, 70, 911, '#6a4666', '#f2a862', 60) +
    kit.ridge(w, HORIZON + 2, 40, 1777, '#3a2a48', undefined, 30) +
    kit.tower(w / 2, HORIZON + 4, 120, 3) +
    at(0, HORIZON, ground) +
    wash(rect(0, HORIZON, w, h - HORIZON), [
      [0, '#f2a862', 0.3],
      [0.35, '#f2a862', 0],
      [0.6, UI.night, 0],
      [1, UI.night, 0.55],
    ]) +
    flags(502, '攻', 'vermilion') +
    flags(946, '守', 'silk') +
    each(range(4), (lane) => {
      // A dark line with a thin light one 2 px below it reads as a groove in the earth.
      const y = LANES.first + LANES.step * lane;
      return (
        line(`M0,${y}H${w}`, '#2a1a12', 3, 'opacity=".35"') + line(`M0,${y + 2}H${w}`, '#e0b07a', 1, 'opacity=".4"')
      );
    }) +
    line(`M${w / 2},${HORIZON + 30}V${h}`, '#e8d2a8', 4, 'opacity=".28" stroke-dasharray="18 12"')
  );
};

/** The ground of one duellist at the top of the scene. It fades towards the middle. */
const duelist: Painter = (w, h) =>
  wash(
    `M0,0H${w}L${w - 46},${h}H0Z`,
    [
      [0, UI.well, 0.92],
      [0.7, UI.lacquer, 0.85],
      [1, UI.lacquer, 0.2],
    ],
    1,
    0,
  ) + line(`M0,${h - 1.5}H${w - 46}`, MAT.bronze.body, 3, 'opacity=".8"');

/**
 * At 240 px the bronze disc has a radius of 100.8 and the lacquer one 88.8, which leaves a rim of
 * 12 px.
 */
const drumStand: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, UI.lamp, 0.55) +
  form(oval(w / 2, h - 34, w * 0.4, 22), 'wood', { shade: 5 }) +
  form(oval(w / 2, h / 2, w * 0.42), 'bronze', { shade: 7 }) +
  form(oval(w / 2, h / 2, w * 0.37), 'lacquer', { shade: 7, edge: 1.4 });

/**
 * Its coordinates assume a box of 100 x 100, the size that the `guBtn` row hands to `fitted`;
 * change both together. The short dashes make studs along the rims.
 */
const drum = () =>
  form('M14,30C8,46 8,62 14,78C30,92 70,92 86,78C92,62 92,46 86,30Z', 'vermilion', { shade: 10, light: 34 }) +
  form(oval(50, 29, 36, 15), 'paper', { shade: 5 }) +
  line('M14,34A36,15 0 0 0 86,34', MAT.gold.light, 3, 'stroke-dasharray="1 7.5"') +
  line('M18,78A36,13 0 0 0 82,78', MAT.gold.light, 3, 'stroke-dasharray="1 7.5"');

/**
 * Only the stick is turned. The head has its final place already, so a new angle means moving it
 * by hand.
 */
const drumstick: Painter = () =>
  form(rect(30, 6, 9, 74, 4), 'wood', { transform: kit.turn(40, 35, 45), shade: 3 }) +
  form(oval(60, 16, 12), 'vermilion', { shade: 4 });

const result = (word: string, isWon: boolean): Painter => paint.stamp(word, isWon ? 'vermilion' : 'steel');

export const contestPictures: PictureRow[] = [
  paint.panelTitle('biWu', '群英比武'),
  paint.panelTitle('biWuLog', '比武戰報'),
  paint.panelTitle('playBack', '比武回放'),
  ['biWuField_jpg', 1600, 960, duellingGround],
  ...paint.sheet('biWu', [
    ['challengeBtn', 146, 66, paint.button('primary', '挑戰')],
    ['cancelBtn', 130, 61, paint.button('plain', '取消')],
    ['awards', 76, 94, paint.tool('chest', '獎勵')],
    ['shop', 76, 94, paint.tool('pouch', '商店')],
    ['log', 76, 94, paint.tool('scroll', '戰報')],
    ['help', 76, 94, paint.tool('notice', '規則')],
    ['rankTitle', 84, 36, paint.title('排名')],
    ['wu', 40, 36, paint.title('無', 'white')],
    ['duelist', 400, 104, duelist],
    ['headsBg', 20, 20, paint.hollow(UI.well)],
    ['banner', 320, 62, paint.ribbon(90, UI.field, 0.85)],
    ['fightState_0', 150, 30, paint.title('排兵布陣')],
    ['fightState_1', 150, 30, paint.title('兩軍交鋒')],
    ['canSelFont', 150, 30, paint.caption('點擊選將', { size: 24, color: UI.cream })],
    ['gu', 240, 240, drumStand],
    ['guBtn', 170, 170, paint.fitted(100, 100, drum)],
    ['stick', 80, 86, drumstick],
    ['startFont', 220, 50, paint.title('擊鼓開戰')],
    ...[1, 2, 3].map((step): PictureRow => [`start_${step}`, 90, 110, paint.glyph(String(step), 'gold')]),
    ['icon_win', 84, 62, result('勝', true)],
    ['icon_fail', 84, 62, result('負', false)],
  ]),
];

export const contestClips: ClipRow[] = [
  {
    path: 'effect/pvp/10088',
    width: 360,
    height: 360,
    frames: 12,
    // Three rings start at 0, 0.25 and 0.5 and thin out as they grow. At 0.75 their radii are
    // 232.5, 175 and 117.5, so the oldest has left the 360 px frame, whose half is 180.
    draw: (time) =>
      each([0, 0.25, 0.5], (late) => {
        // Before its start a ring would have an opacity above 1 and a stroke wider than 10, so it
        // is left out.
        const age = time - late;
        if (age <= 0) return '';
        return line(oval(180, 180, 60 + 230 * age), MAT.gold.light, 10 * (1 - age), `opacity="${kit.round2(1 - age)}"`);
      }) + fill(oval(180, 180, 60), '#fff3d0', `opacity="${kit.round2(0.5 * (1 - time))}"`),
  },
];
