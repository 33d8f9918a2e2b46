/*
 * Assembles the controllers of both copies of the material dungeons' activity from the shared
 * ranked and maze classes. For each copy, one object joins its row to its managers; the part
 * controllers, the pages and the maze's table reader are all bound to that object. The main
 * controller of each copy then lists its parts.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from '../award/RankedAwardView';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedActConst } from '../RankedActConst';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { RankedRankView } from '../rank/RankedRankView';
import { RankedTierBaseController } from '../tiers/RankedTierBaseController';
import { RankedTierView } from '../tiers/RankedTierView';
import * as row from './HallActConst';
import * as manager from './HallActManager';
import { MazeBaseController } from './maze/MazeBaseController';
import { MazePanel } from './maze/MazePanel';
import type { MazeCopy } from './maze/MazeRow';

/** The pages of a copy, and the table that its maze reads. */
const parts = (copy: MazeCopy) => ({
  pages: {
    [RankedActConst.PAGE_MAZE]: forCopy(MazePanel, copy),
    [RankedActConst.PAGE_AWARD]: forCopy(RankedAwardView, copy),
    [RankedActConst.PAGE_EXCHANGE]: forCopy(RankedTierView, copy),
    [RankedActConst.PAGE_RANK]: forCopy(RankedRankView, copy),
  },
  tables: { [copy.maze.table]: (table: unknown) => copy.Maze.getInstance().parseConfigData(table) },
});

/**
 * The keys Manager, Maze, Tiers and Rank are how the shared classes reach their managers, so each
 * must name the manager made for this row.
 */
const copy = {
  ...row.HALL_ACT,
  Manager: manager.HallActManager,
  Maze: manager.MazeManager,
  Tiers: manager.HallActExchangeManager,
  Rank: manager.HallRankManager,
};
/**
 * The three part controllers have to stand before the main one, which reads them while the module
 * loads.
 */
export class MazeController extends forCopy(MazeBaseController, copy) {}
export class HallActExchangeController extends forCopy(RankedTierBaseController, copy) {}
export class HallRankController extends forCopy(RankedRankBaseController, copy) {}
/**
 * `parts` adds the four pages and a reader for `hall_maze`. The reader asks for the maze manager
 * only when it is handed the table.
 */
export class HallActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [MazeController, HallActExchangeController, HallRankController],
  ...parts(copy),
}) {}

/**
 * All four managers must be those of the second copy; one taken from the first would mix the
 * states of the two activities.
 */
const copy_2 = {
  ...row.HALL_ACT_2,
  Manager: manager.HallActManager_2,
  Maze: manager.MazeManager_2,
  Tiers: manager.HallActExchangeManager_2,
  Rank: manager.HallRankManager_2,
};
export class MazeController_2 extends forCopy(MazeBaseController, copy_2) {}
export class HallActExchangeController_2 extends forCopy(RankedTierBaseController, copy_2) {}
export class HallRankController_2 extends forCopy(RankedRankBaseController, copy_2) {}
/**
 * The same assembly with the second object, so its maze reads `hall_maze_2`.
 */
export class HallActController_2 extends forCopy(RankedActBaseController, {
  ...copy_2,
  controllers: [MazeController_2, HallActExchangeController_2, HallRankController_2],
  ...parts(copy_2),
}) {}
