import * as kit from '../../art';
import { at, each, fill, form, glow, line, MAT, oval, rect, transformed, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { DOOR_NAMES } from './stages';

const INNER = 99;
const OUTER = 262;
/** Each door's picture: where the ring's centre lies in it, and its size. */
const DOORS = [
  [102, 269, 206, 184],
  [-38, 250, 214, 216],
  [-90, 105, 184, 210],
  [-39, -34, 214, 216],
  [101, -87, 206, 184],
  [246, -35, 214, 216],
  [266, 105, 184, 210],
  [247, 250, 214, 216],
];
/** The trigram of each door; 1 is a whole bar. */
const TRIGRAMS = ['010', '001', '100', '011', '101', '000', '110', '111'];

const pointAt = (radius: number, degrees: number): kit.Point => [
  kit.round1(radius * Math.sin((degrees * Math.PI) / 180)),
  kit.round1(-radius * Math.cos((degrees * Math.PI) / 180)),
];

/** The eighth of a ring about the origin whose middle lies `degrees` clockwise from the top. */
function eighth(degrees: number, half = 21.6): string {
  const [from, to] = [degrees - half, degrees + half];
  return `M${pointAt(OUTER, from)}A${OUTER},${OUTER} 0 0 1 ${pointAt(OUTER, to)}L${pointAt(INNER, to)}A${INNER},${INNER} 0 0 0 ${pointAt(INNER, from)}Z`;
}

const trigram = (bars: string) =>
  each([...bars], (bar, index) => {
    const y = -222 - 12 * index;
    const path = bar === '1' ? `M-36,${y}H36` : `M-36,${y}H-8M8,${y}H36`;
    return line(path, MAT.gold.line, 9) + line(path, MAT.gold.light, 5);
  });

function door(index: number): PictureRow {
  const [x, y, width, height] = DOORS[index];
  const degrees = 45 * index;
  const draw = () =>
    form(eighth(degrees), index % 2 ? 'silk' : 'jade', { shade: 9 }) +
    line(eighth(degrees), MAT.bronze.body, 2) +
    transformed(`rotate(${degrees})`, trigram(TRIGRAMS[index])) +
    kit.digits(...pointAt(166, degrees), DOOR_NAMES[index], { size: 36, align: 'middle' });
  return [`door_${index + 1}`, width, height, () => at(x, y, draw())];
}

/** Over the upper door, in a picture whose foot is the ring's centre. */
const wedge =
  (color: string, opacity: number): Painter =>
  () =>
    at(103, 266, fill(eighth(0, 22.2), color, `opacity="${opacity}"`));

/** The stone below the doors, with the two fishes in its middle. */
const ring: Painter = (w, h) =>
  at(
    w / 2,
    h / 2,
    form(oval(0, 0, 284), 'bronze', { shade: 6 }) +
      form(oval(0, 0, 273), 'lacquer', { shade: 8 }) +
      form(oval(0, 0, 90), 'bronze', { shade: 4 }) +
      form(oval(0, 0, 80), 'paper', { shade: 6 }) +
      fill('M0,-80A80,80 0 0 1 0,80A40,40 0 0 1 0,0A40,40 0 0 0 0,-80Z', MAT.lacquer.body) +
      fill(oval(0, -40, 12), MAT.lacquer.body) +
      fill(oval(0, 40, 12), MAT.paper.body),
  );

const board: Painter = (w, h) =>
  kit.frame(w, h) +
  at(20, 20, kit.plate(w - 40, 46, '', { material: 'vermilion' })) +
  each([282, 346, 482], (y) => kit.studdedRule(24, y, w - 48));

/** A band below a glow; it stretches in height from y 220. */
const resultGround: Painter = (w, h) =>
  glow(w / 2, 120, 260, UI.lamp, 0.4, 98) + at(0, 160, paint.ribbon(200, UI.lacquer, 0.95)(w, h - 160));

/** Words around the place of a floor's number, whose middle is at `numberX`. */
const aroundFloor =
  (words: string, numberX: number, look: kit.DigitLook): Painter =>
  (_w, h) =>
    kit.digits(numberX - 28, h / 2, words, { size: 36, look, align: 'end' }) +
    kit.digits(numberX + 28, h / 2, '層', { size: 36, look });

export const gossipPictures: PictureRow[] = [
  paint.panelTitle('dupGossip', '八卦陣'),
  ...paint.sheet('dupGossip', [
    ...DOORS.map((_, index) => door(index)),
    ['ring', 576, 576, ring],
    ['select', 206, 266, wedge(UI.lamp, 0.4)],
    ['mask', 206, 266, wedge(UI.ink, 0.72)],
    ['hasSel', 110, 86, paint.stamp('已探')],
    ['board', 280, 621, board],
    ['rankBg', 280, 621, (w, h) => kit.frame(w, h, 'well') + fill(rect(2, 44, w - 4, 32), UI.field)],
    ['rankLine', 4, 34, paint.columnRule],
    ['resultBg', 993, 260, resultGround],
    ['winTitle', 340, 84, paint.title('破陣成功')],
    ['failTitle', 340, 84, paint.title('誤入歧途', 'white')],
    ['upFont', 480, 48, aroundFloor('找到出路，順利登上第', 401, 'gold')],
    ['downFont', 300, 48, aroundFloor('退回第', 217, 'red')],
    ['passFont', 400, 48, paint.title('八門盡破 全陣通關')],
    ['failFont', 400, 44, paint.title('此門並非出路', 'white')],
    ['getAward', 200, 36, paint.plate('lacquer', '本層獎勵')],
    ['hasGet', 96, 66, paint.stamp('已領取')],
  ]),
  ...paint.sheet('rankSkin', [
    ['myBg', 200, 34, paint.strip(UI.field)],
    ['itemBg', 200, 50, paint.flat(UI.field, 0.7)],
  ]),
];
