/*
 * Draws what the forge screens show: page backdrops, buttons and result banners as still pictures,
 * and glows, sparks and flames as clips of several frames. Small painters are nested into larger
 * ones, and the exported rows pair them with names and sizes. Clips and effects are tied by number
 * alone: a clip is stored under `effect/forge/` and its effect names it as `forge/` with the same
 * id, so an id has to be added to or removed from both lists.
 */
import {
  at,
  bump,
  each,
  easeOut,
  fill,
  form,
  glint,
  glow,
  hit,
  line,
  MAT,
  type Material,
  oval,
  range,
  rect,
  sparks,
  thin,
  translucent,
  twinkle,
} from '../../art';
import {
  arrow,
  button,
  caption,
  card,
  cellSocket,
  checkBox,
  emblem,
  fitted,
  hollow,
  inset,
  layered,
  panelTitle,
  plate,
  ribbon,
  selection,
  sheet,
  sign,
  stamp,
  title,
  veil,
} from '../../art/painters';
import { altar, flames, hall } from '../../economy/furnaceArt';
import type { ClipRow, EffectRow, Painter, PictureRow } from '../../types';

const EMBER = '#ff9a45';
const JADE_LAMP = '#7fe0b8';
const QUIET = { color: '#a58d70' };
/**
 * The order counts, because the position plus 1 ends the picture names. It matches the order of
 * weapon, cloth, jade and book in `GENERAL_KINDS` of the tables.
 */
const SLOT_EMBLEMS = ['sword', 'armour', 'bi', 'book'] as const;

/** An anvil on its block, with the middle of its face on (x, y). */
const anvil = (x: number, y: number) =>
  at(
    x,
    y,
    thin(0.7, () =>
      [
        fill(oval(0, 76, 110, 8), '#0b0605'),
        form(rect(-74, 52, 148, 24, 3), 'wood'),
        form('M-132,0H96V20Q50,22 36,36L58,52H-58L-36,36Q-46,24 -70,22Q-112,20 -132,0Z', 'slate'),
        line('M-70,3H92', MAT.steel.light, 2),
      ].join(''),
    ),
  );

/** A quenching trough with its water at (x, y). */
const trough = (x: number, y: number) =>
  at(
    x,
    y,
    thin(0.7, () =>
      [
        form('M-112,0Q-104,56 -66,70H66Q104,56 112,0Z', 'bronze'),
        form(oval(0, 0, 114, 18), 'bronze'),
        fill(oval(0, 0, 100, 12), MAT.jade.body),
        line(oval(0, 0, 66, 6), MAT.jade.light, 1.5),
        line('M-98,36Q0,58 98,36', MAT.bronze.rim, 2),
      ].join(''),
    ),
  );

const well = (x: number, y: number, w: number, h: number) => at(x, y, hollow()(w, h));
/**
 * Shared by the inlay and the synthesis page, so the list keeps its place when the player changes
 * between them. It leaves a margin of 6 on the right and at the foot of a page of 676 by 540: 402
 * + 268 = 670 and 6 + 528 = 534.
 */
const gemList = well(402, 6, 268, 528);
/**
 * Altars share one height and size, so a page differs only in where they stand and in their
 * material.
 */
const stands = (material: Material, ...xs: number[]) => each(xs, (x) => altar(x, 176, 92, material));

/**
 * The spokes run from the centre of the rings to the middles of the four sockets. A socket is 84
 * wide, so the one at 50, 78 has its middle at 92, 120, where a spoke ends; moving a socket means
 * moving its spoke. The sockets are joined last and so cover the ends of the spokes.
 */
const gemSetting =
  each([92, 308], (x) => each([120, 420], (y) => line(`M200,270L${x},${y}`, MAT.bronze.shade, 3))) +
  line(oval(200, 270, 104), MAT.bronze.body, 3) +
  line(oval(200, 270, 94), MAT.bronze.shade, 1.5) +
  each([50, 266], (x) => each([78, 378], (y) => at(x, y, cellSocket(() => '')(84, 84))));

/** What both forges have, each under a lamp of its own. `spread` is how far the two steps stand from the middle. */
const commonPages = (lamp: string, material: Material, spread: number): [string, Painter][] => [
  ['strengBg', hall(lamp, 0.52, () => anvil(346, 206))],
  [
    'advanceBg',
    hall(lamp, 0.33, () => stands(material, 338 - spread, 338 + spread) + at(312, 92, arrow('right')(52, 52))),
  ],
  ['advanceMaxBg', hall(lamp, 0.33, () => stands('gold', 338) + at(218, 370, stamp('已達最高階')(240, 110)))],
  [
    'advanceInitBg',
    hall(lamp, 0.33, () => stands('ash', 338) + at(188, 390, caption('這件裝備無法進階', QUIET)(300, 36))),
  ],
];

