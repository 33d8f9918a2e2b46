/*
 * Draws the speakers of the stories, the cards that announce a coming function and the board for
 * the expedition. `figure` places all the people, and `passes` supplies the landscape for both the
 * notice and the board. The list at the end joins fixed pictures with three for each entry of
 * `PREVIEWS`, so a new preview gets its icon, name and description without a change here.
 */
import {
  at,
  clip,
  cloud,
  fill,
  frame,
  GENERALS,
  glow,
  half,
  type Look,
  line,
  MAT,
  mirrored,
  oval,
  rect,
  ridge,
  sky,
  tower,
  tray,
  UI,
  wash,
} from '../../art';
import { arrow, button, caption, emblem, panelTitle, plate, ribbon, sheet, title, veil } from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { GUIDE_LADY } from '../gate/pictures';
import { PREVIEWS } from './previews';

const LORD: Look = {
  headgear: 'topknot',
  material: 'gold',
  face: 'long',
  eyes: 'sharp',
  brow: 0.8,
  over: 'robe',
  coat: 'vermilion',
  collar: 'gold',
};

/**
 * A misspelt name raises no error: the speaker simply appears as the lord.
 */
const lookOf = (name: string): Look => GENERALS.find((general) => general.name === name) ?? LORD;

/** A half-length figure whose middle stands at x; the picture's lower edge cuts it off. */
const figure = (look: Look, x: number, facesLeft = false) => {
  // Shifting by 50 puts the figure's middle at 0 before it is mirrored, so it keeps its place
  // whichever way it faces. `x` is therefore the middle in the finished picture, at 2.25 times the
  // size.
  const draw = () => at(-50, 0, half(look));
  return at(x, 52, facesLeft ? mirrored(draw) : draw(), 2.25);
};

/** Pictures of speakers reach from where their lines put them down to the stage's bottom, clear of the words. */
const speakerRows: PictureRow[] = [
  ['guide_2', 430, 470, () => figure(GUIDE_LADY, 215)],
  ['guide_11', 430, 470, () => figure(lookOf('顧長纓'), 210)],
  ['guide_21', 430, 480, () => figure(lookOf('靖安王'), 210)],
  ['guide_22', 450, 480, () => figure(lookOf('沈墨'), 235)],
  ['guide_24', 460, 470, () => figure({ ...lookOf('霍明霜'), held: true }, 255)],
  ['guide_1', 570, 490, () => figure(LORD, 375, true)],
  ['guide_20', 530, 490, () => figure(lookOf('巴圖'), 325, true)],
  ['guide_23', 460, 490, () => figure(lookOf('鐵面'), 245, true)],
];

/** Fortresses on the passes at dusk, `w` by `h`. */
const passes = (w: number, h: number) =>
  sky(w, h * 0.8) +
  glow(w / 2, h * 0.7, w / 3, UI.lamp, 0.5, h / 2) +
  cloud(w * 0.08, h * 0.25, 110, '#a8566a') +
  cloud(w * 0.72, h * 0.35, 120, '#d98460') +
  ridge(w, h * 0.78, h * 0.35, 7, '#4a3152', '#f2a862') +
  [0.14, 0.5, 0.86].map((x, index) => tower(w * x, h * 0.9, 56 + 14 * index, 2 + (index % 2))).join('') +
  ridge(w, h * 0.98, h * 0.16, 3, '#1d1528');

/**
 * The landscape fills the upper 68 percent, about 237 of 349. The wash is fully opaque from that
 * same point, which hides where the landscape ends, so the two shares must change together.
 */
const noticeGround: Painter = (w, h) =>
  clip(
    tray(0, 0, w, h, 8),
    passes(w, h * 0.68) +
      wash(rect(0, 0, w, h), [
        [0, UI.well, 0.25],
        [0.5, UI.well, 0.55],
        [0.68, UI.well, 1],
      ]),
  );

/**
 * The gold line of 4 lies over the bronze one of 8 and leaves 2 of bronze on either side. The
 * outer edge, 55 + 4 = 59, just fits the radius of 60.
 */
const medallion: Painter = () =>
  fill(oval(60, 60, 55), MAT.lacquer.body) +
  glow(60, 60, 52, UI.lamp, 0.55) +
  line(oval(60, 60, 55), MAT.bronze.line, 8) +
  line(oval(60, 60, 55), MAT.gold.body, 4) +
  line(oval(60, 60, 48), MAT.bronze.shade, 1.2);

/** The guide beside a board, whose two texts and button the view lays over it. */
const expeditionBoard: Painter = () => {
  // One outline serves as both clip and border of the view, so the two cannot drift apart. Later
  // parts cover earlier ones: the guide overlaps the left side of the frame, which starts at x
  // 318, and is cut at y 540, where the frame ends too (66 + 474). The ribbon comes last, to lie
  // over that cut.
  const view = tray(0, 0, 580, 196, 10);
  return (
    at(318, 66, frame(660, 474, 'dialog')) +
    at(358, 190, clip(view, passes(580, 196)) + line(view, MAT.bronze.body, 3)) +
    at(498, 36, plate('vermilion', '遠征')(300, 56)) +
    clip(rect(0, 0, 420, 540), at(0, 70, figure(GUIDE_LADY, 190))) +
    at(0, 532, ribbon(60, UI.well)(380, 12))
  );
};

/**
 * The sheets `guideSkin` and `functionOpenSkin` also receive pictures from the gate, so names must
 * differ between the two lists. The files of a preview are named by its id, which ties them to its
 * row in `function_pre`.
 */
export const storyPictures: PictureRow[] = [
  ...sheet('guideSkin', [
    ['guide_bg_1', 341, 203, ribbon(170, UI.well, 0.95)],
    ['guide_arrow_2', 36, 30, arrow('down')],
    ['guide_3', 230, 54, (w, h) => at(40, 0, button('plain', '跳過')(w - 80, h))],
  ]),
  ...sheet('guideSkin2', speakerRows),
  ...sheet('functionOpenSkin', [
    ['iconBg', 120, 120, medallion],
    ['nameBg', 184, 46, plate('lacquer')],
    ['desBg', 180, 48, veil(24, 0.85)],
    ['okBtn', 154, 61, button('primary', '知道了')],
  ]),
  panelTitle('funNotice', '功能預告'),
  ['image/functionNotice/bg.png', 556, 349, noticeGround],
  ['image/functionNotice/expeditionBg.png', 990, 550, expeditionBoard],
  ...PREVIEWS.flatMap((preview): PictureRow[] => [
    [`image/functionNotice/icon/${preview.id}.png`, 86, 86, emblem(preview.emblem)],
    [`image/functionNotice/name/${preview.id}.png`, 130, 30, title(preview.name)],
    [
      `image/functionNotice/des/${preview.id}.png`,
      480,
      36,
      caption(preview.description, { size: 24, color: UI.cream }),
    ],
  ]),
];
