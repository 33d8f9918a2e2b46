/*
 * Draws the pictures of the competition, the military dungeon with its shop and rankings, and the
 * emergencies. A painter takes a width and height and returns markup as a string; parts are joined
 * with `+`, so what comes later covers what comes earlier. Most large cards start from `duskCard`,
 * which paints the landscape and takes the card's own subject as ready markup. The finished rows
 * pair names and sizes with these painters, and the emergency cards take their titles from
 * `EMERGENCIES`, so that list also decides how many cards there are.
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
  rect,
  tray,
  UI,
  wash,
} from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { herald, tableTop } from '../../welfare/offers/poster';
import { medal, padlock, stageDisc } from '../hubs/scenes';
import { EMERGENCIES } from './stages';

/** Hills under a tinted dusk down to `horizon`, dark ground below, in a bronze border. */
function duskCard(w: number, h: number, horizon: number, tint: Material, seed: number, subject = ''): string {
  // `line` is renamed because that name already belongs to the imported drawing function.
  const { line: night, shade, body } = MAT[tint];
  // Painted from back to front: ground, sky, far ridge, near ridge. The last wash fades into
  // `UI.well`, the colour of the ground, and so hides the feet of the hills without a seam. With a
  // horizon of 200 it starts at 190 and is 32 high.
  const scene =
    fill(rect(0, 0, w, h), UI.well) +
    wash(rect(0, 0, w, horizon), [
      [0, night],
      [0.45, shade],
      [0.8, body],
      [1, kit.DUSK[4]],
    ]) +
    kit.ridge(w, horizon * 0.86, horizon * 0.26, seed, '#4a2c3c', '#c46d52', horizon * 0.2) +
    kit.ridge(w, horizon, horizon * 0.12, seed + 5, '#2a1a16', '#8a5a3a', horizon * 0.1) +
    wash(rect(0, horizon - 10, w, horizon * 0.1 + 12), [
      [0, UI.well, 0],
      [0.8, UI.well, 1],
    ]);
  // The subject is clipped together with the scene, so a glow cannot spill past the rounded card.
  // The band comes after the clip and covers the cut edge.
  return kit.clip(tray(3, 3, w - 6, h - 6, 10), scene + subject) + kit.band(w, h, 4, 10, 3.4);
}

/**
 * Here `x` and `y` are the emblem's middle. An emblem fills a box of 100, so half its scaled size
 * is taken off: scale 0.7 at 121, 52 puts the corner at 86, 17.
 */
const large = (name: EmblemName, x: number, y: number, scale: number, material?: Material) =>
  kit.thin(0.6, () => at(x - 50 * scale, y - 50 * scale, kit.emblem(name, material), scale));

/**
 * Both banners stand on the same `foot`; the scale of 1.3 applies after the height of 70, which
 * makes them 91 high.
 */
const banners = (left: number, right: number, foot: number, word: string, material: Material) =>
  each([left, right], (x) => at(x, foot, kit.banner(word, 70, material), 1.3));

/**
 * The horizon at 200 leaves the lower part dark, and the two rules divide it at 256 and 356.
 */
const rivalCard: Painter = (w, h) =>
  duskCard(w, h, 200, 'vermilion', 3, glow(w / 2, 150, 110, UI.lamp, 0.5) + large('drum', w / 2, 52, 0.7)) +
  kit.studdedRule(24, 256, w - 48) +
  kit.rule(24, 356, w - 48);

/**
 * The two table tops leave a gap of 8 between 550 and 558 and a margin of 16 at the sides and
 * foot. At 1140 by 620 the right one is 566 wide and both are 206 high.
 */
const duelGround: Painter = (w, h) =>
  duskCard(
    w,
    h,
    230,
    'plum',
    8,
    each([280, w - 280], (x) => glow(x, 150, 150, UI.lamp, 0.5)),
  ) +
  banners(90, 130, 250, '擂', 'vermilion') +
  banners(w - 160, w - 120, 250, '擂', 'silk') +
  tableTop(16, 398, 534, h - 414) +
  tableTop(558, 398, w - 574, h - 414);

/**
 * The word is drawn last so that the flash stays behind it.
 */
const versus: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#ff9a45', 0.6, h / 2) +
  paint.inset(16, paint.flash())(w, h) +
  kit.digits(w / 2, h / 2, '對決', { size: 52, align: 'middle' });

/**
 * The bronze square spans 99 to 201, which is centred only on a card 300 wide; the banners and the
 * glow follow `w`.
 */
const enemyCard =
  (tint: Material, word: string, seed: number): Painter =>
  (w, h) =>
    duskCard(w, h, 160, tint, seed, banners(44, w - 72, 168, word, tint) + glow(w / 2, 110, 100, UI.lamp, 0.5)) +
    form(rect(99, 60, 102, 102, 5), 'bronze', { shade: 3 }) +
    kit.rule(24, 246, w - 48);

