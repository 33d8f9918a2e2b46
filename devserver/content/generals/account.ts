/*
 * Draws the exchange banner, the shrine, the treasures and the totems, and joins them with the
 * rows of `accountTables` and the words for both. A painter receives the width and height of its
 * picture and returns the drawing as a string, so pieces are combined by adding strings, and what
 * is added later lies on top. `TREASURES` and `MASKS` are turned into numbered image files by
 * position, so their order decides which file shows what.
 */
import type { EmblemName, Material } from '../art';
import * as kit from '../art';
import { at, clip, each, fill, form, glow, line, MAT, oval, rect, thin, wash } from '../art';
import { card, panelTitle, sheet, star, title } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { ACCOUNT_HINTS, exchangeRows, totemRows, treasureRows } from './accountTables';

const border = (w: number, h: number) => kit.band(w, h, 2, 8, 3);

/** A terrace under the night sky, with a round altar and a name board. */
const shrine: Painter = (w, h) => {
  const middle = w / 2;
  // One round step of the altar. The path is its side, 20 high with a lower edge that bulges
  // downwards; the oval on top has the same radii, for example 130 and 26, so both meet at the
  // ends. The oval comes second because it must cover the straight upper edge of the side.
  const tier = (y: number, half: number, material: Material) =>
    form(`M${middle - half},${y}v20a${half},${half / 5} 0 0 0 ${2 * half},0v-20Z`, material, { shade: 6 }) +
    form(oval(middle, y, half, half / 5), material, { shade: 2, light: 5 });
  // From back to front: the wide lower step has to come before the narrower one that stands on it,
  // and the glow comes last.
  const view =
    kit.sky(w, 500) +
    at(middle, 170, kit.twinkle(0.3, w, 260, 9)) +
    kit.cloud(-30, 350, 160, '#a9586a', '#7a4258') +
    kit.cloud(260, 150, 150, '#4b3152') +
    kit.ridge(w, 460, 90, 11, '#6a3f5e', '#f2a862', 60) +
    wash(rect(0, 476, w, h - 476), [
      [0, MAT.stone.shade],
      [1, MAT.lacquer.shade],
    ]) +
    tier(530, 166, 'stone') +
    tier(506, 130, 'bronze') +
    line(oval(middle, 506, 100, 19), MAT.gold.rim, 2) +
    glow(middle, 500, 130, kit.UI.lamp, 0.6, 46);
  // The name board and the border are added outside the clip, so they lie over the scenery and are
  // not cut by it.
  return clip(rect(3, 3, w - 6, h - 6), view) + at(40, 26, kit.plate(w - 80, 50)) + border(w, h);
};

const TREASURES: [EmblemName, Material][] = [
  ['bi', 'jade'],
  ['gourd', 'plum'],
  ['cauldron', 'bronze'],
  ['seal', 'jade'],
];

/**
 * The scale takes the emblem as 100 units wide: in a picture 290 wide it is enlarged 2.9 times.
 * The height is not used, so the pictures should stay square.
 */
const treasureFigure =
  (name: EmblemName, material: Material): Painter =>
  (w) =>
    at(
      0,
      0,
      thin(0.5, () => kit.emblem(name, material)),
      w / 100,
    );

/** A carved face, 110 wide and 84 high, standing on its origin. */
const mask = (material: Material) =>
  form(rect(-55, -84, 110, 84, 12), material, { shade: 12, light: 50 }) +
  each([-1, 1], (side) => {
    const eye =
      form(oval(side * 24, -52, 15, 11), 'paper', { shade: 2 }) + fill(oval(side * 24, -52, 6), MAT.lacquer.line);
    // Multiplying x by `side` draws both halves from one formula. The outer end of the brow is 8
    // units higher than the inner one, which gives the face its slant.
    return eye + line(`M${side * 8},-64L${side * 42},-72`, MAT.gold.light, 6);
  }) +
  form('M0,-54L11,-32H-11Z', 'gold', { shade: 3 }) +
  form(rect(-32, -25, 64, 16, 7), 'lacquer', { shade: 0, rim: 0 }) +
  each([-22, -7, 8, 22], (x) => fill(`M${x - 5},-24h10l-5,10Z`, MAT.paper.light));

/**
 * Three feathers a side, turned by 24, 4 and -16 degrees and growing from 0.72 to 1 times `span`.
 * They start 46 from the middle, inside the half width of 55 of a mask, so a face drawn afterwards
 * hides their roots.
 */
