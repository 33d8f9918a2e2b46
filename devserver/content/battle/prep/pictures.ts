/*
 * Draws the pictures of the army selection, the choice of an adviser and the board on which two
 * sides meet. Painters are built from smaller ones: `paint.layered` stacks them, and `part` puts
 * one into a fixed rectangle. Since `part` ignores the size of the whole picture, its numbers hold
 * only for the size in the matching row. Within a painter, markup that comes later covers what
 * came before.
 */
import * as kit from '../../art';
import { at, carved, each, fill, form, glow, line, MAT, oval, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

/** A painter in a part of the picture. */
const part =
  (x: number, y: number, width: number, height: number, painter: Painter): Painter =>
  () =>
    at(x, y, painter(width, height));

/**
 * The sign fills 34 to 78 both ways, so its middle is at (56, 56). The callback takes no size, so
 * these numbers stay the same in the 98, 83 and 108 px wide pictures, and any fitting is left to
 * `paint.cellSocket`.
 */
const socketWith = (sign: paint.Sign, material: kit.Material) =>
  paint.cellSocket(() => at(34, 34, paint.sign(sign, material)(44, 44)));

/**
 * Has no size of its own: it is drawn 617 by 27 as a picture and 130 by 27 inside `prepFight_5`.
 */
const slotHeading = (words: string): Painter =>
  paint.layered(paint.ribbon(40, MAT.lacquer.body), paint.caption(words, { color: UI.cream, carved: true }));

/** A war drum before two crossed blades. */
const beginButton: Painter = (w, h) => {
  // The second blade is this one mirrored about x 0, so the shift of -8 sets where the two meet.
  const blade = () => at(-8, -88, kit.emblem('sword'), 1.25);
  // Runs from back to front. The blades must come before the discs, which hide their middle; at a
  // height of 186 the bronze disc leaves 93 - 76 = 17 px free above and below.
  return (
    glow(w / 2, h / 2, h / 2, UI.lamp, 0.5, h / 2) +
    at(w / 2, h / 2 + 4, blade() + kit.transformed('scale(-1 1)', blade())) +
    form(oval(w / 2, h / 2, 76), 'bronze', { shade: 6 }) +
    form(oval(w / 2, h / 2, 64), 'vermilion', { shade: 9 }) +
    each(kit.range(16), (stud) => {
      // Sixteen steps of 22.5 degrees close the circle without a doubled stud. Another count needs
      // another divisor, which is half the count.
      const angle = (stud * Math.PI) / 8;
      // Radius 70 is midway between the vermilion disc at 64 and the bronze edge at 76. In the 243
      // by 186 picture, stud 4 lies straight down at (121.5, 163).
      return fill(oval(w / 2 + 70 * Math.cos(angle), h / 2 + 70 * Math.sin(angle), 2.6), MAT.gold.rim);
    }) +
    line(oval(w / 2, h / 2, 56), MAT.gold.body, 1.5) +
    kit.digits(w / 2, h / 2, '開戰', { size: 48, look: 'gold', align: 'middle' })
  );
};

/** The two sides' name boards, with the word for "against" between them. */
const roundTop: Painter = paint.layered(
  paint.shadow(0.85, 0),
  part(270, 0, 280, 44, paint.plate('vermilion')),
  part(740, 0, 280, 44, paint.plate('silk')),
  part(585, 4, 120, 64, paint.title('對陣')),
);

/** Its corner lies 10 px left of the card's and 8 px above; it names the three values and the three bars. */
const roundCard: Painter = (w, h) =>
  paint.frame('panel')(w, h) +
  at(14, 8, paint.ribbon(50, UI.well, 0.8)(w - 28, 34)) +
  each(['武', '智', '統'], (word, row) => carved(140, 70 + 32 * row, word, 22, MAT.gold.light)) +
  each(['血', '技', '兵'], (word, row) => carved(32, 185 + 32.5 * row, word, 20, MAT.gold.light)) +
  kit.studdedRule(20, 276, w - 40);

/**
 * The rectangles given to `part` follow from the row's size: a 94 by 66 stamp in a 110 by 110
 * picture starts at (8, 22) to be centred.
 */
export const pictures: PictureRow[] = [
  paint.panelTitle('prepFight', '調兵遣將'),
  paint.panelTitle('adviser', '選擇軍師'),
  ['btnTxtSkin_json.btn_chose_png', 135, 68, paint.inset(3, paint.button('second', '選擇'))],
  ['dupSkin_json.dead_png', 110, 110, part(8, 22, 94, 66, paint.stamp('陣亡'))],
  ['guideSkin_json.guide_23_png', 254, 56, paint.title('出戰位開啟')],
  ...paint.sheet('prepFightSkin', [
    ['Lv', 26, 22, paint.glyph('Lv', 'black', 19)],
    ['prepFight_1', 98, 98, socketWith('question', 'ash')],
    ['prepFight_2', 617, 27, slotHeading('出戰武將')],
    ['prepFight_3', 64, 64, paint.sign('tick', 'jade')],
    ['prepFight_4', 83, 82, socketWith('plus', 'gold')],
    ['prepFight_5', 140, 186, paint.layered(paint.frame('well'), part(5, 5, 130, 27, slotHeading('軍師')))],
    ['prepFight_6', 108, 110, socketWith('plus', 'jade')],
    ['prepFight_7', 947, 38, paint.shadow(0, 0.6)],
    ['prepFight_9', 243, 186, beginButton],
    ['prepFight_10', 166, 61, paint.button('plain', '撤退')],
    ['prepFight_12', 88, 60, paint.stamp('陣亡')],
    [
      'prepFight_15',
      400,
      40,
      paint.layered(paint.ribbon(110, UI.well, 0.8), part(138, 5, 30, 30, paint.sign('hourglass', 'gold'))),
    ],
    ['prepFight_16', 152, 28, paint.title('更換兵種')],
    ['prepFight_17', 152, 28, paint.title('更換陣型')],
    ['prepFight_20', 180, 32, paint.plate('silk', '在其他城池')],
    ['prepFight_21', 108, 32, paint.plate('vermilion', '出戰中')],
    ['prepFight_22', 112, 62, paint.stamp('已上陣', 'gold')],
    ['prepFight_23', 420, 34, paint.caption('橙色及以上品質的武將才能擔任軍師', { size: 24 })],
    ['roundTop', 1280, 96, roundTop],
    ['roundCard', 258, 410, roundCard],
    ['attackerCell', 215, 108, paint.card()],
    ['defenderCell', 215, 108, paint.card('slate')],
    ['counters', 32, 32, paint.arrow('up', 'jade')],
    ['countered', 32, 32, paint.arrow('down', 'vermilion')],
  ]),
];