/**
 * The curved corners take 52 at each side and only the straight part between them stretches, so
 * `w` must exceed 104. At 240 the ridge runs from 52 to 188.
 */
const eaves = (w: number, material: Material) =>
  form(`M3,30Q40,28 52,4H${w - 52}Q${w - 40},28 ${w - 3},30Q${w - 20},44 ${w - 40},42H40Q20,44 3,30Z`, material, {
    shade: 6,
  });

/** One storey of the tower, 240 x 107. */
const storey =
  (roof: Material): Painter =>
  (w, h) =>
    form(rect(48, 36, w - 96, h - 38), 'umber', { shade: 8 }) +
    each(
      [70, 108, 146],
      (x) => fill(rect(x, 54, 24, 32, 3), '#ffbf66', 'opacity=".75"') + line(`M${x + 12},54v32M${x},70h24`, UI.ink, 2),
    ) +
    each([48, w - 58], (x) => form(rect(x, 40, 10, h - 42), 'vermilion', { shade: 3, edge: 1.4 })) +
    form(rect(34, h - 13, w - 68, 11, 2), 'wood', { shade: 3 }) +
    eaves(w, roof);

/**
 * The walls start at 78 and the roof reaches down to about 90, so the roof must be painted after
 * them to hide their top. The red knob then covers the peak at 22.
 */
const towerRoof: Painter = (w, h) =>
  form(rect(62, 78, w - 124, h - 78), 'umber', { shade: 6 }) +
  form(`M14,76Q84,70 ${w / 2},22Q${w - 84},70 ${w - 14},76Q${w - 30},92 ${w - 52},90H52Q30,92 14,76Z`, 'gold', {
    shade: 7,
  }) +
  form(oval(w / 2, 17, 9, 12), 'vermilion', { shade: 3 });

/**
 * The lower step starts at 40, before the upper one ends at 42, and being painted later it hides
 * the joint.
 */
const towerFoot: Painter = (w, h) =>
  form(rect(36, 2, w - 72, 40, 3), 'stone', { shade: 7 }) + form(rect(6, 40, w - 12, h - 44, 3), 'slate', { shade: 9 });

/**
 * The size passed in is ignored: the clouds have fixed places that suit the 300 by 110 picture.
 */
const clouds: Painter = () =>
  kit.translucent(0.6, kit.cloud(20, 52, 130, '#8f7f9f', '#5a4a6e') + kit.cloud(160, 80, 120, '#8f7f9f', '#5a4a6e'));

/**
 * At scale 2.6 the emblem is 260 across, so on a picture 940 wide it runs from 340 to 600 and dips
 * 10 below the horizon.
 */
const overlay =
  (emblem: EmblemName, tint: Material): Painter =>
  (w, h) =>
    duskCard(w, h, 330, tint, 12, glow(w / 2, 200, 190, UI.lamp, 0.45) + large(emblem, w / 2, 210, 2.6));

/**
 * The card takes a fixed 314 on the left and the list gets the rest, 542 of 859. The two strips
 * lie behind the head and the foot of the list. Object keys arrive as strings, hence `Number(x)`
 * for the middle of each heading.
 */
const rankGround: Painter = (w, h) =>
  duskCard(314, h, 190, 'silk', 6, glow(157, 110, 100, UI.lamp, 0.5) + large('tally', 157, 110, 1.5)) +
  at(317, 0, kit.frame(w - 317, h, 'well')) +
  each([3, h - 47], (y) => at(320, y, paint.strip(UI.field)(w - 323, y > 3 ? 44 : 40))) +
  each(Object.entries({ 374: '排名', 569: '玩家', 782: '積分' }), ([x, head]) =>
    kit.text(Number(x), 23, head, { align: 'middle' }),
  );

/**
 * Matched to `EMERGENCIES` by position, not by type. A further emergency needs a look here too,
 * since `emergencyCard` takes the pair apart and would throw on undefined.
 */
const EMERGENCY_LOOKS: [EmblemName, Material][] = [
  ['sword', 'russet'],
  ['grain', 'jade'],
  ['flame', 'plum'],
];

/**
 * The emblem ends at 99, which leaves the title room around its middle at 196. The caller passes
 * the emergency's type as seed, so each card gets its own hills.
 */
const emergencyCard =
  (title: string, [emblem, tint]: [EmblemName, Material], seed: number): Painter =>
  (w, h) =>
    duskCard(
      w,
      h,
      96,
      tint,
      seed,
      large(emblem, 58, 56, 0.82) + kit.digits(196, 54, title, { size: 40, align: 'middle' }),
    );

