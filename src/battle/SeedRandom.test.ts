/*
 * Pins the stream to literal draws, because one changed value or one extra draw would alter the
 * rest of a fight.
 */
import { expect, it } from 'vitest';
import { FightUtil } from './FightUtil';
import { SeedRandom } from './SeedRandom';

it('gives the fixed stream of a seed, from its start each time the seed is set', () => {
  // `2 ** 32` wraps to 0 under `>>> 0`, so both seeds must give one stream.
  for (const seed of [0, 2 ** 32]) {
    SeedRandom.seed = seed;
    expect([1, 2, 3].map(() => SeedRandom.random().toFixed(10))).toEqual([
      '0.2664292087',
      '0.0003297457',
      '0.2232720274',
    ]);
  }
});

it('shuffles from the last place down, with one draw less than the list is long', () => {
  SeedRandom.seed = 0;
  // By the three draws above: 3 swaps with 1, 2 with 0, 1 with 0.
  expect(FightUtil.randomArray(['a', 'b', 'c', 'd'])).toEqual(['d', 'c', 'a', 'b']);
  expect(SeedRandom.drawCount).toBe(3);
});
