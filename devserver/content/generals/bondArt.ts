/*
 * Draws the pictures for the windows of fetters, ranks, line-ups and general details. Rows are
 * built by layering ready painters, backing first and words last. Where a sentence contains a
 * number, `around` leaves a gap for it, so the x positions here have to agree with where the
 * client writes.
 */
import { at, emblem, MAT, type TextOptions, text, translucent, UI } from '../art';
import {
  arrow,
  button,
  caption,
  cloudPattern,
  divider,
  inset,
  layered,
  panelTitle,
  ribbon,
  selection,
  sheet,
  stamp,
  strip,
  veil,
} from '../art/painters';
import type { Painter, PictureRow } from '../types';

/**
 * Shared by plain captions and by `around`; `active_att` spreads it and replaces the colour.
 */
export const CREAM = { size: 22, color: UI.cream, carved: true };

/** Words around the gaps in which the client writes numbers. */
export const around =
  (...pieces: [x: number, words: string, align: TextOptions['align']][]): Painter =>
  (_, h) =>
    pieces.map(([x, words, align]) => text(x, h / 2, words, { ...CREAM, align })).join('');

/** The same drawing at the left and, mirrored, at the right end. */
const flanking =
  (draw: (h: number) => string): Painter =>
  (w, h) =>
    `${draw(h)}<g transform="translate(${w} 0) scale(-1 1)">${draw(h)}</g>`;

/**
 * The mirrored copy turns x into w - x: in `wenBg`, 540 wide, the flags start at 112 and at 428.
 * Their distance from the top is fixed, whatever the height.
 */
const banners = flanking(() => translucent(0.85, at(112, 14, emblem('flag'), 0.92)));
/**
 * Stands on the lower edge: with a height of 589 the pattern begins at y = 329.
 */
const clouds = flanking((h) => at(0, h - 260, cloudPattern(200, 260)));

/**
 * In `fetter_4` the first words end at 82 and the next start at 138, which leaves 56 units for the
 * level. Longer words at either side need new positions, since nothing here measures text.
 */
export const bondPictures: PictureRow[] = [
  panelTitle('master_fetter', '武將羈絆'),
  panelTitle('officer', '爵位'),
  panelTitle('otherPlayer', '玩家陣容'),
  panelTitle('lookMasterInfo', '武將資訊'),
  ...sheet('master', [
    ['arrow_2', 48, 40, arrow('right')],
    ['line_3', 664, 8, divider(200, 0.7)],
    ['active_att', 170, 30, layered(veil(30, 1, UI.well), caption('獲得效果', { ...CREAM, color: '#f0c868' }))],
    ['fetter_3', 420, 50, layered(ribbon(90, MAT.vermilion.shade), caption('羈絆已達最高等級', CREAM))],
    ['fetter_4', 260, 34, around([82, '可升至', 'end'], [138, '級羈絆效果', 'start'])],
    ['fetter_5', 520, 50, layered(ribbon(90, UI.field), caption('集齊以上武將，即可激活羈絆', CREAM))],
    ['fullAdviserLvl', 190, 104, inset(8, stamp('軍師技已滿', 'gold'))],
    [
      'adviserLvlUpLimitTip',
      658,
      48,
      layered(
        ribbon(60, UI.field),
        around([140, '覺醒至', 'end'], [338, '星之後，方可將軍師技提升至', 'middle'], [540, '級', 'start']),
      ),
    ],
  ]),
  ...sheet('master_2', [['preview_bg', 1124, 589, clouds]]),
  ...sheet('officerSkin', [
    ['officerTitle', 300, 36, layered(strip('#3f241b'), around([28, '爵位', 'start'], [286, '所需功勳', 'end']))],
    ['curRow', 300, 36, layered(strip(UI.well), selection)],
    ['wenBg', 540, 120, layered(ribbon(150, MAT.vermilion.shade, 0.8), banners)],
    ['upBtn', 137, 67, button('primary', '晉升')],
    ['maxFont', 260, 160, inset(14, stamp('位極人臣', 'gold'))],
  ]),
];
