import { amounts } from '../../awards';

/** A milestone of the campaign; only the server knows them. */
export interface ConquestTarget {
  id: number;
  cityId: number;
  items: { tid: number; num: number }[];
  generals: number[];
}

const target = (id: number, cityId: number, items: Record<number, number>, ...generals: number[]): ConquestTarget => ({
  id,
  cityId,
  items: amounts(items),
  generals,
});

/** What the guide of a new general uses up: wine, and the items of two step-ups. */
const WELCOME = { 110001: 3, 130004: 6 };
/** For the guide of the second step-up, two cities later, and for that of the first mount. */
const STEP_UP = { 130004: 4 };
const FODDER = { 110011: 5 };

export const conquestTargets = [
  target(1, 104, { 100001: 100, 100002: 20_000, 110001: 10 }),
  target(2, 108, { 100002: 30_000, ...WELCOME, ...FODDER }, 1010),
  target(3, 205, { 100001: 200, 154001: 1, ...STEP_UP }),
  target(4, 210, WELCOME, 1056),
  target(5, 315, { 100001: 500, 100002: 100_000 }),
  target(6, 408, { 100001: 1000 }, 1039),
];
