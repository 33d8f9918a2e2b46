/*
 * Draws the small marks of a melee fight: the two result stamps, a clock for cooling down, and a
 * word tablet for each state and side. The tablets are named by state, counted from 1, and side,
 * so the order of `STATES` decides which word stands under which name.
 */
import { fill, form, line, oval, UI } from '../art';
import type { Material } from '../art/colour';
import * as paint from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';

/** By `MeleeGeneralState`. */
const STATES: [word: string, Material][] = [
  ['交戰', 'vermilion'],
  ['備戰', 'jade'],
  ['等待', 'slate'],
  ['單挑', 'plum'],
];
/**
 * Both sides get the same tablet under names of their own, such as `state_1_1` and `state_1_2`.
 */
const SIDES = [1, 2];

/**
 * At 24 by 24 the hands run from (12, 6) through the middle to (16, 15).
 */
const dial: Painter = (w, h) =>
  form(oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2), 'gold') +
  fill(oval(w / 2, h / 2, w / 2 - 5, h / 2 - 5), UI.well) +
  line(`M${w / 2},6V${h / 2}L${w - 8},${h / 2 + 3}`, '#f3e4c2', 2, 'stroke-linecap="round"');

/** The fight at a city of the melee. */
export const meleeFight: FeatureContent = {
  pictures: paint.sheet('meleeFightSkin', [
    ['meleeFight_27', 220, 130, paint.stamp('勝')],
    ['meleeFight_28', 220, 130, paint.stamp('敗', 'ash')],
    ['coolDown', 24, 24, dial],
    ...STATES.flatMap(([word, material], index) =>
      SIDES.map((side): PictureRow => [`state_${index + 1}_${side}`, 60, 26, paint.tablet(word, material)]),
    ),
  ]),
};