const wings = (span: number) => {
  const feather = 'M0,0C26,-24 78,-34 110,-30C94,2 48,16 0,0Z';
  const wing = () =>
    each([24, 4, -16], (degrees, i) =>
      form(feather, i === 1 ? 'vermilion' : 'gold', {
        transform: `translate(46 0) rotate(${degrees}) scale(${span * (0.72 + i * 0.14)})`,
      }),
    );
  return wing() + kit.mirrored(wing);
};

/**
 * From the bottom of the pole upwards; a totem of two stars shows the first two.
 */
const MASKS: Material[] = ['jade', 'silk', 'vermilion', 'gold'];

/** Each star adds a face, and the wings grow. */
const totemFigure =
  (stars: number): Painter =>
  (w, h) => {
    // The pole stands on y = 0 and each face takes 84 upwards. With two stars the faces stand at 0
    // and -84, and the wings sit at -132, behind the top face. The wings must come first, or they
    // would cover it.
    const pole =
      at(0, 36 - 84 * stars, wings(0.5 + stars * 0.14)) +
      each(MASKS.slice(0, stars), (material, i) => at(0, -84 * i, mask(material))) +
      form(rect(-68, -2, 136, 18, 5), 'bronze') +
      at(-30, -84 * stars - 54, kit.emblem('flame'), 0.6);
    // One scale for each star count from 1 to 4. A fifth mask needs a fifth scale here, or the
    // position becomes NaN.
    const scale = [1.4, 1.25, 1.1, 0.95][stars - 1];
    // The pole reaches from about -84 * stars - 54 to 16, so its middle lies near -(42 * stars +
    // 18); moving it down by that much centres it. With four stars in a height of 400 the base
    // line is at 200 + 186 * 0.95 = 376.7, and the drawing spans roughly 6 to 392.
    return at(w / 2, h / 2 + (42 * stars + 18) * scale, pole, scale);
  };

const banner: Painter = (w, h) => {
  // The looks are positions in `kit.GENERALS`. The figures begin at x = 470, which leaves the left
  // of the banner to the title and the line below it.
  const advisers = each([8, 11, 12], (look, i) => at(470 + i * 110, 4, kit.half(kit.GENERALS[look]), 1.2));
  const view =
    kit.sky(w, h + 40) +
    kit.ridge(w, h, 60, 23, '#4b3152', '#f2a862', 10) +
    advisers +
    at(30, 14, title('三顧求賢')(300, 62)) +
    kit.text(44, 98, '備下玉帛，禮聘當世名士', { size: 22, color: kit.UI.cream });
  return clip(rect(3, 3, w - 6, h - 6), view) + border(w, h);
};

/**
 * Paints words alone, with no button behind them.
 */
const buttonWords =
  (words: string): Painter =>
  (w, h) =>
    kit.text(w / 2, h / 2, words, { size: 26, color: '#fff0cf', align: 'middle', carved: true, outline: 4 });

/** The exchange, the totem and the treasure. */
export const account: FeatureContent = {
  pictures: [
    panelTitle('masterLink', '將星'),
    panelTitle('three_adviser', '武將置換'),
    ['image/master/threeAdviserBg.png', 832, 126, banner],
    ...sheet('masterLink', [
      ['shrine', 380, 593, shrine],
      ['row', 28, 28, card()],
      ['totem_2', 36, 36, star(false)],
      ['totem_3', 36, 36, star(true)],
      ['treasure_4', 120, 34, buttonWords('自動進階')],
      ['treasure_6', 120, 34, buttonWords('停止進階')],
    ]),
    ...TREASURES.map((look, i): PictureRow => [`image/treasure/${i + 1}.png`, 290, 290, treasureFigure(...look)]),
    ...MASKS.map((_, i): PictureRow => [`image/totem/${i + 1}.png`, 360, 400, totemFigure(i + 1)]),
  ],
  tables: {
    general_exchange: exchangeRows,
    totem: totemRows,
    treasure: treasureRows,
    language: {
      1068: '正在自動進階中',
      1070: '武力',
      1071: '智力',
      1072: '統帥',
      1073: '生命',
      101201: '軍師置換',
      101202: '寶物',
      101203: '圖騰',
      101528: '星',
      [ACCOUNT_HINTS.exchangeUsedUp]: '該武將無法再置換',
      [ACCOUNT_HINTS.totemLocked]: '圖騰尚未解鎖',
      [ACCOUNT_HINTS.atTop]: '已達上限，無法再提升',
    },
  },
};
