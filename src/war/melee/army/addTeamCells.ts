/*
 * Adds the eight cells of a melee team to a parent in rows of four and returns them in reading
 * order.
 */
import type { Box } from '#engine';
import { type CellMode, MeleeDisposeItem } from './MeleeDisposeItem';

/**
 * Index 5 is the second cell of the second row and lands at x 248, y 330.
 */
const [COUNT, COLUMNS, STEP_X, STEP_Y] = [8, 4, 212, 246];

/** The places of the melee team, in two rows. */
export function addTeamCells(parent: Box, mode: CellMode): MeleeDisposeItem[] {
  return Array.from({ length: COUNT }, (_, index) =>
    parent.add(new MeleeDisposeItem(mode), {
      x: 36 + STEP_X * (index % COLUMNS),
      y: 84 + STEP_Y * Math.floor(index / COLUMNS),
    }),
  );
}
