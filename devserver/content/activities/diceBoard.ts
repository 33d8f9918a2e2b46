/*
 * Describes the dice board as data: painters for its still pictures, two looping clips and the
 * tables with squares, awards, prices and texts. Painters take a width and height and return
 * drawing markup as a string, so joining strings stacks layers, with later ones on top. The rules
 * and prices come from the goods module and are only reshaped here. Squares are keyed from 1 in
 * their table, and boxes without an award id get no package.
 */
import * as kit from '../art';
import { at, each, fill, glow, line, MAT, oval, rect, UI, wash } from '../art';
import { die } from '../art/die';
import * as paint from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import {
  DICE_BOXES,
  DICE_PASS_AWARD,
  DICE_PASS_PACKAGE,
  DICE_PER_ROLL,
  DICE_PRICES,
  DICE_SQUARES,
} from './diceBoardGoods';
import { DICE_ITEM } from './diceItem';

/** Night over the dunes. */
const ground: Painter = (w, h) =>
  wash(rect(0, 0, w, h), [
    [0, '#171634'],
    [0.22, '#3b2b52'],
    [0.36, '#8a4d58'],
  ]) +
  glow(w * 0.72, h * 0.26, 260, '#ffdb9b', 0.55) +
  fill(oval(w * 0.72, h * 0.2, 46), '#ffe9bd', 'opacity=".9"') +
  kit.ridge(w, h * 0.4, h * 0.14, 41, '#5c3a44', '#c46d52', h * 0.1) +
  wash(rect(0, h * 0.34, w, h * 0.66), [
    [0, '#9a6242'],
    [1, '#5a3526'],
  ]) +
  each([0.42, 0.56, 0.71, 0.86], (share, i) => {
    // At a height of 720 the four dunes start at about 302, 403, 511 and 619, from far to near.
    const y = h * share;
    // Two joined curves run from the left edge to the right. `S` mirrors the control point before
    // it, which keeps the joint at 60% of the width smooth. The `12 * i` flattens the first rise
    // from 46 for the farthest dune to 10 for the nearest.
    const crest = `M0,${y}C${w * 0.2},${y - 46 + 12 * i} ${w * 0.4},${y + 40} ${w * 0.6},${y - 10}S${w * 0.9},${y - 40} ${w},${y + 8}`;
    // The crest is used twice: closed down to the bottom edge for the shade, and open for the
    // light, which would otherwise also run along the sides.
    return fill(`${crest}V${h}H0Z`, '#3a2018', 'opacity=".16"') + line(crest, '#f2b27a', 2, 'opacity=".28"');
  });

/**
 * The dark oval lies lower than the body and shows only beneath it, as the stone's thickness. At a
 * height of 52 it reaches from 10 to 50 and the body from 6 to 44.
 */
const stone: Painter = (w, h) =>
  fill(oval(w / 2, h / 2 + 4, w / 2 - 3, h / 2 - 6), MAT.stone.line) +
  fill(oval(w / 2, h / 2 - 1, w / 2 - 4, h / 2 - 7), MAT.stone.body) +
  line(oval(w / 2, h / 2 - 1, w / 2 - 12, h / 2 - 12), MAT.stone.light, 1.6, 'opacity=".6"');

/**
 * At 116 x 64 the ring measures 100 x 48 and the stone's body only 92 x 38, so the ring runs
 * around a stone with the same centre.
 */
const light: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, UI.lamp, 0.9, h / 2) + line(oval(w / 2, h / 2, w / 2 - 8, h / 2 - 8), UI.gold, 3);

/** Between two squares, to show the way. */
const pebble: Painter = (w, h) => fill(oval(w / 2, h / 2, w / 2 - 1, h / 2 - 1), '#f2b27a');

/**
 * Points down: the flat side is at the top and the tip ends 4 above the lower edge.
 */
const arrow: Painter = (w, h) => fill(`M${w / 2 - 14},0H${w / 2 + 14}L${w / 2},${h - 4}Z`, MAT.bronze.body);

/**
 * The value is part of the picture's name, from `dice_1` to `dice_6`.
 */
const faces = [1, 2, 3, 4, 5, 6].map(
  (value): PictureRow => [`dice_${value}`, 120, 120, paint.fitted(100, 100, () => die(value))],
);

/**
 * The discs go from large to small, so each leaves a ring of the one before: radii 77, 74 and 66
 * at a width of 160. The die is 100 wide and scaled to 74, hence the shift by 37 to centre it.
 */
const rollButton: Painter = (w, h) =>
  fill(oval(w / 2, h / 2, w / 2 - 3), MAT.bronze.line) +
  fill(oval(w / 2, h / 2, w / 2 - 6), MAT.gold.body) +
  fill(oval(w / 2, h / 2, w / 2 - 14), MAT.vermilion.shade) +
  glow(w / 2, h * 0.4, w * 0.4, UI.lamp, 0.4) +
  at(w / 2 - 37, 22, die(5), 0.74);

