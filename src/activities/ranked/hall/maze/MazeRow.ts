import type { ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_KAIFU_MINE_OPEN,
  C_KAIFU_MINE_USE,
  M_KAIFU_MINE_DATA,
  M_KAIFU_MINE_LOG,
  M_KAIFU_MINE_OPEN,
  M_KAIFU_MINE_USE,
} from '#protocol';
import type { TiersCopy } from '../../RankedRow';
import type { MazeBaseManager } from './MazeBaseManager';

/** The maze of an activity. */
export interface MazeRow {
  data: ReplyClass<M_KAIFU_MINE_DATA>;
  log: ReplyClass<M_KAIFU_MINE_LOG>;
  open: RequestClass<C_KAIFU_MINE_OPEN>;
  opened: ReplyClass<M_KAIFU_MINE_OPEN>;
  use: RequestClass<C_KAIFU_MINE_USE>;
  used: ReplyClass<M_KAIFU_MINE_USE>;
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