/** A scout beside the board of the stages. */
const scoutsReport: Painter = (_w, h) =>
  at(328, 74, kit.frame(702, 470, 'dialog')) +
  herald('燕小七', 160, 104, 2.15, h - 36) +
  at(0, h - 39, paint.divider(40)(324, 6));

/** Grid 110, 52, 1, 1; its tail points to the lower left. */
const speechBubble: Painter = (w, h) =>
  form(
    `M14,3H${w - 14}q11,0 11,11V${h - 38}q0,11 -11,11H96L44,${h - 3}L60,${h - 27}H14q-11,0 -11,-11V14q0,-11 11,-11Z`,
    'lacquer',
    { shade: 0, rim: 1.6 },
  );

/**
 * Pictures that replace or cover one another must keep equal sizes. `selected` in the military
 * sheet is the same storey as `item` in jade with a glow, and the round `yuan`, `selected` and
 * `mask` share a square of 95.
 */
export const sidePictures: PictureRow[] = [
  paint.panelTitle('dup_competition', '群雄逐鹿'),
  ...paint.sheet('dupCompetition', [
    ['itemBg', 242, 470, rivalCard],
    [
      'no_bg',
      242,
      470,
      (w, h) =>
        fill(tray(3, 3, w - 6, h - 6, 10), UI.ink, 'opacity=".55"') +
        at(156, 14, paint.tablet('未擁有', 'slate')(76, 30)),
    ],
    ['power', 80, 30, paint.title('戰力', 'white')],
    ['btn', 150, 64, paint.button('primary', '挑戰')],
    ['refreshBg', 700, 76, paint.ribbon(120, UI.well, 0.85)],
    ['refreshBtn', 140, 61, paint.button('second', '刷新')],
    ['infoBg', 1140, 620, duelGround],
    ['my', 140, 44, paint.plate('vermilion', '我方')],
    ['enemy', 140, 44, paint.plate('silk', '幻影')],
    ['vs', 240, 180, versus],
    ['yuan', 95, 95, stageDisc('lacquer')],
    [
      'selected',
      95,
      95,
      (w, h) =>
        line(oval(w / 2, h / 2, w / 2 - 6), MAT.gold.line, 9) + line(oval(w / 2, h / 2, w / 2 - 6), MAT.gold.light, 6),
    ],
    [
      'mask',
      95,
      95,
      (w, h) => fill(oval(w / 2, h / 2, w / 2 - 2), UI.ink, 'opacity=".6"') + at(w - 28, h - 31, padlock(26, 29)),
    ],
  ]),

  paint.panelTitle('military', '軍機處'),
  paint.panelTitle('military_rank', '積分排行'),
  paint.panelTitle('rank_award', '排名獎勵'),
  paint.panelTitle('dreamShop', '幻境商店'),
  ['image/dup/military_1.png', 300, 470, enemyCard('jade', '前', 2)],
  ['image/dup/military_2.png', 300, 470, enemyCard('silk', '中', 5)],
  ['image/dup/military_3.png', 300, 470, enemyCard('plum', '帥', 9)],
  ...paint.sheet('dupMilitarySkin', [
    ['item', 240, 107, storey('slate')],
    ['selected', 240, 107, (w, h) => storey('jade')(w, h) + glow(w / 2, 66, 110, UI.lamp, 0.5, 40)],
    ['top', 240, 107, towerRoof],
    ['bottom', 270, 115, towerFoot],
    ['cloud', 300, 110, clouds],
    ['textBg', 150, 40, paint.plate('vermilion')],
    ['lock', 38, 43, padlock],
    ['mall', 76, 94, paint.tool('pouch', '商店')],
    ['rank', 76, 94, paint.tool('notice', '排行')],
    ['bg_1', 940, 470, overlay('gate', 'slate')],
    ['over', 940, 470, overlay('flag', 'vermilion')],
    ['rank_bg', 859, 520, rankGround],
    ['rank_kuang', 200, 50, paint.flat(UI.field, 0.7)],
    ['award_di', 574, 464, paint.frame('well')],
  ]),
  ...paint.sheet('warScoreAward', [
    ['rank_1', 38, 38, medal(1, 'gold')],
    ['rank_2', 38, 38, medal(2, 'steel')],
    ['rank_3', 38, 38, medal(3, 'russet')],
  ]),

  paint.panelTitle('sudden', '緊急軍情'),
  ['image/dup/suddenBg.png', 1040, 560, scoutsReport],
  ...paint.sheet('suddenSkin', [
    ...EMERGENCIES.map(
      ({ type, title }, index): PictureRow => [
        `type_${type}`,
        301,
        153,
        emergencyCard(title, EMERGENCY_LOOKS[index], type),
      ],
    ),
    ['itemBg', 676, 148, paint.inset(2, paint.card())],
    ['haspass', 96, 66, paint.stamp('已擊破')],
    ['pao', 160, 96, speechBubble],
  ]),
];
