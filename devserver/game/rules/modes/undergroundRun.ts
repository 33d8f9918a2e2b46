// A player's run through the underground dungeon: where his team stands, and what he has uncovered there.
import type { PlainFields } from '#core/codec/index';
import {
  DnfTileState,
  DnfTileType,
  type LatticeDataSocketVo,
  M_DUP_UNDERGROUND_CHANGE,
  M_DUP_UNDERGROUND_INFO,
  PRIVILEGE_TYPE,
} from '#protocol';
import { COLUMNS, FLOORS, type FloorTile } from '../../../content/modes/undergroundFloors';
import { slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { hasPrivilege } from '../../privileges';
import type { Strength } from '../battle/Fighter';

export interface Run {
  /** From 1. */
  floor: number;
  pos: number;
  /** The tile that the team has come from. */
  cameFrom: number;
  /** By tile; one without an entry is still covered. */
  states: Map<number, number>;
  skills: number[];
  /** 0 for none. */
  adviser: number;
  general: number;
  /** Who has fallen in this run. */
  used: Set<number>;
  /** What earlier battles have left of a general. */
  left: Map<number, Strength>;
}

const STEP_FOOD = 10;

export const runOf = slice((player): Run => startOn(player.isRich ? 2 : 1));

const tilesOf = ({ floor }: Run) => FLOORS[floor - 1].tiles;
export const tileAt = (run: Run, pos: number) => tilesOf(run).find((tile) => tile.pos === pos);
const stateOf = ({ states }: Run, pos: number): number => states.get(pos) ?? DnfTileState.LOCK;

/** Clockwise from the upper side. */
function neighboursOf(run: Run, { pos }: FloorTile): (FloorTile | undefined)[] {
  const column = pos % COLUMNS;
  const places = [pos - COLUMNS, column < COLUMNS - 1 ? pos + 1 : -1, pos + COLUMNS, column > 0 ? pos - 1 : -1];
  return places.map((place) => tileAt(run, place));
}

export const isReached = (run: Run, pos: number) => stateOf(run, pos) >= DnfTileState.GO_HAS;
export const isTaken = (run: Run, pos: number) => stateOf(run, pos) === DnfTileState.GO_GET;
const isArmy = ({ type }: FloorTile) => type === DnfTileType.ARMY || type === DnfTileType.BOSS;
export const isUnbeaten = (run: Run, tile: FloorTile) => isArmy(tile) && !isTaken(run, tile.pos);

function uncoverAround(run: Run, tile: FloorTile): void {
  for (const next of neighboursOf(run, tile)) {
    if (next && stateOf(run, next.pos) === DnfTileState.LOCK) run.states.set(next.pos, DnfTileState.GO_NO);
  }
}

/** A new run, or with `from` the same one on another floor. */
export function startOn(floor: number, from: Partial<Run> = {}): Run {
  const start = FLOORS[floor - 1].tiles.find(({ type }) => type === DnfTileType.START) ?? FLOORS[floor - 1].tiles[0];
  const team = { skills: [], adviser: 0, general: 0, used: new Set<number>(), left: new Map<number, Strength>() };
  const states = new Map<number, number>([[start.pos, DnfTileState.GO_HAS]]);
  const run: Run = { ...team, ...from, floor, pos: start.pos, cameFrom: start.pos, states };
  uncoverAround(run, start);
  return run;
}

/** A side is open towards whatever is uncovered. */
function recordOf(run: Run, tile: FloorTile): PlainFields<LatticeDataSocketVo> {
  const { pos, type, award, skillId, robots } = tile;
  const sides = neighboursOf(run, tile).map((next) => next && stateOf(run, next.pos) !== DnfTileState.LOCK);
  return {
    pos,
    type,
    state: stateOf(run, pos),
    transparentState: [1, 2, 3, 4].filter((side) => sides[side - 1]),
    boxList: type === DnfTileType.BOX ? awardList(award) : [],
    itemList: type === DnfTileType.PROPS ? awardList(award) : [],
    skillId,
    robotList: robots,
  };
}

/** The client writes the full price, and that a card halves it. */
export const stepFoodOf = (player: Player) => (hasPrivilege(player, PRIVILEGE_TYPE.DNF) ? STEP_FOOD / 2 : STEP_FOOD);

export function pushFloor(player: Player): void {
  const run = runOf(player);
  const boxes = tilesOf(run).filter(({ type }) => type === DnfTileType.BOX);
  player.send(
    M_DUP_UNDERGROUND_INFO.of({
      floor: run.floor,
      maxFloor: FLOORS.length,
      mapId: run.floor,
      pos: run.pos,
      grassCost: STEP_FOOD,
      nowTreasureNum: boxes.filter(({ pos }) => stateOf(run, pos) === DnfTileState.GO_GET).length,
      totalTreasureNum: boxes.length,
      skillList: run.skills,
      latticeList: tilesOf(run).map((tile) => recordOf(run, tile)),
    }),
  );
}

/** Carries out a change, and tells of the tiles that have another state or other open sides. */
function changing(player: Player, change: () => void): void {
  const run = runOf(player);
  const recordsNow = () => tilesOf(run).map((tile) => recordOf(run, tile));
  const lookOf = ({ state, transparentState }: (typeof before)[number]) => `${state}:${transparentState}`;
  const before = recordsNow();
  change();
  const latticeList = recordsNow().filter((tile, index) => lookOf(tile) !== lookOf(before[index]));
  if (latticeList.length > 0) player.send(M_DUP_UNDERGROUND_CHANGE.of({ latticeList }));
}

/** What the tile held is taken, or its army beaten. */
export function emptyTile(player: Player, tile: FloorTile): void {
  const run = runOf(player);
  changing(player, () => {
    run.states.set(tile.pos, DnfTileState.GO_GET);
    uncoverAround(run, tile);
  });
}

export function standOn(player: Player, tile: FloorTile): void {
  const run = runOf(player);
  Object.assign(run, { cameFrom: run.pos, pos: tile.pos });
  if (isReached(run, tile.pos)) return;
  changing(player, () => {
    run.states.set(tile.pos, tile.type === DnfTileType.EMPTY ? DnfTileState.GO_GET : DnfTileState.GO_HAS);
    // An army bars the view beyond it.
    if (!isArmy(tile)) uncoverAround(run, tile);
  });
}

/** Whether the team may step there: on a neighbour that it sees, and not past an army. */
export function canStepTo(run: Run, tile: FloorTile): boolean {
  const here = tileAt(run, run.pos);
  if (!here || !neighboursOf(run, here).includes(tile) || stateOf(run, tile.pos) === DnfTileState.LOCK) return false;
  return !isUnbeaten(run, here) || isReached(run, tile.pos);
}
