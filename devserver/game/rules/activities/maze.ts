/*
 * Runs a maze for each activity of the material dungeons. A player spends an item to uncover a
 * tile, uses uncovered boxes to collect the floor's treasure and leaves through the door once the
 * boxes are used up. A tile goes from DEACTIVE to ACTIVE in open, and a box goes on to FIN in use;
 * both functions return a hint when they refuse. The floor, its tiles and a log of finds are kept
 * per player and copy, and are sent at login and again as they change.
 */
import { MazeConst, MazeConst_2, MazeTileState, MazeTileType } from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { MAZE_TILES, type MazeFloor, mazeFloors } from '../../../content/activities/mazeFloors';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { on, type Rules, slice } from '../../feature';
import { type Amount, awardList, BAG_HINTS, give, take } from '../../inventory';
import type { Player } from '../../Player';
import { DrawLog } from '../recruit/DrawLog';
import { isGateRunning } from './ranked';

/**
 * A floor names only its door and its boxes, so a position that is neither counts as empty. The
 * door is tested first and would win over a box at the same position.
 */
function typeAt({ boxes, door }: MazeFloor, pos: number): MazeTileType {
  if (pos === door) return MazeTileType.DOOR;
  return boxes.includes(pos) ? MazeTileType.BOX : MazeTileType.EMPTY;
}

/** The tiles of a floor as it begins, by position: all are covered but the door. */
const coveredTiles = (floor: MazeFloor): MazeTileState[] =>
  Array.from({ length: MAZE_TILES }, (_, pos) => (pos === floor.door ? MazeTileState.ACTIVE : MazeTileState.DEACTIVE));

type Copy = (typeof RANKED_COPIES.hall)[1];

/** Uncovers a tile of each copy. */
const ITEMS = [MazeConst.MAZE_ITEM_TID, MazeConst_2.MAZE_ITEM_TID];

/** Each copy with its floors and, in each player, the place in them. */
const copies = Object.values<Copy>(RANKED_COPIES.hall).map(({ maze, funcOpenId: gate }, index) => {
  const floors = mazeFloors(index + 1);
  // Makes up a find for a log entry of someone else: one treasure of the first floor, chosen by
  // the entry's id and wrapping round. With 5 treasures, id 7 picks index 2.
  const strangersGain = (logId: number) => ({ found: [floors[0].treasure[logId % floors[0].treasure.length]] });
  return {
    maze,
    gate,
    item: ITEMS[index],
    floors,
    stateOf: slice((player) => ({
      floor: 0,
      tiles: coveredTiles(floors[0]),
      log: new DrawLog<{ found: Amount[] }>(player, strangersGain),
    })),
  };
});
type Entry = (typeof copies)[number];

function pushFloor(player: Player, { maze, floors, stateOf }: Entry): void {
  const { floor, tiles } = stateOf(player);
  const { showsBoxes, treasure } = floors[floor];
  const cell = tiles.map((state, pos) => {
    // A covered tile is sent as empty unless the floor shows its boxes, so the message does not
    // give away where they are. The door starts out ACTIVE and is therefore shown from the
    // beginning.
    const isHidden = state === MazeTileState.DEACTIVE && !showsBoxes;
    return { pos, state, type: isHidden ? MazeTileType.EMPTY : typeAt(floors[floor], pos) };
  });
  const awards = treasure.map(({ tid, num }) => ({ tid, itemNum: num }));
  player.send(maze.data.of({ floor: floor + 1, cell, awardList: awards }));
}

function pushLog(player: Player, { maze, stateOf }: Entry): void {
  // The client gets one row per item, so a find of two items becomes two rows with the same time
  // and name.
  const log = stateOf(player)
    .log.all()
    .flatMap(({ time, playerName, found }) =>
      found.map(({ tid, num }) => ({ time, playerName, itemTid: tid, itemNum: num })),
    );
  player.send(maze.log.of({ log }));
}

/** Returns the hint of a refusal, as the functions below. */
function open(player: Player, { maze, gate, item, floors, stateOf }: Entry, pos: number): number | undefined {
  const { floor, tiles } = stateOf(player);
  // A position outside the floor reads as undefined, which is not DEACTIVE, so it is refused like
  // a tile that is already open.
  if (tiles[pos] !== MazeTileState.DEACTIVE || !isGateRunning(player, gate)) return CLAIM_HINTS.notEarned;
  // Taking the item is itself the last check. It has to follow the others, or a refused request
  // would still cost the item.
  if (!take(player, [{ tid: item, num: 1 }])) return BAG_HINTS.notEnough;
  tiles[pos] = MazeTileState.ACTIVE;
  player.send(maze.opened.of({ pos, type: typeAt(floors[floor], pos) }));
  return undefined;
}

/**
 * Two uses are accepted: an uncovered box gives its share of the treasure, and the door leads on
 * when the boxes of the floor are all FIN. Covered, empty and finished tiles are refused.
 */
function use(player: Player, entry: Entry, pos: number): number | undefined {
  const { maze, gate, floors, stateOf } = entry;
  const state = stateOf(player);
  const floor = floors[state.floor];
  // Counted before this box is finished, so the first box used on a floor sees 0.
  const boxesUsed = floor.boxes.filter((box) => state.tiles[box] === MazeTileState.FIN).length;
  const isUsable = state.tiles[pos] === MazeTileState.ACTIVE && isGateRunning(player, gate);
  if (isUsable && floor.boxes.includes(pos)) {
    // Deals the treasure out by the order of use, not by which box was picked. With 3 boxes and 7
    // treasures, the first box used gives indexes 0, 3 and 6, the second 1 and 4, the third 2 and
    // 5, so nothing is left over after the last box.
    const found = floor.treasure.filter((_, index) => index % floor.boxes.length === boxesUsed);
    // It tells a full bag by itself.
    if (!give(player, found)) return undefined;
    // Marked only after the items were given, so a box that met a full bag stays ACTIVE and can be
    // used again.
    state.tiles[pos] = MazeTileState.FIN;
    state.log.add({ found });
    player.send(maze.used.of({ pos, awardList: awardList(found) }));
    pushLog(player, entry);
  } else if (isUsable && pos === floor.door && boxesUsed === floor.boxes.length) {
    state.floor++;
    state.tiles = coveredTiles(floors[state.floor]);
    player.send(maze.used.of({ pos }));
    pushFloor(player, entry);
  } else return CLAIM_HINTS.notEarned;
  return undefined;
}

/** The mazes in the activities of the material dungeons. */
export const mazeRules: Rules = {
  name: 'maze',
  login(player) {
    // Other players are sent no maze at login.
    if (!player.isRich) return;
    for (const entry of copies) {
      pushFloor(player, entry);
      pushLog(player, entry);
    }
  },
  requests: copies.flatMap((entry) => [
    on(entry.maze.open, (player, { pos }) => {
      const refusal = open(player, entry, pos.value);
      if (refusal) player.hint(refusal);
    }),
    on(entry.maze.use, (player, { pos }) => {
      const refusal = use(player, entry, pos.value);
      if (refusal) player.hint(refusal);
    }),
  ]),
};
