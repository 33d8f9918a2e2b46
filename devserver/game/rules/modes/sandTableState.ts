/*
 * Keeps each player's sand table, answers questions about it and sends its parts to the client.
 * Buildings have fixed ids from 1 on and change in place, while camps come and go under rising ids
 * from 1000 on. Two relations must be kept apart: to whom a building belongs decides where marches
 * may start, and who holds it decides who harvests and guards it. Awards are not stored but follow
 * from the time of the last harvest.
 */
import {
  M_BUILD_AWARD_NOTICE,
  M_BUILD_DETAIL,
  M_BUILD_UPDATE,
  M_DEF_GENERAL_LIST,
  M_SAND_TABLE_DATA,
  type PosSocketVo,
  SandBuildingType,
} from '#protocol';
import { isPassable } from '../../../content/modes/sandTableMap';
import { banditRows, buildingRows, CAMP_PLACES } from '../../../content/modes/sandTableRows';
import { slice } from '../../feature';
import type { Amount } from '../../inventory';
import { MADE_UP_PLAYERS } from '../../madeUpPlayers';
import type { Player } from '../../Player';
import { generalById } from '../generals/roster';

export const HARVEST_SECONDS = 60;
const FOOD_PER_TILE = 10;
const FIRST_CAMP = 1000;
const FIRST_CAMPS = 3;

interface Someone {
  id: string;
  name: string;
}

/**
 * `pushDetails` recognises an empty building by this very object, so it must be used itself and
 * not copied.
 */
const NOBODY: Someone = { id: '0', name: '' };

interface Building {
  /** Whose it is, and who holds it. */
  belongs: Someone;
  /**
   * May be the player object itself, so ownership is compared by id.
   */
  holder: Someone;
  heldSince: number;
  /**
   * Clock seconds; also set on conquest, so it need not mean that something was collected.
   */
  harvestedAt: number;
  isSearched: boolean;
  /** Ids of the player's generals. */
  guards: number[];
}

/**
 * `tid` names the bandits' row, `id` this one camp. The place is taken from `CAMP_PLACES`, where
 * it counts as occupied as long as the camp is in the list.
 */
export interface Camp {
  id: number;
  tid: number;
  x: number;
  y: number;
}

/** So that every state of a building occurs once. In the order of the buildings' ids. */
function firstOwners(player: Player): [belongs: Someone, holder: Someone, isSearched?: boolean][] {
  const [a, b, c, d] = MADE_UP_PLAYERS;
  return [
    [player, player],
    [player, player],
    [player, a],
    [b, b, true],
    [c, c],
    [d, NOBODY],
    [NOBODY, NOBODY],
    [NOBODY, NOBODY, true],
    [NOBODY, a, true],
    [b, c, true],
  ];
}

/**
 * Ids follow from the position in the list, so index 0 becomes building 1 and the order must match
 * `buildingRows`. The first camps get the ids 1000 to 1002 with the rows 1 to 3, and `lastCampId`
 * starts at 1002 to carry on from there.
 */
export const sandTable = slice((player) => {
  const { now } = player.clock;
  const buildings = firstOwners(player).map(([belongs, holder, isSearched = false], index): [number, Building] => {
    // The second has its award waiting.
    const harvestedAt = now - (index === 1 ? HARVEST_SECONDS : 0);
    return [index + 1, { belongs, holder, heldSince: now - 3600, harvestedAt, isSearched, guards: [] }];
  });
  return {
    buildings: new Map(buildings),
    camps: CAMP_PLACES.slice(0, FIRST_CAMPS).map(
      ([x, y], index): Camp => ({ id: FIRST_CAMP + index, tid: index + 1, x, y }),
    ),
    lastCampId: FIRST_CAMP + FIRST_CAMPS - 1,
    /** When beaten bandits make camp again. */
    campsDue: [] as number[],
    /** The attack that was accepted last. */
    attack: undefined as { id: number; food: number } | undefined,
    isInside: false,
    /** The awards that the client knows of. */
    toldAwards: '',
  };
});

