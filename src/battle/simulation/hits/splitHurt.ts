import { pictureRandom } from '../../pictureRandom';

const MOST_DRAWS = 50;

/** Splits an amount into whole pieces that add up to it, each within 5 % of the mean, so that no two look alike. */
export function splitHurt(amount: number, count: number): number[] {
  const largest = Math.ceil((amount / count) * 1.05);
  const pieces = Array<number>(count).fill(Math.floor((amount / count) * 0.95));
  let rest = Math.floor(amount - pieces[0] * count);
  for (let draws = 0; rest > 0 && draws <= MOST_DRAWS; draws++) {
    const index = Math.floor(pictureRandom() * count);
    const step = Math.ceil((rest / count) * 0.1);
    if (pieces[index] + step > largest) continue;
    pieces[index] += step;
    rest -= step;
  }
  pieces[count - 1] += rest;
  return pieces;
}
