const WIDTH = 818;
const STEP = 140;
/** So many generals stand in the middle of the row; more begin at its left. */
const MOST_CENTRED = 5;

/** Where a general stands in the row of those who fought, which the win panels show. */
export function placeInRow(index: number, count: number): number {
  const left = count > MOST_CENTRED ? 0 : (WIDTH - STEP * count) / 2 + 26;
  return left + STEP * index;
}
