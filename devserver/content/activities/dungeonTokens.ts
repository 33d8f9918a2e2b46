import { MazeConst, MazeConst_2 } from '#protocol';
import { emblem } from '../art/painters';
import type { Entry } from '../items/rows';

/** What the exchanges of the general dungeon's activity take. */
export const VALOUR = { medal: 136041, banner: 136042 };

const DES = '名將挑戰活動的信物，活動期間可用於兌換好禮。';
const TORCH = '照亮名將迷宮中的一格，看看裡面藏著什麼。';

export const dungeonTokens: Entry[] = [
  [VALOUR.medal, '勇武勳章', 4, emblem('tally', 'gold'), DES],
  [VALOUR.banner, '破陣錦旗', 5, emblem('flag', 'vermilion'), DES],
  [MazeConst.MAZE_ITEM_TID, '探路燈', 4, emblem('lantern', 'gold'), TORCH],
  [MazeConst_2.MAZE_ITEM_TID, '琉璃燈', 4, emblem('lantern', 'jade'), TORCH],
];

/** `rich` has enough for two kinds of exchange, and to uncover each maze whole. */
export const RICH_DUNGEON_TOKENS = new Map<number, number>([
  [VALOUR.medal, 9],
  [VALOUR.banner, 3],
  [MazeConst.MAZE_ITEM_TID, 30],
  [MazeConst_2.MAZE_ITEM_TID, 30],
]);
