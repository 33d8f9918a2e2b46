import type { Size } from '#engine';

interface FogEdge {
  /** The number of its picture: 1 for an edge, 2 for the left corner, 3 for the upper one. */
  picture: number;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

interface Rule {
  /** The neighbour that must lie under fog. */
  at: readonly [dx: number, dy: number];
  picture: number;
  /** Mirrored left to right, and top to bottom. */
  flips: readonly [boolean, boolean];
  /** A corner shows only where neither edge beside it does. */
  unless?: readonly (readonly [dx: number, dy: number])[];
}

const RULES: readonly Rule[] = [
  { at: [-1, 0], picture: 1, flips: [false, false] },
  { at: [1, 0], picture: 1, flips: [true, true] },
  { at: [0, -1], picture: 1, flips: [true, false] },
  { at: [0, 1], picture: 1, flips: [false, true] },
  {
    at: [-1, 1],
    picture: 2,
    flips: [false, false],
    unless: [
      [-1, 0],
      [0, 1],
    ],
  },
  {
    at: [-1, -1],
    picture: 3,
    flips: [false, false],
    unless: [
      [-1, 0],
      [0, -1],
    ],
  },
  {
    at: [1, -1],
    picture: 2,
    flips: [true, false],
    unless: [
      [1, 0],
      [0, -1],
    ],
  },
  {
    at: [1, 1],
    picture: 3,
    flips: [false, true],
    unless: [
      [1, 0],
      [0, 1],
    ],
  },
];

/** Where fog reaches into an open tile from its neighbours. A mirrored picture hangs on the opposite side of the box. */
export function fogEdges(isFogged: (dx: number, dy: number) => boolean, { width, height }: Size): FogEdge[] {
  return RULES.filter(({ at, unless = [] }) => isFogged(...at) && !unless.some((side) => isFogged(...side))).map(
    ({ picture, flips: [across, down] }) => ({
      picture,
      x: across ? width : 0,
      y: down ? height : 0,
      scaleX: across ? -1 : 1,
      scaleY: down ? -1 : 1,
    }),
  );
}
