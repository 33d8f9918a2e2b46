import { MeleeManager } from '../MeleeManager';

/** The cities of the tutorial's marches. */
export interface GuideRoute {
  capital: number;
  /** The own gate, at the end of a road from the capital. */
  gate: number;
  /** The enemy's, at the end of a road from there. */
  enemyGate: number;
}

/** By country; the others have no tutorial. */
const ROUTES: Readonly<Record<number, GuideRoute | undefined>> = {
  1: { capital: 23, gate: 32, enemyGate: 21 },
  2: { capital: 1, gate: 11, enemyGate: 27 },
  3: { capital: 12, gate: 21, enemyGate: 32 },
};

/** Nothing where the tables lack one of its cities or roads. */
export function guideRoute(country: number): GuideRoute | undefined {
  const melee = MeleeManager.getInstance();
  const route = ROUTES[country];
  if (!route) return undefined;
  const { capital, gate, enemyGate } = route;
  const hasCities = [capital, gate, enemyGate].every((cityId) => melee.getCityVo(cityId));
  return hasCities && melee.getRoadList(capital, gate) && melee.getRoadList(gate, enemyGate) ? route : undefined;
}
