/*
 * Turns short lists of places and bandits into the rows of `sand_building` and `sand_bandit`. Ids
 * are list positions plus one, and guards, battle scenes and shown drops are derived from the same
 * position. Inserting an entry in the middle therefore renumbers and changes those after it.
 */
import { SandBuildingType as BuildingType } from '#protocol';
import { roster } from '../generals/roster';

/** The one scene of the sample. */
export const SCENE = 1;

/**
 * Battle scenes run from 1 to this number and then start again.
 */
const FIELD_PICTURES = 4;
const DROPS = [100002, 100003, 110001, 130001, 130004];

/**
 * The names must be keys of `SITES` in sandTableSites.ts, which draws a picture for each.
 */
const MODELS = {
  [BuildingType.SILVER_MINE]: 'silverMine',
  [BuildingType.PASTURE]: 'pasture',
  [BuildingType.STOREHOUSE]: 'storehouse',
  [BuildingType.GOLD_MINE]: 'goldMine',
  [BuildingType.BIG_CITY]: 'bigCity',
  [BuildingType.CITY]: 'city',
};

/** The defenders that the server puts up, and the panel shows, where no player has set any. */
const guardsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, i) => roster[(first * 5 + i) % roster.length].tid);

const PLACES: readonly (readonly [name: string, type: BuildingType, x: number, y: number])[] = [
  ['青石銀礦', BuildingType.SILVER_MINE, 10, 25],
  ['南坡牧場', BuildingType.PASTURE, 14, 28],
  ['渡口糧倉', BuildingType.STOREHOUSE, 18, 24],
  ['赤松金礦', BuildingType.GOLD_MINE, 21, 28],
  ['臨河都城', BuildingType.BIG_CITY, 24, 11],
  ['西嶺小城', BuildingType.CITY, 13, 18],
  ['白沙銀礦', BuildingType.SILVER_MINE, 8, 30],
  ['林下牧場', BuildingType.PASTURE, 19, 32],
  ['東原金礦', BuildingType.GOLD_MINE, 30, 27],
  ['望山小城', BuildingType.CITY, 32, 13],
];

/**
 * Index 3, 赤松金礦, becomes row 4 with one guard, roster entry 15 (wrapped round if the roster is
 * shorter), battle scene 4 and the first five drops. Index 4 starts over with scene 1 and two
 * drops.
 */
export const buildingRows = Object.fromEntries(
  PLACES.map(([name, type, x, y], index) => [
    index + 1,
    {
      scene: SCENE,
      name,
      build_type: type,
      build_see: 0,
      build_guard: guardsFrom(index, 1 + (index % 3)),
      position_x: x,
      position_y: y,
      battle_scene: 1 + (index % FIELD_PICTURES),
      model: MODELS[type],
      rate_show: DROPS.slice(0, 2 + (index % 4)),
    },
  ]),
);

/** From the easiest to the hardest. */
const BANDITS = ['流民', '山賊', '馬賊', '黃巾餘部', '黑山軍'];

/**
 * The first three get `outlaws`, the last two `stronghold`.
 */
export const banditRows = Object.fromEntries(
  BANDITS.map((name, index) => [
    index + 1,
    {
      name,
      mon_type: index + 1,
      model: index < 3 ? 'outlaws' : 'stronghold',
      battle_scene: 1 + (index % FIELD_PICTURES),
    },
  ]),
);

/** Where camps can stand, the first three from the start. */
export const CAMP_PLACES: readonly (readonly [x: number, y: number])[] = [
  [12, 30],
  [17, 21],
  [22, 24],
  [26, 19],
  [7, 27],
  [15, 31],
  [9, 18],
  [27, 21],
];
