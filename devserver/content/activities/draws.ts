/*
 * Holds the sample cards of three draws for famous generals, together with the pictures,
 * parameters and texts that go with them. `card` looks up a general's debris item and the number
 * needed to compose it, and `boxesAt` supplies four award boxes for the targets it is given.
 */
import type { Amount } from '../../game/inventory';
import { button, emblem, panelTitle, sheet } from '../art/painters';
import { awards, GOLD, SILVER } from '../awards';
import { composeRows, debrisTid } from '../items/debris';
import type { FeatureContent } from '../types';
import { DRAW_ITEM, DRAW_ITEM_PRICE } from './drawItem';
import { hubTitle } from './headers';

interface Box {
  id: number;
  target: number;
  award: Amount[];
}

/**
 * The four awards are the same for each card and pair with the targets by position: boxesAt(10,
 * 20, 40, 80) gives box 3 the target 40. The tuple type demands exactly four targets, so no box
 * ends up without one.
 */
const boxesAt = (...targets: readonly [number, number, number, number]): Box[] =>
  [
    awards([SILVER, 50_000], [110002, 5]),
    awards([DRAW_ITEM, 3], [133007, 1]),
    awards([DRAW_ITEM, 5], [GOLD, 300]),
    awards([133013, 1], [GOLD, 800], [200102, 1]),
  ].map((award, index) => ({ id: index + 1, target: targets[index], award }));

/**
 * `wanted` is read from the compose table, so it follows a change there. A general whose debris
 * has no row in `composeRows` makes this throw while the module loads.
 */
function card(id: number, general: number, drawn: number, claimed: number[], boxes: Box[]) {
  const piece = debrisTid(general);
  return { id, general, piece, wanted: composeRows[piece].compose_num, drawn, claimed, boxes };
}

/** The cards of each draw for famous generals, with the draws and claims that the sample has made by now. */
export const DRAW_CARDS = [
  card(11, 1008, 25, [1], boxesAt(10, 20, 40, 80)),
  card(12, 1001, 4, [], boxesAt(10, 30, 60, 100)),
  card(13, 1002, 0, [], boxesAt(10, 30, 60, 100)),
];

export const draws: FeatureContent = {
  pictures: [
    panelTitle('drawRecord', '招募記錄'),
    ...sheet('activitySkin', [hubTitle('title_draw', '限時名將')]),
    ...sheet('famousPub', [
      ['btn_draw_one', 128, 53, button('second', '招募一次')],
      ['btn_draw_ten', 128, 53, button('primary', '招募十次')],
      ['box', 62, 62, emblem('chest', 'gold')],
    ]),
  ],
  tables: {
    sys_param: { 6401: { num: DRAW_ITEM }, 6402: { num: DRAW_ITEM_PRICE } },
    language: {
      1273: '請求已送出',
      1377: '全服記錄',
      1378: '我的記錄',
      1379: '剩餘招募次數不足',
      100547: '月',
      100548: '日',
      101105: '總價：',
    },
  },
};