export const buildingOf = (player: Player, id: number) => sandTable(player).buildings.get(id);
export const campOf = (player: Player, id: number) => sandTable(player).camps.find((camp) => camp.id === id);

/** A building that the player holds. */
export function heldBuilding(player: Player, id: number): Building | undefined {
  const building = buildingOf(player, id);
  return building?.holder.id === player.id ? building : undefined;
}

/**
 * Looks for a building row first and for a camp after that. An id that is neither gives
 * `undefined`, and `foodOfMarch` then finds no way there.
 */
const tileOf = (player: Player, id: number) => {
  const row = buildingRows[id];
  return row ? { x: row.position_x, y: row.position_y } : campOf(player, id);
};

/** The food for a march to a building or camp; nothing when the path does not lead there from one of the player's. */
export function foodOfMarch(player: Player, id: number, path: readonly PosSocketVo[]): number | undefined {
  const points = path.map(({ x, y }) => ({ x: x.value, y: y.value }));
  const [start, target, end] = [points.at(0), tileOf(player, id), points.at(-1)];
  const isAt = (point: typeof start, tile: typeof start) => !!point && point.x === tile?.x && point.y === tile.y;
  // Asks to whom a building belongs, not who holds it: a march may start from a building that
  // another has taken, and so win it back.
  const own = [...sandTable(player).buildings].filter(([, { belongs }]) => belongs.id === player.id);
  if (points.length < 2 || !isAt(end, target) || !own.some(([from]) => isAt(start, tileOf(player, from))))
    return undefined;
  // Where he is already, the same tile counts twice.
  const isThere = points.length === 2 && isAt(start, end);
  // Exactly one step along one axis. A diagonal step adds up to 2 and standing still to 0, so both
  // are refused.
  const isStep = (i: number) => Math.abs(points[i].x - points[i - 1].x) + Math.abs(points[i].y - points[i - 1].y) === 1;
  // The first tile has no predecessor, so it is only checked for being passable; `isStep` must not
  // be called for it.
  const isWay = points.every(({ x, y }, i) => isPassable(x, y) && (i === 0 || isThere || isStep(i)));
  // The two ends are free: five tiles cost 30, two cost 0. As 0 is a valid price, callers must
  // test for `undefined` and not for a falsy value.
  return isWay ? FOOD_PER_TILE * (points.length - 2) : undefined;
}

const SILVER = 100002;
const FOOD = 100003;
const HONOR = 100004;
const FEATS = 100005;
const GOLD = 100001;

/**
 * Typed over the whole enum, so a new kind of building does not compile until it has a yield.
 */
const YIELDS: Record<SandBuildingType, readonly Amount[]> = {
  [SandBuildingType.SILVER_MINE]: [{ tid: SILVER, num: 3000 }],
  [SandBuildingType.PASTURE]: [
    { tid: FOOD, num: 2000 },
    { tid: SILVER, num: 500 },
  ],
  [SandBuildingType.STOREHOUSE]: [{ tid: FOOD, num: 4000 }],
  [SandBuildingType.GOLD_MINE]: [{ tid: GOLD, num: 5 }],
  [SandBuildingType.CITY]: [
    { tid: SILVER, num: 1500 },
    { tid: FOOD, num: 1000 },
    { tid: HONOR, num: 10 },
  ],
  [SandBuildingType.BIG_CITY]: [
    { tid: SILVER, num: 3000 },
    { tid: FOOD, num: 2000 },
    { tid: HONOR, num: 20 },
    { tid: FEATS, num: 20 },
  ],
};

/**
 * Needs the id of a building; a camp has no row here and would throw.
 */
export const yieldOf = (id: number) => YIELDS[buildingRows[id].build_type];

/**
 * Ripe from exactly 60 seconds on. Awards do not pile up: after an hour there is still a single
 * one to collect.
 */
const isRipe = (player: Player, { holder, harvestedAt }: Building) =>
  holder.id === player.id && player.clock.now - harvestedAt >= HARVEST_SECONDS;