/**
 * Each value comes once, so no face follows itself, not even where the loop starts again.
 */
const TUMBLE = [5, 3, 6, 1, 4, 2];

/** The board of the lucky dice. */
export const diceBoard: FeatureContent = {
  pictures: [
    paint.panelTitle('dice', '幸運棋盤'),
    ['image/activity/diceBoardBg.jpg', 1280, 720, ground],
    ...paint.sheet('diceSkin', [
      ...faces,
      ['square', 100, 52, stone],
      ['light', 116, 64, light],
      ['path', 14, 10, pebble],
      ['box_0', 62, 62, paint.emblem('chest', 'wood')],
      ['box_1', 84, 84, paint.emblem('chest', 'steel')],
      ['box_2', 142, 142, paint.emblem('chest', 'gold')],
      ['tipsBg', 132, 82, paint.flat(UI.ink, 0.85, 10)], // 60, 0, 1, 0
      ['arrow', 48, 20, arrow],
      ['rollBtn', 160, 160, rollButton],
      ['rollFont', 130, 44, paint.title('擲骰子')],
      ['resetFont', 94, 44, paint.title('重置')],
      ['resetAgain', 668, 84, paint.title('抵達終點，再走一次！')],
      ['overFont', 628, 64, paint.title('今日棋盤已走完')],
      ['awardBtn', 91, 112, paint.tool('chest', '獎勵')],
      ['logBtn', 76, 76, paint.emblem('scroll')],
      ['passFont', 336, 40, paint.title('獲得通關獎勵')],
      ['costBg', 166, 34, paint.flat(UI.ink, 0.6, 8)],
      ['againBtn', 187, 61, paint.button('second', '再來一次')],
      ['okBtn', 168, 61, paint.button('primary', '確定')],
      ['awardBg', 696, 42, paint.ribbon(120, '#5c1f16', 0.9)],
    ]),
    ...paint.sheet('chatSkin', [
      ['tab_btn_up', 64, 107, paint.listTab(false)],
      ['tab_btn_sel', 64, 107, paint.listTab(true)],
    ]),
  ],
  clips: [
    {
      path: 'effect/dice/10069',
      width: 180,
      height: 180,
      frames: 12,
      // Each value lasts a sixth of the loop: 0.4 gives index 2 and so a 6. The time must stay
      // below 1, as index 6 is past the end.
      draw(time) {
        const value = TUMBLE[Math.floor(time * TUMBLE.length)];
        // Two hops in a loop. The die is down at 0 and 0.5 and highest, 26 up, at 0.25 and 0.75;
        // negative is upwards.
        const lift = -26 * Math.abs(Math.sin(time * 2 * Math.PI));
        // One full turn about the die's centre, so the angle joins up when the clip repeats.
        const turned = kit.transformed(`rotate(${Math.round(time * 360)} 50 50)`, die(value));
        // 40 on either side centres the 100 wide die in 180, and at the top of a hop it still has
        // 20 above it.
        return at(40, 46 + lift, turned);
      },
    },
    {
      path: 'effect/dice/10070',
      width: 140,
      height: 80,
      frames: 16,
      // The origin moves to the middle of the 140 x 80 frame.
      draw: (time) => at(70, 40, kit.twinkle(time, 140, 80, 5)),
    },
  ],
  tables: {
    dice_board: Object.fromEntries(DICE_SQUARES.map((square, index) => [index + 1, square])),
    award_package: {
      ...Object.fromEntries(
        Object.values(DICE_BOXES)
          .filter(({ awardId }) => awardId > 0)
          .map(({ awardId, awardList }) => [awardId, { awardList }]),
      ),
      [DICE_PASS_PACKAGE]: { awardList: DICE_PASS_AWARD },
    },
    sys_param: {
      6421: { num: DICE_ITEM },
      6422: { num: DICE_PER_ROLL },
      6423: { num: DICE_PRICES.roll },
      6424: { num: DICE_PRICES.reset },
      6425: { num: DICE_PASS_PACKAGE },
    },
    effect: {
      10069: { src: 'dice/10069', delay: 50, loop: true },
      10070: { src: 'dice/10070', delay: 80, loop: true, blend: 'add' },
    },
    language: {
      1094: '小寶箱',
      1095: '中寶箱',
      1096: '大寶箱',
      1098: '{0}獲得{1}',
      1099: '全服',
      1100: '我的',
      1101: '獲獎記錄',
      1102: '免費次數：',
      1103: '今日還可重置{0}次',
      1104: '結果即將揭曉，請稍候',
      1105: '今日重置次數已用完',
      1106: '您只有{0}，是否花費{1}元寶擲一次骰子？',
      1107: '是否花費{0}元寶擲一次骰子？',
    },
  },
};
