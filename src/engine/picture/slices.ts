/** A stretch of a bitmap and the stretch of the picture that it fills, along one axis. */
export interface Slice {
  from: number;
  fromLength: number;
  to: number;
  toLength: number;
}

/** Two borders that keep their size around a middle that stretches. Without a middle the whole axis stretches. */
export function nineSlices(natural: number, wanted: number, middleStart: number, middleLength: number): Slice[] {
  const head = middleStart;
  const middle = Math.min(middleLength, natural - head);
  if (middle <= 0) return [{ from: 0, fromLength: natural, to: 0, toLength: wanted }];
  const tail = natural - head - middle;
  // Borders that do not fit shrink, on this axis only.
  const shrink = Math.min(wanted / (head + tail || 1), 1);
  const stretched = wanted - (head + tail) * shrink;
  // Sampling between the middles of its outer pixels keeps the borders from smearing into the stretch.
  const inset = stretched > middle ? Math.min(0.5, middle / 2) : 0;
  return [
    { from: 0, fromLength: head, to: 0, toLength: head * shrink },
    { from: head + inset, fromLength: middle - 2 * inset, to: head * shrink, toLength: stretched },
    { from: head + middle, fromLength: tail, to: wanted - tail * shrink, toLength: tail * shrink },
  ].filter((slice) => slice.toLength > 0);
}

/** The whole bitmap again and again, the last one cut off. */
export function tileSlices(natural: number, wanted: number): Slice[] {
  const slices: Slice[] = [];
  for (let to = 0; to < wanted && natural > 0; to += natural) {
    const length = Math.min(natural, wanted - to);
    slices.push({ from: 0, fromLength: length, to, toLength: length });
  }
  return slices;
}
