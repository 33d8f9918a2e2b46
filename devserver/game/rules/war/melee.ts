/*
 * Holds a player's team for the melee and joins the request handlers and timed steps of the
 * neighbouring modules into one set of rules. The state lives in `melee(player)`: the generals,
 * the cities, and whether the map is open. On each update the span and the country are settled
 * first, then wounds heal, then generals walk, and the duels come last. Walking hands those who
 * arrive to `lineUp`, so `fight` already finds them in the city's line.
 */
import { C_ENTER_MELEE_TABLE, C_MELEE_DISPOSE, C_QUIT_MELEE_TABLE, MeleeGeneralState } from '#protocol';
import { MELEE_HINTS } from '../../../content/war/meleeHints';
import { on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { baseTidOf, type General } from '../generals/General';
import { generalById } from '../generals/roster';
import { activityCommand, activityRequests, pushActivity, renewSpan } from './meleeActivities';
import { awardRequests } from './meleeAwards';
import { fight, fightRequests, lineUp } from './meleeFights';
import { orderRequests } from './meleeOrders';
import { marchRequest, walk } from './meleeRoads';
import {
  capitalOf,
  countryOf,
  followCountry,
  type MeleeGeneral,
  melee,
  pushActiveness,
  pushArmy,
  pushTable,
  stateOf,
} from './meleeState';

const TEAM_SIZE = 8;

/**
 * A general joins whole and in the capital: `left` is the share of his strength that remains, from
 * 0 to 1.
 */
function newcomer(player: Player, general: General): MeleeGeneral {
  const { country } = melee(player);
  const place = { cityId: capitalOf(country), way: [], beginTime: 0, reliveTime: 0 };
  return { general, owner: player, country, left: 1, isDivide: false, ...place };
}

/**
 * The hint that forbids dropping those not in `staying`, or undefined if all may go. A wounded
 * general has to stay, since leaving and joining again would make him whole through `newcomer`.
 */
function refusalToLeave(player: Player, staying: readonly number[]): number | undefined {
  const leaving = [...melee(player).generals.values()].filter(({ general }) => !staying.includes(general.id));
  if (leaving.some((it) => stateOf(player, it) !== MeleeGeneralState.IDLE)) return MELEE_HINTS.busy;
  return leaving.some(({ left }) => left < 1) ? MELEE_HINTS.wounded : undefined;
}

/** Sets the whole team; who was in it stays as he is. */
const disposeRequest = on(C_MELEE_DISPOSE, (player, { generalId: ids }) => {
  const state = melee(player);
  if (state.country === 0) return player.hint(MELEE_HINTS.noGuild);
  // Repeated or unknown ids make the team shorter than the list, and the request is then ignored:
  // `[5, 5]` yields one general for two ids.
  const team = [...new Set(ids)].flatMap((id) => generalById(player, id) ?? []);
  if (team.length > TEAM_SIZE || team.length < ids.length) return;
  const isTwin = new Set(team.map(baseTidOf)).size < team.length;
  const refusal = isTwin ? MELEE_HINTS.twin : refusalToLeave(player, ids);
  if (refusal) return player.hint(refusal);
  // Generals who stay keep their very object, because the cities' lines refer to it and
  // `isOwnGeneral` compares by identity.
  state.generals = new Map(team.map((it) => [it.id, state.generals.get(it.id) ?? newcomer(player, it)]));
  pushArmy(player);
});

/** Those whose time in the capital is over are whole again. */
function recover(player: Player): void {
  // A `reliveTime` of 0 means that he is not healing, so it must be excluded before the comparison
  // with the clock.
  const healed = [...melee(player).generals.values()].filter(
    ({ reliveTime }) => reliveTime > 0 && reliveTime <= player.clock.now,
  );
  for (const general of healed) Object.assign(general, { reliveTime: 0, left: 1 });
  if (healed.length > 0 && melee(player).isOnMap) pushArmy(player);
}

/**
 * Ends the pushes that depend on an open map or a watched city. Login uses it too, so a new
 * session begins with both closed.
 */
const leaveMap = (player: Player) => Object.assign(melee(player), { isOnMap: false, watched: 0 });

export const meleeRules: Rules = {
  name: 'melee',
  login(player) {
    leaveMap(player);
    pushActivity(player);
    pushActiveness(player);
    pushArmy(player);
  },
  update(player) {
    renewSpan(player);
    followCountry(player);
    recover(player);
    // `walk` passes the time of arrival along, from which the first duel is counted.
    walk(player, (general, time) => lineUp(player, general, time));
    fight(player);
  },
  midnight(player) {
    pushActiveness(player);
    pushArmy(player);
  },
  requests: [
    on(C_ENTER_MELEE_TABLE, (player) => {
      if (countryOf(player) === 0) return player.hint(MELEE_HINTS.noGuild);
      melee(player).isOnMap = true;
      pushTable(player);
      pushArmy(player);
    }),
    on(C_QUIT_MELEE_TABLE, leaveMap),
    disposeRequest,
    marchRequest,
    ...fightRequests,
    ...orderRequests,
    ...awardRequests,
    ...activityRequests,
  ],
  gm: [activityCommand],
};
