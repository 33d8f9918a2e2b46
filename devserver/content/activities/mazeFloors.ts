import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';

export interface MazeFloor {
  /** By position. */
  boxes: readonly number[];
  /** Leads on, in sight from the start; the last floor has none. */
  door?: number;
  /** Its covered boxes show faintly. */
  showsBoxes: boolean;
  /** Spread over the boxes in the order of their use. */
  treasure: Amount[];
}

/** Positions count from 0. Each floor lists them all, since the client keeps what a message leaves out. */
export const MAZE_TILES = 25;

/** The floors of a copy's maze, from 1. The silver tells the copies apart. */
export const mazeFloors = (copy: number): readonly MazeFloor[] => [
  {
    boxes: [3, 11, 20],
    door: 12,
    showsBoxes: false,
    treasure: awards([SILVER, 10_000 * copy], [110002, 5], [133007, 1]),
  },
  {
    boxes: [6, 13, 22],
    showsBoxes: true,
    treasure: awards(
      [GOLD, 100],
      [SILVER, 30_000 + copy],
      [130004, 10],
      [133007, 2],
      [131001, 1],
      [136013, 3],
      [133013, 1],
    ),
  },
];
