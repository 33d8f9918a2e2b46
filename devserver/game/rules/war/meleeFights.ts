// The duels in the cities' lines, and the reports that they leave.
import type { PlainFields } from '#core/codec/index';
import {
  BattleSide,
  C_ENTER_MELEE_CITY,
  C_MELEE_REPORT_INFO,
  C_MELEE_VIEW_REPORT,
  C_QUIT_MELEE_CITY,
  M_MELEE_CITY_INFO,
  M_MELEE_FIGHT_RESULT,
  M_MELEE_REPORT_INFO,
  type MeleeFightSocketVo,
  MeleeGeneralState,
  PrepFightBattleConst,
  ReportResult,
} from '#protocol';
import { generalRows } from '../../../content/generals/templates';
import { on, slice } from '../../feature';
import { type Amount, awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { enemyFighter } from '../battle/Fighter';
import { roundStartOf } from '../battle/lineUp';
import { profile } from '../player';
import { scoreInActivity } from './meleeActivities';
import {
  capitalOf,
  DUEL_SECONDS,
  type LineFighter,
  type MeleeCity,
  type MeleeGeneral,
  melee,
  meleeDay,
  pushActiveness,
  pushArmy,
  pushTable,
  stateInLine,
  stateOf,
} from './meleeState';

/**
 * One duel from the player's side: `isWon` speaks of `own`. The fighters are references, not
 * copies, so a list pushed later reads them as they are then.
 */
interface Report {
  id: number;
  time: number;
  cityId: number;
  own: LineFighter;
  enemy: LineFighter;
  isWon: boolean;
  award: readonly Amount[];
}

/**
 * Limits both a city's log and the player's reports.
 */
const KEPT = 20;
const HEAL_SECONDS = 60;
/**
 * Earned by every recorded duel, won or lost.
 */
const ACTIVENESS = 10;
/** Money only, so that a full bag loses nothing. */
const SPOILS = [{ tid: 100002, num: 2000 }];
/** How a defender compares to the player's general. */
const DEFENDER_MIGHT = 0.2;
/** In per cent of what he had. */
const WOUNDS = { least: 5, most: 25 };
const FROM_ATTACKER = 1;
/** So that a replay ends as the duel did. */
const REPLAY_MIGHT = { winner: 40, loser: 0.5 };
/**
 * The largest signed 32-bit number, 2147483647.
 */
const MAX_SEED = 2 ** 31 - 1;

/**
 * Entries stand newest first. `last` goes on counting when old entries drop out, so an id is not
 * used twice.
 */
const reports = slice(() => ({ last: 0, entries: [] as Report[] }));

/**
 * Compares the object and not just the id, so another fighter who carries the same general does
 * not pass for the player's own.
 */
const isOwnGeneral = (player: Player, fighter: LineFighter): fighter is MeleeGeneral =>
  melee(player).generals.get(fighter.general.id) === fighter;

/**
 * Does nothing unless a city is watched; a `watched` of 0 finds none.
 */
export function pushCity(player: Player): void {
  const city = melee(player).cities.get(melee(player).watched);
  if (!city) return;
  const recordOf = (fighter: LineFighter): PlainFields<MeleeFightSocketVo> => ({
    generalId: fighter.general.id,
    generalTid: fighter.general.tid,
    playerId: fighter.owner.id,
    playerName: fighter.owner.name,
    country: fighter.country,
    state: stateInLine(city, fighter),
    level: fighter.general.level,
    upgrade: fighter.general.step,
    awake: fighter.general.awaken,
    isDivide: Number(fighter.isDivide),
    playerTitle: fighter.owner.id === player.id ? profile(player).title : 0,
  });
  // Idle generals of the player in a city of his country are shown behind its defenders. They are
  // not part of `city.defenders`, so `fightOn` does not pick them for a duel.
  const guards = [...melee(player).generals.values()].filter(
    (general) =>
      city.country === general.country &&
      general.cityId === city.id &&
      stateOf(player, general) === MeleeGeneralState.IDLE,
  );
  const fightLog = city.log.map(({ time, winner, loser }) => ({
    time,
    winPlayerName: winner.owner.name,
    losePlayerName: loser.owner.name,
    winGeneralName: generalRows[winner.general.tid].name,
    loseGeneralName: generalRows[loser.general.tid].name,
  }));
  player.send(
    M_MELEE_CITY_INFO.of({
      cityId: city.id,
      attGeneral: city.attackers.map(recordOf),
      defGeneral: [...city.defenders, ...guards].map(recordOf),
      fightLog,
    }),
  );
}

/** The fight panel and the army, to a player who sees them. */
export function pushFight(player: Player): void {
  pushCity(player);
  if (melee(player).isOnMap) pushArmy(player);
}

/** A general has come to a foreign city: its fight begins, unless it runs. */
export function lineUp(player: Player, general: MeleeGeneral, time: number): void {
  const city = melee(player).cities.get(general.cityId);
  if (!city) return;
  city.attackers.push(general);
  // The first to arrive starts the city's clock, counted from his arrival and not from the update
  // that notices it. Those who come later join the line without delaying the next duel. The table
  // is pushed here because the city changes from calm to fighting.
  if (city.attackers.length === 1) {
    city.nextDuel = time + DUEL_SECONDS;
    if (melee(player).isOnMap) pushTable(player);
  }
  if (melee(player).watched === city.id) pushCity(player);
}

/** Writes a duel down everywhere: in the city, in the reports, and in what the player has achieved. */
export function recordDuel(player: Player, city: MeleeCity, own: LineFighter, enemy: LineFighter, isWon: boolean) {
  const time = player.clock.now;
  const [winner, loser] = isWon ? [own, enemy] : [enemy, own];
  city.log = [{ time, winner, loser }, ...city.log].slice(0, KEPT);
  const award = isWon ? SPOILS : [];
  give(player, award);
  const log = reports(player);
  const report = { id: ++log.last, time, cityId: city.id, own, enemy, isWon, award };
  log.entries = [report, ...log.entries].slice(0, KEPT);
  const day = meleeDay(player);
  day.activeness += ACTIVENESS;
  if (isWon) {
    day.kills++;
    scoreInActivity(player, city.id);
  }
  pushActiveness(player);
}

function takeCity(player: Player, city: MeleeCity): void {
  // With the attackers' line emptied the city is at peace again, and an unfinished solo is dropped
  // with it. The generals themselves are not moved: their `cityId` still names this city.
  Object.assign(city, { country: melee(player).country, attackers: [], solo: undefined });
  meleeDay(player).taken++;
  pushActiveness(player);
}

function duel(player: Player, city: MeleeCity, attacker: LineFighter, defender: LineFighter): void {
  // The attacker wins with a chance of his strength over the sum of both, the defender's counted
  // at a fifth. Two whole fighters give 1 / 1.2, about 83 per cent; an attacker at half strength
  // has 0.5 / 0.7, about 71.
  const isWon = player.random.next() * (attacker.left + DEFENDER_MIGHT * defender.left) < attacker.left;
  const [winner, loser] = isWon ? [attacker, defender] : [defender, attacker];
  // The wound is a share of what he still had, so it never brings a winner to 0: 0.8 with a wound
  // of 10 per cent becomes 0.72.
  winner.left *= 1 - player.random.between(WOUNDS.least, WOUNDS.most) / 100;
  const isOther = (it: LineFighter) => it !== loser;
  city.attackers = city.attackers.filter(isOther);
  city.defenders = city.defenders.filter(isOther);
  // The player's own general goes back to the capital to heal. Any other loser is simply gone from
  // his line.
  if (isOwnGeneral(player, loser)) {
    const reliveTime = player.clock.now + HEAL_SECONDS;
    Object.assign(loser, { cityId: capitalOf(loser.country), left: 0, reliveTime });
  }
  if (melee(player).watched === city.id) {
    const result = isWon ? BattleSide.ATTACK : BattleSide.DEFENSE;
    player.send(M_MELEE_FIGHT_RESULT.of({ cityId: city.id, result }));
  }
  recordDuel(player, city, attacker, defender, isWon);
}

/** The duels that are due in a city; false when there were none. */
function fightOn(player: Player, city: MeleeCity): boolean {
  if (city.attackers.length === 0) return false;
  const { now } = player.clock;
  let hasFought = false;
  // A finished solo is settled before the ordinary duels and cleared first, so that its survivor
  // can be chosen again below. If its defender has left the line meanwhile, there is no duel.
  if (city.solo && city.solo.end <= now) {
    const { attacker, defender } = city.solo;
    city.solo = undefined;
    hasFought = true;
    if (city.defenders.includes(defender)) duel(player, city, attacker, defender);
  }
  // Catches up on all duels due since the last update. With `nextDuel` at 100, a duel every 5
  // seconds and the clock at 112, rounds run for 100, 105 and 110.
  while (city.attackers.length > 0 && city.nextDuel <= now) {
    hasFought = true;
    city.nextDuel += DUEL_SECONDS;
    // The pair in a solo is passed over on both sides. If that leaves nobody to pair, the round
    // goes by without a duel.
    const attacker = city.attackers.find((it) => it !== city.solo?.attacker);
    const defender = city.defenders.find((it) => it !== city.solo?.defender);
    if (attacker && defender) duel(player, city, attacker, defender);
    // Taking the city empties the attackers' line, which also ends the loop.
    if (city.defenders.length === 0 && city.attackers.length > 0) takeCity(player, city);
  }
  // The line was not empty at the start, so the fight has ended in this call, by victory or
  // defeat, and the map must show it.
  if (city.attackers.length === 0 && melee(player).isOnMap) pushTable(player);
  return hasFought;
}

export function fight(player: Player): void {
  // `filter` runs the duels as it goes through the cities, and one push afterwards covers them
  // all.
  const fought = [...melee(player).cities.values()].filter((city) => fightOn(player, city));
  if (fought.length > 0) pushFight(player);
}

function pushReports(player: Player): void {
  const reportInfo = reports(player).entries.map(({ id, time, cityId, own, enemy, isWon, award }) => ({
    id,
    time,
    cityId,
    state: isWon ? ReportResult.WON : ReportResult.LOST,
    generalName: generalRows[own.general.tid].name,
    enemyPlayerName: enemy.owner.name,
    enemyGeneralName: generalRows[enemy.general.tid].name,
    awardList: awardList(award),
  }));
  player.send(M_MELEE_REPORT_INFO.of({ reportInfo }));
}

/**
 * Builds the fight anew from the two generals; an id that is no longer kept gets no answer. The
 * seed is random on each viewing, so the outcome rests on the gap in might, 40 against 0.5, given
 * according to who won.
 */
function replay(player: Player, reportId: number): void {
  const report = reports(player).entries.find(({ id }) => id === reportId);
  if (!report) return;
  const { own, enemy, isWon, cityId } = report;
  const fighter = ({ general }: LineFighter, hasWon: boolean) =>
    enemyFighter(general.tid, { ...general, might: hasWon ? REPLAY_MIGHT.winner : REPLAY_MIGHT.loser });
  player.send(
    roundStartOf(fighter(own, isWon), fighter(enemy, !isWon), {
      cityType: PrepFightBattleConst.BATTLE_TYPE_MELEE,
      cityId,
      randomSeed: player.random.between(0, MAX_SEED),
      isReview: FROM_ATTACKER,
    }),
  );
}

export const fightRequests = [
  on(C_ENTER_MELEE_CITY, (player, { cityId }) => {
    // A city can be watched only with the map open; `leaveMap` clears both together.
    if (!melee(player).isOnMap) return;
    melee(player).watched = cityId.value;
    pushCity(player);
  }),
  on(C_QUIT_MELEE_CITY, (player) => {
    melee(player).watched = 0;
  }),
  on(C_MELEE_REPORT_INFO, pushReports),
  on(C_MELEE_VIEW_REPORT, (player, { reportId }) => replay(player, reportId)),
];
