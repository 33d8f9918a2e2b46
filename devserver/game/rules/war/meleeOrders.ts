// The four orders of a city's fight. The client shows their refusals first; here they hold.
import {
  C_MELEE_ORDER_DIVIDE,
  C_MELEE_ORDER_RETREAT,
  C_MELEE_ORDER_SOLO,
  C_MELEE_ORDER_STRIKE,
  MeleeCityType,
  MeleeGeneralState,
} from '#protocol';
import { MELEE_HINTS } from '../../../content/war/meleeHints';
import { meleeCityRows } from '../../../content/war/meleeRows';
import { on } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { meleeActivity } from './meleeActivities';
import { pushFight, recordDuel } from './meleeFights';
import { marchHome } from './meleeRoads';
import {
  DIVIDE,
  DUEL_SECONDS,
  type LineFighter,
  type MeleeCity,
  type MeleeGeneral,
  melee,
  meleeDay,
  pushTable,
  stateInLine,
} from './meleeState';

/**
 * In seconds. `strikeTime` and `soloTime` hold the moment the next order is allowed, so a strike
 * at 1000 sets 1030, and at 1030 exactly the next one passes.
 */
const COOLDOWN = 30;
/**
 * In the order of the activity ids, as `strike` reads it at `actId - 1`.
 */
const DURING_ACTIVITY = [MELEE_HINTS.duringStrike, MELEE_HINTS.duringCentre, MELEE_HINTS.duringDonationFight];
const { PRE, WAIT } = MeleeGeneralState;

/**
 * The hint that explains a refusal; undefined means that the order was carried out.
 */
type Refusal = number | undefined;

/** Carries an order out, and shows its effect or says why not. */
function order(player: Player, generalId: number, run: (general: MeleeGeneral, city: MeleeCity) => Refusal): void {
  // Looked up among the player's own generals, so an unknown id ends in `cannotTakeOrder` and
  // `run` is not called.
  const general = melee(player).generals.get(generalId);
  const city = general && melee(player).cities.get(general.cityId);
  const refusal = general && city ? run(general, city) : MELEE_HINTS.cannotTakeOrder;
  if (refusal) player.hint(refusal);
  else pushFight(player);
}

/**
 * Place 0 fights and places 1 to 3 are ready, so an attacker waits from place 4 on. Without five
 * attackers outside a solo, nobody can strike, challenge or divide.
 */
const waits = (city: MeleeCity, fighter: LineFighter) =>
  city.attackers.includes(fighter) && stateInLine(city, fighter) === WAIT;

/** Beats one defender of a city behind the gate. */
function strike(player: Player, targetId: number, general: MeleeGeneral, gate: MeleeCity): Refusal {
  const { cities, country, strikeTime } = melee(player);
  const { actId } = meleeActivity(player);
  if (actId > 0) return DURING_ACTIVITY[actId - 1];
  if (strikeTime > player.clock.now) return MELEE_HINTS.strikeCools;
  const { type, link } = meleeCityRows[gate.id];
  // The neighbours of the gate that another country holds; a linked id without a city on the board
  // drops out.
  const foes = link.flatMap((id) => cities.get(id) ?? []).filter((city) => city.country !== country);
  if (foes.length === 0) return MELEE_HINTS.noTarget;
  if (type !== MeleeCityType.GATE || !waits(gate, general)) return MELEE_HINTS.cannotTakeOrder;
  const target = foes.find(({ id }) => id === targetId);
  // Takes the last man of the line, not the one at its head. This changes the city, so it has to
  // come after the other refusals; an empty line gives undefined and starts no cooldown.
  const victim = target?.defenders.pop();
  if (!target || !victim) return MELEE_HINTS.notATarget;
  melee(player).strikeTime = player.clock.now + COOLDOWN;
  recordDuel(player, target, general, victim, true);
  return undefined;
}

/** The general and one of the waiting defenders leave the lines to fight each other. */
function challenge(player: Player, general: MeleeGeneral, city: MeleeCity): Refusal {
  const { now } = player.clock;
  // Three defenders are all fighting or ready, so such a city has nobody to challenge. In a full
  // gate line of twelve it is the man at place 4.
  const defender = city.defenders.find((it) => stateInLine(city, it) === WAIT);
  if (melee(player).soloTime > now || !defender || !waits(city, general)) return MELEE_HINTS.cannotTakeOrder;
  melee(player).soloTime = now + COOLDOWN;
  // Both stay in their arrays. `stateInLine` skips them when it counts places, so everyone behind
  // them moves up by one.
  city.solo = { attacker: general, defender, end: now + DUEL_SECONDS };
  return undefined;
}

/** A second of the general joins the end of the line. */
function divide(player: Player, general: MeleeGeneral, city: MeleeCity): Refusal {
  // The second is a separate fighter who shares the same `General` object, so that object is
  // compared.
  const isDivided = city.attackers.some((it) => it.isDivide && it.general === general.general);
  if (isDivided || !waits(city, general)) return MELEE_HINTS.cannotTakeOrder;
  const day = meleeDay(player);
  // With one free division, the first of the day skips `pay` and the second costs 50. Paying comes
  // after the other checks, so a refused order costs nothing.
  if (day.divides >= DIVIDE.free && !pay(player, { goldCoin: DIVIDE.cost })) return BAG_HINTS.notEnough;
  day.divides++;
  const { owner, country, left } = general;
  city.attackers.push({ general: general.general, owner, country, left, isDivide: true });
  return undefined;
}

/** He marches home, and his second is gone. */
function retreat(player: Player, general: MeleeGeneral, city: MeleeCity): Refusal {
  // Read before the filter below takes him out of the line. A general who stands in a quiet city
  // of his own also counts as `PRE` and gets through, but he is no attacker.
  const isAttacker = city.attackers.includes(general);
  const state = stateInLine(city, general);
  // `stateInLine` knows nothing of roads or healing, so both are checked here.
  const isBusy = general.way.length > 0 || general.reliveTime > 0;
  if (isBusy || (state !== PRE && state !== WAIT)) return MELEE_HINTS.cannotTakeOrder;
  city.attackers = city.attackers.filter((it) => it.general !== general.general);
  marchHome(player, general);
  // The table shows a city as fighting while it has attackers, so it changes only when the last
  // one leaves.
  if (isAttacker && city.attackers.length === 0) pushTable(player);
  return undefined;
}

export const orderRequests = [
  on(C_MELEE_ORDER_STRIKE, (player, { cityId, generalId }) =>
    order(player, generalId, (general, city) => strike(player, cityId.value, general, city)),
  ),
  on(C_MELEE_ORDER_SOLO, (player, { generalId }) =>
    order(player, generalId, (general, city) => challenge(player, general, city)),
  ),
  on(C_MELEE_ORDER_DIVIDE, (player, { generalId }) =>
    order(player, generalId, (general, city) => divide(player, general, city)),
  ),
  on(C_MELEE_ORDER_RETREAT, (player, { generalId }) => {
    // Each general is judged alone: one refusal shows its hint and the rest still march.
    for (const id of generalId) order(player, id, (general, city) => retreat(player, general, city));
  }),
];