/**
 * The map keeps its order because buildings are changed in place, so equal sets of ripe buildings
 * give equal lists. The comparison with `toldAwards` relies on this.
 */
export const ripeBuildings = (player: Player): number[] =>
  [...sandTable(player).buildings].filter(([, building]) => isRipe(player, building)).map(([id]) => id);

const sceneRecord = (id: number, { belongs, holder, isSearched }: Building) => ({
  id,
  belongId: belongs.id,
  belongName: belongs.name,
  ownerId: holder.id,
  ownerName: holder.name,
  hadSearch: Number(isSearched),
});

export const campRecord = ({ id, tid, x, y }: Camp) => ({ id, tid, pos: { x, y } });

/**
 * Sends everything at once; later changes follow as single buildings and camps.
 */
export function pushScene(player: Player, sceneId: number): void {
  const { buildings, camps } = sandTable(player);
  const buildList = [...buildings].map(([id, building]) => sceneRecord(id, building));
  player.send(M_SAND_TABLE_DATA.of({ sceneId, buildList, monList: camps.map(campRecord) }));
}

export function pushBuilding(player: Player, id: number): void {
  const building = buildingOf(player, id);
  if (building) player.send(M_BUILD_UPDATE.of({ buildInfo: sceneRecord(id, building) }));
}

export function pushAwards(player: Player): void {
  const buildId = ripeBuildings(player);
  // Noted together with the sending, or the next update would send the same list again.
  sandTable(player).toldAwards = String(buildId);
  player.send(M_BUILD_AWARD_NOTICE.of({ buildId }));
}

export function pushGuards(player: Player): void {
  // Buildings without guards are left out, so an emptied one shows by its absence.
  const guarded = [...sandTable(player).buildings].filter(([, { guards }]) => guards.length > 0);
  player.send(
    M_DEF_GENERAL_LIST.of({ defGeneral: guarded.map(([buildId, { guards }]) => ({ buildId, generalId: guards })) }),
  );
}

export function pushDetails(player: Player, id: number): void {
  const building = buildingOf(player, id);
  if (!building) return;
  const { holder, heldSince, guards } = building;
  // Guards who can no longer be found in the roster are skipped.
  const ownGuards = guards.flatMap((guard) => generalById(player, guard) ?? []);
  // Another holder shows the guards of the building's row, the same that defend it in battle. The
  // player's own buildings show the generals he has set, and an empty one shows no row guards.
  const templates = holder === NOBODY || holder.id === player.id ? [] : buildingRows[id].build_guard;
  player.send(
    M_BUILD_DETAIL.of({
      buildId: id,
      ownerId: holder.id,
      ownerName: holder.name,
      defMaster: [
        ...ownGuards.map(({ tid, step, awaken, quality }) => {
          // Here `generalId` carries the template's id, unlike the list of guards, which sends the
          // ids of the player's own generals.
          return { generalId: tid, upgrade: step, awake: awaken, upQuality: quality };
        }),
        ...templates.map((generalId) => ({ generalId, upgrade: 3, awake: 2, upQuality: 1 })),
      ],
      ownerTime: holder === NOBODY ? 0 : heldSince,
      resources: yieldOf(id).map(({ tid, num }) => ({ itemId: tid, num, harvestTime: HARVEST_SECONDS })),
      awardState: Number(isRipe(player, building)),
    }),
  );
}

/** Bandits make camp on a free place. */
export function makeCamp(player: Player): Camp | undefined {
  const table = sandTable(player);
  // A beaten camp has left the list, so its place can be drawn again.
  const free = CAMP_PLACES.filter(([x, y]) => !table.camps.some((camp) => camp.x === x && camp.y === y));
  if (free.length === 0) return undefined;
  const [x, y] = free[player.random.between(0, free.length - 1)];
  // Expects the bandit rows to be numbered from 1 without gaps.
  const tid = player.random.between(1, Object.keys(banditRows).length);
  // Counted up before use and never given twice, so an attack noted for a vanished camp cannot hit
  // a new one.
  const camp = { id: ++table.lastCampId, tid, x, y };
  table.camps.push(camp);
  return camp;
}
