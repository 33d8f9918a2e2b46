// The ways of the player's generals between the cities.
import { C_MELEE_MOVE, MELEE_ACT_ID, MeleeGeneralState } from '#protocol';
import { MELEE_HINTS } from '../../../content/war/meleeHints';
import { meleeCityRows, meleeRoadRows } from '../../../content/war/meleeRows';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { isRunning, meleeActivity } from './meleeActivities';
import { capitalOf, isCapital, type MeleeGeneral, melee, pushArmy, stateOf } from './meleeState';

/** From one point of a road to the next. */
const STEP_SECONDS = 3;

/**
 * Roads run both ways. A road of five points has four steps and takes 12 seconds. Without a road
 * the time is infinite, which `wayTo` never accepts as an improvement.
 */
function secondsBetween(from: number, to: number): number {
  const road = Object.values(meleeRoadRows).find(
    ({ id1, id2 }) => (id1 === from && id2 === to) || (id1 === to && id2 === from),
  );
  return road ? (Object.keys(road.point).length - 1) * STEP_SECONDS : Number.POSITIVE_INFINITY;
}

/** The cities of the quickest way, without the first; none when nothing leads there. */
export function wayTo(from: number, to: number, isOpen: (cityId: number) => boolean): number[] {
  // The fewest seconds found so far to each city.
  const best = new Map([[from, 0]]);
  const found = [{ city: from, seconds: 0, way: [] as number[] }];
  // The loop also visits what it appends to `found`. A city is queued again only when a strictly
  // quicker way to it turns up, so circles die out and the search ends.
  for (const { city, seconds, way } of found) {
    for (const next of meleeCityRows[city].link) {
      const sum = seconds + secondsBetween(city, next);
      if (!isOpen(next) || sum >= (best.get(next) ?? Number.POSITIVE_INFINITY)) continue;
      best.set(next, sum);
      found.push({ city: next, seconds: sum, way: [...way, next] });
    }
  }
  // Later entries for a city are quicker: if 12 seconds were found first and 9 afterwards, the
  // last one holds the 9. When `from` equals `to`, the way is empty.
  return found.findLast(({ city }) => city === to)?.way ?? [];
}

const isOwn = (player: Player, cityId: number) => melee(player).cities.get(cityId)?.country === melee(player).country;

/**
 * An empty way leaves him standing, with `beginTime` 0.
 */
function setOut(player: Player, general: MeleeGeneral, way: number[]): void {
  general.way = way;
  general.beginTime = way.length > 0 ? player.clock.now : 0;
}

/** Over the own cities only, so that he meets nobody. */
export function marchHome(player: Player, general: MeleeGeneral): void {
  // `wayTo` does not ask whether the starting city is open, so he can leave a foreign city he was
  // attacking.
  const home = capitalOf(melee(player).country);
  setOut(
    player,
    general,
    wayTo(general.cityId, home, (id) => isOwn(player, id)),
  );
}

/** Brings everybody on as far as the time allows. At a foreign city he stops, and `lineUp` takes him. */
export function walk(player: Player, lineUp: (general: MeleeGeneral, time: number) => void): void {
  let hasArrived = false;
  for (const general of melee(player).generals.values()) {
    // One call can cover several roads. With a start at 100, roads of 12 and 9 seconds and the
    // clock at 125, he arrives at 112 and then at 121.
    while (general.way.length > 0) {
      const [next, ...rest] = general.way;
      const arrival = general.beginTime + secondsBetween(general.cityId, next);
      if (arrival > player.clock.now) break;
      hasArrived = true;
      const isFoe = !isOwn(player, next);
      const way = isFoe ? [] : rest;
      // The next road starts at the arrival, not at the present time, so late calls lose him
      // nothing. The new city must be set before `lineUp` sees him and before the next road is
      // measured.
      Object.assign(general, { cityId: next, way, beginTime: way.length > 0 ? arrival : 0 });
      if (isFoe) lineUp(general, arrival);
    }
  }
  if (hasArrived && melee(player).isOnMap) pushArmy(player);
}

/**
 * One unfit general refuses the march for the whole group.
 */
function refusalOf(player: Player, cityId: number, generals: readonly MeleeGeneral[]): number | undefined {
  if (!isRunning(player)) return MELEE_HINTS.notRunning;
  if (meleeActivity(player).actId === MELEE_ACT_ID.donate) return MELEE_HINTS.duringDonation;
  // Any standing general counts here, chosen or not, so a foreign city can be reached from another
  // foreign city where one of them stands.
  const standing = [...melee(player).generals.values()]
    .filter(({ way }) => way.length === 0)
    .map((general) => general.cityId);
  const isJoined =
    isOwn(player, cityId) || meleeCityRows[cityId].link.some((id) => isOwn(player, id) || standing.includes(id));
  // A foreign capital is refused even when it is linked.
  if (!isJoined || (isCapital(cityId) && !isOwn(player, cityId))) return MELEE_HINTS.notLinked;
  if (generals.some((general) => stateOf(player, general) !== MeleeGeneralState.IDLE)) return MELEE_HINTS.notIdle;
  if (generals.some((general) => general.cityId === cityId)) return MELEE_HINTS.isThere;
  return undefined;
}

export const marchRequest = on(C_MELEE_MOVE, (player, { cityId: { value: cityId }, generalId }) => {
  const { generals, cities } = melee(player);
  // Repeated ids count once and unknown ones are dropped; if nobody is left, the request ends
  // without a hint.
  const chosen = [...new Set(generalId)].flatMap((id) => generals.get(id) ?? []);
  if (!cities.has(cityId) || chosen.length === 0) return;
  const refusal = refusalOf(player, cityId, chosen);
  if (refusal) return player.hint(refusal);
  for (const general of chosen) {
    // Each finds his own way from where he stands. It may cross foreign cities, but `walk` stops
    // him at the first of them.
    setOut(
      player,
      general,
      wayTo(general.cityId, cityId, (id) => isOwn(player, id) || !isCapital(id)),
    );
  }
  pushArmy(player);
});
