import type { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';

/** The side of an item cell. */
export const CELL_SIZE = 112;

type Fill = (item: PropsVo) => void;

/** One decoration of an item cell. */
export interface CellMark {
  isShown(item: PropsVo): boolean;
  /** Makes its parts in a box as large as the cell, and returns what fills them, unless they never change. */
  // biome-ignore lint/suspicious/noConfusingVoidType: a mark that never changes returns nothing
  build(box: Box): Fill | void;
}
