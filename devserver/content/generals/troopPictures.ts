// The pictures of the troop and formation screens.
import { clip, cloud, each, fill, glow, line, MAT, poly, rect, ridge, sky, UI, wash } from '../art';
import { caption, cornerRibbon, divider, panelTitle, ribbon, sheet, stamp } from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { lock } from './panelArt';

/** A plain at dusk, which darkens towards the foot where the words stand. */
const drillPlain: Painter = (w, h) =>
  clip(
    rect(0, 0, w, h),
    sky(w, 110) +
      glow(110, 96, 170, UI.lamp, 0.5) +
      cloud(70, 44, 130, '#a8566a') +
      cloud(490, 34, 120, '#7a4258') +
      ridge(w, 100, 48, 3, '#4a3152') +
      ridge(w, 112, 26, 8, '#271b33') +
      wash(rect(0, 106, w, h - 106), [
        [0, '#4a3b30', 1],
        [0.36, UI.lacquer, 1],
        [1, UI.well, 1],
      ]),
  ) + line(rect(1, 1, w - 2, h - 2), MAT.bronze.shade, 2);

/** The drill ground under the soldiers, whose lines meet behind them. */
const drillGround: Painter = (w, h) => {
  // In the 400 by 160 picture below, the ground runs from y 8 down to y 158.
  const [top, foot] = [8, h - 2];
  // Both functions turn a share from 0 to 1 into an x. At width 400 the far edge runs from 72 to
  // 310.
  const back = (share: number) => 72 + share * (w - 162);
  // The near edge is wider, from 2 to 370, and this difference alone makes the ground recede.
  const front = (share: number) => 2 + share * (w - 32);
  const ground = poly([
    [back(0), top],
    [back(1), top],
    [front(1), foot],
    [front(0), foot],
  ]);
  // Six lines at sevenths of both edges part the ground into seven lanes. Joining equal shares
  // keeps them converging like its sides.
  const files = each([1, 2, 3, 4, 5, 6], (i) => `M${back(i / 7)},${top}L${front(i / 7)},${foot}`);
  // These run across the whole width at y 38, 68, 98 and 128, so they depend on the clip below to
  // end at the slanting sides.
  const ranks = each([1, 2, 3, 4], (i) => `M0,${top + (i * (foot - top)) / 5}H${w}`);
  // The border comes last, to cover the clipped ends of the lines.
  return fill(ground, '#66533f') + clip(ground, line(files + ranks, '#78624c', 1.5)) + line(ground, MAT.bronze.body, 2);
};

/**
 * The sizes here are what the painters receive as `w` and `h`. Names within a `sheet` belong to
 * that sheet, while the other rows carry a full path of their own.
 */
export const troopPictures: PictureRow[] = [
  panelTitle('formation_study', '陣法研習'),
  ['image/troopFormation/studyBg.png', 672, 534, drillPlain],
  ['mainCity_json.lock_png', 72, 72, lock],
  ...sheet('master', [
    ['slotInUse', 58, 58, cornerRibbon('出戰')],
    ['fullTroopLvl', 170, 90, stamp('兵種已滿', 'gold')],
    ['fullFormationLvl', 170, 90, stamp('陣法大成', 'gold')],
    ['line_1', 480, 8, divider(64, 0.6)],
    ['formationAttTip', 400, 26, caption('研習與精煉可提升陣法屬性')],
  ]),
  ...sheet('formationRefine', [
    ['bg_1', 400, 160, drillGround],
    ['bg_6', 280, 36, ribbon(24, MAT.vermilion.shade)],
  ]),
  ...sheet('troopFormationStudy', [
    ['bg_2', 640, 140, ribbon(120, UI.well, 0.7)],
    ['study_btnTxt', 70, 34, caption('研習', { size: 26, carved: true, color: '#fff0cf' })],
  ]),
];
