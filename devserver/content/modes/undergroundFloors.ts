// The floors of the underground dungeon, as their pictures and the rules both need them.
import { DnfTileType } from '#protocol';
import { MATERIAL } from '../generals/rows';
import { TILE_SKILLS } from './undergroundSkills';

export interface Gift {
  tid: number;
  num: number;
}

export interface FloorTile {
  /** Row x 20 + column. */
  pos: number;
  /** A `DnfTileType`. */
  type: number;
  /** What a box, an item or a beaten army gives. */
  award: Gift[];
  /** Of a buff tile. */
  skillId: number;
  /** The defenders' templates. */
  robots: number[];
}

export interface SampleFloor {
  /** Of its defenders. */
  level: number;
  tiles: FloorTile[];
}

export const COLUMNS = 20;

const STONE = 100034;
const ITEMS = [MATERIAL.pill, MATERIAL.step, MATERIAL.quality, MATERIAL.breakThrough];
const GUARDS = [1005, 1013, 1016, 1017, 1011, 1008, 1012, 1014];

const TYPES: Record<string, number> = {
  '=': DnfTileType.EMPTY,
  S: DnfTileType.START,
  D: DnfTileType.DOOR,
  M: DnfTileType.SHOP,
  B: DnfTileType.BOX,
  P: DnfTileType.PROPS,
  1: DnfTileType.BUFF,
  2: DnfTileType.BUFF,
  3: DnfTileType.BUFF,
  A: DnfTileType.ARMY,
  O: DnfTileType.BOSS,
};

function tileOf(pos: number, sign: string, floor: number): FloorTile {
  const type = TYPES[sign];
  const item = { tid: ITEMS[pos % ITEMS.length], num: floor };
  const money = [
    { tid: STONE, num: 5 * floor },
    { tid: MATERIAL.silver, num: 2000 * floor },
  ];
  const awards = new Map<number, Gift[]>([
    [DnfTileType.BOX, [...money, item]],
    [DnfTileType.PROPS, [item]],
    [DnfTileType.ARMY, money],
    [DnfTileType.BOSS, [...money, { tid: MATERIAL.gold, num: 5 * floor }]],
  ]);
  const isBoss = type === DnfTileType.BOSS;
  const guards = isBoss ? 2 : Number(type === DnfTileType.ARMY);
  return {
    pos,
    type,
    award: awards.get(type) ?? [],
    skillId: type === DnfTileType.BUFF ? TILE_SKILLS[Number(sign) - 1].id : 0,
    robots: Array.from({ length: guards }, (_, index) => GUARDS[(pos + index) % GUARDS.length]),
  };
}

/** A start, a door and a shop stop every walk, so they lie at dead ends. A number is a buff tile with that skill. */
const PLANS: { level: number; row: number; column: number; plan: string[] }[] = [
  {
    level: 20,
    row: 7,
    column: 5,
    plan: [
      '....D.....', //
      'B===A==P..',
      '=...=...=.',
      '=...1...=M',
      'P=======B.',
      '....S.....',
    ],
  },
  {
    level: 40,
    row: 6,
    column: 4,
    plan: [
      '.....D......',
      '.P===O==B...',
      '.=...=..=...',
      '.A=1====A=P.',
      '.=...=..=...',
      'M=B==P==2=A.',
      '.....=......',
      '.....S......',
    ],
  },
  {
    level: 60,
    row: 5,
    column: 3,
    plan: [
      '......D.......',
      '.B=3==O==A=B..',
      '.=....=....=..',
      '.A==P=B=1==A..',
      '.=....=....=..',
      '.P=B==A==P=2=M',
      '......=.......',
      '......S.......',
    ],
  },
];

/** From the first down. */
export const FLOORS: SampleFloor[] = PLANS.map(({ level, row, column, plan }, index) => ({
  level,
  tiles: plan.flatMap((line, down) =>
    [...line].flatMap((sign, right) =>
      sign in TYPES ? [tileOf((row + down) * COLUMNS + column + right, sign, index + 1)] : [],
    ),
  ),
}));
