import { DICE_BOX_TYPE } from '#protocol';
import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';

/** In gold. */
export const DICE_PRICES = { roll: 50, reset: 200 };
/** Dice for a roll that is not free. */
export const DICE_PER_ROLL = 1;
export const DICE_PASS_PACKAGE = 650_004;
export const DICE_PASS_AWARD = awards([GOLD, 500], [133013, 2], [200102, 1], [SILVER, 100_000]);

/** A small or middle box gives one of these, a big one all. */
export const DICE_BOXES: Record<DICE_BOX_TYPE, { awardId: number; awardList: Amount[] }> = {
  [DICE_BOX_TYPE.EMPTY_BOX]: { awardId: 0, awardList: [] },
  [DICE_BOX_TYPE.SMALL_BOX]: { awardId: 650_001, awardList: awards([SILVER, 5000], [110002, 2], [130004, 3]) },
  [DICE_BOX_TYPE.MIDLE_BOX]: { awardId: 650_002, awardList: awards([GOLD, 50], [133007, 2], [131001, 1]) },
  [DICE_BOX_TYPE.BIG_BOX]: { awardId: 650_003, awardList: awards([GOLD, 200], [133013, 1], [136014, 2]) },
};

/** Rows of squares from the bottom up, there and back. The big boxes need the room above the last. */
const LANES = [
  { x: 110, y: 610, step: 116, count: 8 },
  { x: 1000, y: 505, step: -116, count: 8 },
  { x: 90, y: 400, step: 150, count: 7 },
  { x: 1000, y: 292, step: -142, count: 7 },
];
const { EMPTY_BOX, SMALL_BOX, MIDLE_BOX, BIG_BOX } = DICE_BOX_TYPE;
const BIG_SQUARES = [24, 30];

function boxOn(square: number): DICE_BOX_TYPE {
  if (BIG_SQUARES.includes(square)) return BIG_BOX;
  if (square % 7 === 0) return MIDLE_BOX;
  return square === 1 || square % 4 === 0 ? EMPTY_BOX : SMALL_BOX;
}

/** The squares of the board; the first is number 1. */
export const DICE_SQUARES = LANES.flatMap(({ x, y, step, count }) =>
  Array.from({ length: count }, (_, place) => ({ x: x + step * place, y })),
).map((point, index) => {
  const type = boxOn(index + 1);
  return { type, awardId: DICE_BOXES[type].awardId, ...point };
});