/**
 * All pages have this one size, which lets the painters above use fixed coordinates. The number
 * 338 in them is half of 676: with a `spread` of 170 the two steps stand at 168 and 508.
 */
const pagesIn = (folder: string, pages: [string, Painter][]) =>
  pages.map(([name, painter]): PictureRow => [`map/city/${folder}/${name}.png`, 676, 540, painter]);

/**
 * The body is drawn after the shackle and overlaps its ends by 1, so the two look joined.
 */
const padlock: Painter = fitted(
  40,
  40,
  () =>
    line('M12,19V13A8,8 0 0 1 28,13V19', MAT.steel.light, 4) +
    form(rect(7, 18, 26, 19, 3), 'gold') +
    fill(oval(20, 27, 3, 4), MAT.gold.line),
);

/** Four characters fit a button only in smaller letters. */
const wordyButton = (kind: Parameters<typeof button>[0], words: string): Painter =>
  layered(button(kind), (w, h) => at(13, 0, title(words, 'black')(w - 26, h - 3)));

/** The word for a result, in the middle of a band that is wider than it. */
const result = (words: string, look: 'gold' | 'red'): Painter =>
  layered(
    () => at(103, 12, ribbon(100, '#140b09', 0.85)(280, 66)),
    () => at(143, 18, title(words, look)(200, 54)),
  );

/**
 * Both folders get the four common pages, while only `build` gets those for washing, inlaying and
 * synthesis. The banners made by `result` need their width of 486, because their parts sit at
 * fixed places: 103 + 280 + 103 for the band and 143 + 200 + 143 for the word. A banner of another
 * width would no longer be centred.
 */
export const forgePictures: PictureRow[] = [
  panelTitle('build', '裝備鍛造'),
  panelTitle('subBuild', '副將鍛造'),
  panelTitle('washPre', '洗煉預覽'),
  panelTitle('addMateria', '選擇材料'),
  ...pagesIn('subBuild', commonPages('#8fb4ff', 'silk', 175)),
  ...pagesIn('build', [
    ...commonPages(EMBER, 'vermilion', 170),
    ['washBg', hall(JADE_LAMP, 0.6, () => trough(160, 246))],
    ['mosiaBg', hall(EMBER, 1, () => gemSetting + gemList)],
    ['gemsynBg', hall(JADE_LAMP, 0.7, () => gemList)],
  ]),
  ['subBuild_json.add_png', 44, 44, sign('plus', 'gold')],
  ...sheet('buildSkin', [
    ...SLOT_EMBLEMS.flatMap((name, index): PictureRow[] => [
      [
        `defaultBg_${index + 1}_jpg`,
        112,
        112,
        cellSocket(() => translucent(0.3, at(20, 20, emblem(name, 'ash')(72, 72)))),
      ],
      [
        `washPreIcon_${index + 1}`,
        92,
        92,
        layered(
          cellSocket(() => ''),
          inset(12, emblem(name)),
        ),
      ],
    ]),
    ['lightSel', 120, 120, selection],
    ['add', 44, 44, sign('plus')],
    ['arrow', 44, 44, arrow('right')],
    ['arrowUp', 44, 44, arrow('up')],
    ['titleBg', 190, 36, plate()],
    ['stoneAttBg', 160, 40, veil(36, 0.75)],
    ['okBtn', 134, 66, button('primary', '確定')],
    ['strengBtn', 134, 66, button('second', '強化')],
    ['strengKeyBtn', 134, 66, wordyButton('primary', '一鍵強化')],
    ['strengMax', 180, 100, stamp('已滿級')],
    ['strengSuc', 486, 90, result('強化成功', 'gold')],
    ['strengFail', 486, 90, result('強化失敗', 'red')],
    ['advanceBtn', 134, 66, button('primary', '進階')],
    ['advanceMaterial', 190, 34, plate('lacquer', '進階材料')],
    ['advanceSuc', 486, 90, result('進階成功', 'gold')],
    ['selMaterialBg', 366, 124, card()],
    ['washBtn', 134, 66, button('primary', '洗煉')],
    ['washPreBtn', 130, 50, button('plain', '屬性預覽')],
    ['washPreBg', 771, 106, card()],
    ['washRowBg', 340, 60, card()],
    ['washSelBg', 44, 44, checkBox],
    ['washSel', 40, 40, padlock],
    ['washHint', 560, 26, caption('點選屬性可將其鎖定，鎖定的屬性在洗煉時不變', QUIET)],
    ['washSuc', 486, 90, result('洗煉成功', 'gold')],
    ['mosiaBtn', 82, 48, button('second', '鑲嵌')],
    ['mosiaTitle', 220, 36, plate('lacquer', '可鑲嵌的寶石')],
    ['mosiaNo', 240, 30, caption('這件裝備沒有寶石孔', QUIET)],
    ['stoneEmpty', 240, 30, caption('沒有可鑲嵌的寶石', QUIET)],
    ['canReplace', 30, 30, arrow('up', 'leaf')],
    ['gemsynBtn', 134, 66, button('primary', '合成')],
    ['gemsynKeyBtn', 134, 66, wordyButton('second', '一鍵合成')],
    ['stoneMax', 240, 110, stamp('已達最高級')],
    ['gemsynSuc', 486, 90, result('合成成功', 'gold')],
  ]),
];

