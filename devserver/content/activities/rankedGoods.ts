import type { Amount } from '../../game/inventory';
import { awards, GOLD, SILVER } from '../awards';
import { RETREAT } from '../modes/outingsRows';

/** The ranked activities of one mode. */
export interface RankedFamily {
  /** Their tables begin with it, and end with the suffix of the copy. */
  name: string;
  copies: number;
  /** What one go brings: points, or seconds. */
  go: number;
  /** Its tiers' targets are multiples of that: a tenth of an hour is the least that the pages write. */
  step?: number;
  /** The goes that the tiers take. The sample has made `start` by now: the first is claimed, the second reached. */
  tiers?: readonly number[];
  start: number;
  /** How many awards a tier's row has room for. */
  room: number;
}

const TIERS = [2, 5, 6, 200];

export const RANKED_FAMILIES = {
  travel: { name: 'travel_act', copies: 6, go: 3600, tiers: TIERS, start: 5, room: 4 },
  dupGeneral: { name: 'dup_general_act', copies: 7, go: 1, start: 5, room: 4 },
  dice: { name: 'dice_act', copies: 4, go: 1, tiers: TIERS, start: 5, room: 4 },
  hall: { name: 'hall_act', copies: 2, go: 1, tiers: TIERS, start: 5, room: 4 },
  dnf: { name: 'dnf_act', copies: 1, go: 100, tiers: TIERS, start: 5, room: 2 },
  ashram: { name: 'ashram_act', copies: 3, go: RETREAT.max_time, step: 360, tiers: TIERS, start: 5, room: 4 },
  expedition: { name: 'expedition_act', copies: 1, go: 10, start: 5, room: 4 },
} satisfies Record<string, RankedFamily>;

/** The fights that may be bought besides: of the general dungeon in all, of each material dungeon by each copy. */
export const GENERAL_MORE_FIGHTS = 10;
export const HALL_MORE_FIGHTS = [3, 2];

export type RankedFamilyName = keyof typeof RANKED_FAMILIES;

export interface RankedTier {
  id: number;
  target: number;
  award: Amount[];
}

/** The tiers of a copy, from 1. The silver tells the copies apart. */
export function rankedTiers({ go, step = 1, tiers = [], room }: RankedFamily, copy: number): RankedTier[] {
  return tiers.map((goes, index) => {
    const size = index + 1;
    const award = awards([SILVER, 20_000 * size + 1000 * copy], [110002, 3 * size], [133007, size], [130004, 5 * size]);
    return { id: size, target: step * Math.floor((goes * go) / step), award: award.slice(0, room) };
  });
}

export interface RankedGift {
  id: number;
  name: string;
  /** The player's lowest level. */
  lv: number;
  /** In whole units of money. */
  price: number;
  award: Amount[];
}

/** Every copy sells these. The last is above the level of the sample. */
export const RANKED_GIFTS: readonly RankedGift[] = [
  { id: 1, name: '出征小禮', lv: 1, price: 6, award: awards([GOLD, 120], [110002, 10], [SILVER, 50_000]) },
  { id: 2, name: '出征厚禮', lv: 20, price: 68, award: awards([GOLD, 1360], [133007, 5], [130004, 20]) },
  { id: 3, name: '出征重禮', lv: 60, price: 328, award: awards([GOLD, 6560], [133013, 2], [136014, 5], [131002, 2]) },
  { id: 4, name: '出征至尊禮', lv: 120, price: 648, award: awards([GOLD, 12_960], [133013, 4], [200102, 1]) },
];
