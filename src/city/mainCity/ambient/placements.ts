// Where the life of the main city stands and walks, in the pixels of its picture. Later rows lie over earlier ones.
import type { Point } from '#engine';
import { MainCityEffectConst as Id } from './MainCityEffectConst';

export const FIXED_EFFECTS: readonly [effectId: number, x: number, y: number, scale?: number][] = [
  [Id.WATERFALL_BIG, 2080, 590],
  [Id.WATERFALL_MIDDLE, 2205, 606, 0.7],
  [Id.WATERFALL_SMALL, 1975, 596],
  [Id.WATER_RIPPLE, 2090, 650],
  [Id.WATER_RIPPLE, 620, 1090, 0.7],
  [Id.WATER_RIPPLE, 1190, 1370, 0.7],
  [Id.FISH, 1270, 1165],
  [Id.FISH, 2170, 680],
  [Id.DUP_LIGHT, 590, 500],
  [Id.RANK_LANTERN, 1205, 492],
  [Id.FOOD_LANTERN, 632, 722],
  [Id.PUB_LANTERN, 664, 812],
  [Id.MARKET_LANTERN, 1164, 900],
  [Id.LEAGUE_LIGHT, 1580, 838],
  [Id.LEAGUE_CLOTH, 1548, 800],
  [Id.LEAGUE_CLOTH, 1782, 822],
  [Id.ARENA_FIGHT, 1494, 664],
  [Id.ATTACK_TREE, 1668, 636],
  [Id.BOWMEN, 1752, 650],
  [Id.MAINCITY_DEFEND, 818, 672],
  [Id.MAINCITY_DEFEND, 893, 710],
  [Id.MAINCITY_DEFEND, 330, 1000],
  [Id.WALL_DEFEND, 250, 738],
  [Id.WALL_DEFEND, 730, 978],
  [Id.WALL_DEFEND, 1130, 1178],
  [Id.WALL_DEFEND, 1500, 1363],
  [Id.FLAG, 150, 690],
  [Id.FLAG, 785, 1008],
  [Id.FLAG, 930, 1080],
  [Id.FLAG, 1330, 1280],
  [Id.CHAT_1, 915, 880],
  [Id.CHAT_2, 1225, 690],
  [Id.MAINCITY_LADY, 1175, 1095],
  [Id.BUTTERFLY, 1400, 1130],
  [Id.FALLING_FLOWERS, 1420, 1160],
  [Id.FALLING_LEAVES, 320, 1240],
];

/** A figure that goes to and fro. Its end lies to the right of its start and below it. */
export interface Walk {
  /** The effect on the way there, and the one that is mirrored on the way back. */
  ids: readonly [forward: number, back: number];
  start: Point;
  end: Point;
  /** The frames that one way takes. */
  steps: number;
}

export const WALKS: readonly Walk[] = [
  { ids: [Id.MOVE_SWORDS_1, Id.MOVE_SWORDS_1], start: { x: 720, y: 632 }, end: { x: 1090, y: 817 }, steps: 480 },
  { ids: [Id.MOVE_SWORDS_2, Id.MOVE_SWORDS_2], start: { x: 1180, y: 872 }, end: { x: 1480, y: 1022 }, steps: 420 },
  { ids: [Id.HORSE_1, Id.HORSE_1], start: { x: 60, y: 908 }, end: { x: 1280, y: 1518 }, steps: 520 },
  { ids: [Id.HORSE_2, Id.HORSE_2], start: { x: 1240, y: 892 }, end: { x: 2300, y: 1422 }, steps: 460 },
];

/** The gatehouse across the high street; it lies over the walkers, and `HORSE_2` is not seen while it is `inside`. */
export const GATEHOUSE = {
  source: 'mainCity_json.build_10_png',
  x: 1510,
  y: 855,
  inside: { left: 1538, right: 1749, top: 1030, bottom: 1158 },
} as const;