/** Beads of light that swing out to the right on their way up to the gem that is being made. */
const stream = (t: number) =>
  each(range(7), (bead) => {
    // How far this bead has come, from 0 at the foot to 1 at the gem. Each bead trails the one
    // before it by 0.08: at `t` 0 only bead 0 is on its way, at 0.05, and bead 6 sets out when `t`
    // passes about 0.32.
    const share = 0.05 + t * 1.35 - bead * 0.08;
    // Beads that have not set out or have already arrived draw nothing, but still have to give a
    // string.
    if (share <= 0 || share >= 1) return '';
    // The start at 20, 250 is also the `origin` of clip 10003, so the stream rises from the point
    // at which the clip is placed. Halfway up, `y` is 250 - 113 = 137.
    const [x, y] = [20 + 70 * bump(share), 250 - 226 * share];
    // Later beads are smaller, which makes a tail: the glow shrinks from 18 to 12 and the glint
    // from 9 to 3.
    return glow(x, y, 18 - bead, JADE_LAMP, 0.9) + glint(x, y, 9 - bead);
  });

/** Up and down again, but never quite nothing. */
const swell = (t: number) => bump(0.1 + 0.8 * t);

/**
 * Gives back a function of time, so it can serve as the `draw` of a clip or be joined with other
 * drawings. The radius grows from half to full while the light swells and fades.
 */
const flare = (radius: number, color: string) => (t: number) =>
  glow(0, 0, radius * (0.5 + 0.5 * easeOut(t)), color, 0.9 * swell(t));

/**
 * For square clips only, with `side` as both width and height. What is drawn must stay within half
 * the side of the centre or it is cut off: the flare of 72 just fits the 75 of a side of 150.
 */
const clip = (id: number, side: number, frames: number, draw: (t: number) => string): ClipRow => ({
  path: `effect/forge/${id}`,
  width: side,
  height: side,
  frames,
  // Moves the zero point to the middle of the square, so that `draw` can work around 0, 0.
  draw: (t) => at(side / 2, side / 2, draw(t)),
});

/**
 * Clip 10003 is written out in full because it is not square and hangs on a point near its foot
 * instead of the centre. Drawings that start from their own corner, such as `twinkle`, are first
 * shifted back by half their size, here 55 of 110.
 */
export const forgeClips: ClipRow[] = [
  clip(10001, 150, 8, flare(72, JADE_LAMP)),
  clip(10002, 150, 8, (t) => translucent(swell(t), at(-55, -55, twinkle(t, 110, 110, 10)))),
  { path: 'effect/forge/10003', width: 120, height: 270, frames: 10, origin: [20, 250], draw: stream },
  clip(10004, 190, 6, (t) => flare(92, '#ffe9b0')(t) + glint(0, 0, 1 + 70 * bump(t))),
  // The fire behind the item on the anvil, and the embers before it.
  clip(10010, 240, 8, (t) => translucent(0.8, at(0, 50, flames(t, 210, 160)))),
  clip(10011, 200, 12, (t) => at(-70, 55, sparks(t, { w: 120, h: 130, count: 10 }))),
  clip(10013, 300, 9, (t) => flare(146, EMBER)(t) + at(0, 0, hit(t), 2)),
];

/**
 * The blend is additive, so a clip lightens what lies beneath it and its dark parts hardly show.
 */
const effect = (id: number, loop = false): [number, EffectRow] => [
  id,
  { src: `forge/${id}`, delay: 68, loop, blend: 'add' },
];

/**
 * The arrow function is needed: handing `effect` straight to `map` would pass the index as `loop`.
 * Only the fire and the embers on the anvil loop; the rest mark a single event.
 */
export const forgeEffects = Object.fromEntries([
  ...[10001, 10002, 10003, 10004, 10013].map((id) => effect(id)),
  ...[10010, 10011].map((id) => effect(id, true)),
]);
