import type { RANKED_COPIES } from '#protocol/activityCopies';
import type { TiersCopy } from '../../RankedRow';
import type { MazeBaseManager } from './MazeBaseManager';

type Messages = (typeof RANKED_COPIES)['hall'][1]['maze'];

/** The maze of an activity. */
export interface MazeRow extends Messages {
  /** The template of the item that uncovers tiles. */
  item: number;
  /** The name of the floors' table. */
  table: string;
}

/** The row of a copy's maze. */
export interface MazeCopy extends TiersCopy {
  maze: MazeRow;
  Maze: { getInstance(): MazeBaseManager };
}
