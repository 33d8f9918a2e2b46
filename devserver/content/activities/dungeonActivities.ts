/*
 * Turns the item exchanges and maze floors into one table for each copy of their activities, and
 * paints the maze's pictures. `tablesOf` calls a row builder with copies counted from 1 and leaves
 * the first table without a suffix: `hall_maze`, then `hall_maze_2`. The numbers of copies come
 * from `RANKED_FAMILIES`, so raising one there adds tables here.
 */
import * as kit from '../art';
import { at, each, fill, form, glow, line, MAT, oval, rect, UI } from '../art';
import { sheet } from '../art/painters';
import type { FeatureContent, Painter, Table } from '../types';
import { itemExchanges } from './itemExchanges';
import { mazeFloors } from './mazeFloors';
import { RANKED_FAMILIES } from './rankedGoods';

/** One table for each copy, named with its suffix. */
const tablesOf = (name: string, copies: number, rowsOf: (copy: number) => Table): Record<string, Table> =>
  Object.fromEntries(
    Array.from({ length: copies }, (_, index) => [index > 0 ? `${name}_${index + 1}` : name, rowsOf(index + 1)]),
  );

/**
 * Each cost is flattened into item and number by turns: one 136041 and one 136042 become [136041,
 * 1, 136042, 1]. Rows are keyed by id, so a repeated id within a copy would replace the earlier
 * row.
 */
const exchangeRows = (copy: number): Table =>
  Object.fromEntries(
    itemExchanges(copy).map(({ id, limit, cost, award }) => [
      id,
      { limit, need_item: cost.flatMap(({ tid, num }) => [tid, num]), awards: award },
    ]),
  );

/** In `mine`, 1 stands for the boxes. */
const floorRows = (copy: number): Table =>
  Object.fromEntries(
    mazeFloors(copy).map(({ boxes, treasure }, index) => [
      index + 1,
      { treasure, mine: [{ tid: 1, num: boxes.length }] },
    ]),
  );

/**
 * The margins are fixed, while the two cracks are placed by fractions of the size. The stone comes
 * first because later shapes are painted over earlier ones.
 */
const flagstone: Painter = (w, h) =>
  form(rect(3, 3, w - 6, h - 6, 8), 'stone', { shade: 8 }) +
  line(rect(13, 13, w - 26, h - 26, 5), MAT.stone.light, 1.4, 'opacity=".45"') +
  line(`M${w * 0.2},${h * 0.64}L${w * 0.34},${h * 0.52}L${w * 0.42},${h * 0.6}`, MAT.stone.line, 2, 'opacity=".4"') +
  line(`M${w * 0.66},${h * 0.2}L${w * 0.74},${h * 0.34}`, MAT.stone.line, 2, 'opacity=".4"');

/**
 * The glow is painted first so that it stays behind the chest. An emblem 100 wide at 0.94 leaves 6
 * free on each side of the 106 square.
 */
const chest: Painter = (w, h) =>
  glow(w / 2, h / 2, w * 0.46, UI.lamp, 0.35) + at(6, 6, kit.emblem('chest', 'gold'), 0.94);

/** Its lid is thrown back. */
const emptyChest: Painter = (w, h) => {
  // The lid meets the body at `rim`; at a height of 106 it lies at about 51 and the lid's far edge
  // at about 17. The dark oval has to follow the body, or the body would cover the opening, and
  // the bronze straps go over both.
  const [rim, top] = [h * 0.48, h * 0.16];
  return (
    form(`M14,${rim}L24,${top}H${w - 24}L${w - 14},${rim}Z`, 'gold', { shade: 6 }) +
    fill(`M22,${rim}L31,${top + 9}H${w - 31}L${w - 22},${rim}Z`, '#8a3a2a') +
    form(rect(12, rim, w - 24, h * 0.38, 6), 'gold', { shade: 8 }) +
    fill(oval(w / 2, rim + 3, w / 2 - 20, 7), '#140c09') +
    each([22, w - 32], (x) => form(rect(x, rim, 10, h * 0.38, 2), 'bronze', { shade: 3 }))
  );
};

/**
 * The scale follows the width alone: 106 / 104 is about 1.02.
 */
const door: Painter = (w, h) => glow(w / 2, h / 2, w * 0.5, UI.lamp, 0.4) + at(2, 2, kit.emblem('gate'), w / 104);

/** A band for the title, over an even ground: cut at 100 and 48. */
const awardGround: Painter = (w, h) =>
  fill(rect(0, 0, w, h, 6), UI.ink, 'opacity=".55"') +
  fill(rect(0, 0, w, 40, 6), '#5c1f16', 'opacity=".9"') +
  line(`M0,41H${w}`, MAT.bronze.body, 2);

/** The exchange of the general dungeon's activity, and the maze of the material dungeons' one. */
export const dungeonActivities: FeatureContent = {
  pictures: sheet('maze', [
    ['1', 106, 106, chest],
    ['2', 117, 117, flagstone],
    ['3', 106, 106, door],
    ['4', 106, 106, emptyChest],
    ['6', 201, 97, awardGround], // 100, 48, 1, 1
  ]),
  tables: {
    ...tablesOf('dup_general_act_exchange', RANKED_FAMILIES.dupGeneral.copies, exchangeRows),
    ...tablesOf('hall_maze', RANKED_FAMILIES.hall.copies, floorRows),
    language: {
      1556: '本層的寶箱已全部現身，無需再探',
      1559: '開啟本層全部寶箱後，方可前往下一層',
      1560: '請先開啟已發現的寶箱',
      101140: '第{0}層獎勵',
    },
  },
};
