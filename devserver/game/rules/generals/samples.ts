import { AttConst } from '#protocol';
import type { General } from './General';

/** A template and how far the general has come. */
export type Start = [tid: number, state?: Partial<General>];

const slots = (...entries: [id: number, level: number, refine?: number][]) =>
  entries.map(([id, level, refine = 0]) => ({ id, level, refine }));

/** From one who is at the top of most things down to raw recruits; 1008 and 1015 are missing from their fetters. */
export const VETERANS: Start[] = [
  [
    1001,
    {
      level: 90,
      step: 12,
      awaken: 5,
      quality: 2,
      breakThrough: 6,
      adviser: 10,
      rank: 14,
      pills: 120,
      troops: slots([6, 90], [2, 60], [3, 35], [4, 12]),
      formations: slots([3, 90, 10], [1, 55, 3], [5, 20], [6, 8]),
      fetters: { 1: 5, 8: 2 },
      skills: { 2701: 6, 2702: 4 },
    },
  ],
  [
    1010,
    {
      level: 78,
      exp: 52_000,
      step: 6,
      awaken: 3,
      breakThrough: 2,
      adviser: 3,
      rank: 3,
      merit: 2000,
      pills: 24,
      troops: slots([3, 42], [5, 10]),
      formations: slots([2, 36, 2], [4, 9]),
      fetters: { 4: 1 },
      skills: { 2701: 1 },
    },
  ],
  [1004, { level: 72, exp: 30_000, step: 5, awaken: 2, adviser: 2, rank: 7, merit: 1500 }],
  [1002, { level: 70, exp: 8000, step: 4, awaken: 1, adviser: 5, rank: 2, merit: 300, fetters: { 1: 0 } }],
  [1006, { level: 60, step: 3, rank: 1 }],
  [1007, { level: 55, exp: 21_000, step: 2, awaken: 1, merit: 150 }],
  [1056, { level: 42, exp: 9000, step: 1 }],
  [1016, { level: 40, step: 2, awaken: 1, rank: 1 }],
  [1064, { level: 35, step: 1 }],
  [1003, { level: 28 }],
  [1017, { level: 20 }],
  [1005, { level: 15 }],
  [1009, { level: 8 }],
  // At the top of awakening, break-through and one training.
  [1170, { level: 12, awaken: 6, breakThrough: 12, training: { [AttConst.ATTR_FORCE]: 500 } }],
  [1046],
];

/** Material for awakening and quality-up. */
export const SPARE_COPIES: Start[] = [[1010], [1006], [1006], [1004], [1016], [1016]];

export const FIRST_GENERAL = 1001;

/** The one whom no screen of the tutorial brings: the server gives him. */
export const SWORN_IN = { step: 15, tid: 1016 };

/** The tutorial's draw. A better general would change the picks that it points at. */
export const FIRST_DRAWN = { step: 6, tid: 1003 };

/** Who has joined once a step of the tutorial is done. */
const JOINED_AT = [{ step: 4, tid: 1064 }, FIRST_DRAWN, SWORN_IN, { step: 18, tid: 1010 }];

export const beginners = (steps: ReadonlySet<number>): Start[] => [
  [FIRST_GENERAL],
  ...JOINED_AT.filter(({ step }) => steps.has(step)).map(({ tid }): Start => [tid]),
];
