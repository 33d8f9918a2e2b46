/*
 * Drives the royal battle through time, for one player at a time. On each update the steps that
 * are due run at every city, and when the phase is over nextPhase closes a round if one was
 * running and opens the next phase. Phases 0 and 2 are pauses, 1 and 3 are rounds, and -1 is rest.
 * Blows mark generals as dead in the shared state, and endRound settles owners before it sets up
 * new armies.
 */
import {
  BattleSide,
  M_WAR_PALACE_ARMY_RESULT,
  M_WAR_PALACE_FIGHT_RESULT,
  M_WAR_PALACE_OB_AWARD,
  WarGeneralState,
} from '#protocol';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { guildById } from '../../people';
import { resultRecord } from './laneRecords';
import { armiesOf, isTaken, STEP_SECONDS, stepBattle } from './lanes';
import { tellLanes } from './royalArmies';
import { isRound, pushBase, pushCities, pushGenerals, type RoyalCity, resetCities, royalBattle } from './royalState';

const PAUSE_SECONDS = 15;
const ROUND_SECONDS = 90;
const LAST_PHASE = 3;
/**
 * The final round reports the result of this city, whichever one the player is watching.
 */
const PALACE = 1;
const SEAT_AWARD = [{ tid: 100002, num: 5000 }];

/** From a pause to its round, and from a round to the next pause; after the second the battle waits. */
export function nextPhase(player: Player): void {
  const battle = royalBattle(player);
  // This has to come before the phase changes, because both isRound and the test for the final
  // round read the old phase.
  if (isRound(player)) endRound(player);
  if (battle.phase >= LAST_PHASE) battle.phase = -1;
  else battle.phase++;
  const seconds = battle.phase < 0 ? 3600 : isRound(player) ? ROUND_SECONDS : PAUSE_SECONDS;
  // The new phase counts from the present clock, not from the end of the old one, so a late update
  // makes the whole battle later. Setting nextStep to now makes the first step of a round due at
  // once.
  Object.assign(battle, { phaseEnd: player.clock.now + seconds, nextStep: player.clock.now });
  pushBase(player);
}

function endRound(player: Player): void {
  const battle = royalBattle(player);
  const isFinal = battle.phase === LAST_PHASE;
  // In the first round the watched city is shown, or the first one if none is watched.
  const shown = battle.cities.get(isFinal ? PALACE : battle.watched) ?? [...battle.cities.values()][0];
  // Losses and outcome are read now, since resetCities below gives every city a new battle.
  const { fallen } = shown.battle;
  const isWon = isTaken(shown.battle);
  for (const city of battle.cities.values()) {
    const [victor] = armiesOf(city.battle, BattleSide.ATTACK);
    // A city goes to the guild of the first attacking army in the list. Without one it keeps its
    // owner. This precedes the reset, which picks defenders by owner.
    if (isTaken(city.battle) && victor) city.owner = victor.guildId;
  }
  resetCities(player);
  battle.watched = 0;
  player.send(
    M_WAR_PALACE_FIGHT_RESULT.of({
      guildId: shown.owner,
      guildName: guildById(player, shown.owner)?.name ?? '',
      attDie: fallen[BattleSide.ATTACK],
      defDie: fallen[BattleSide.DEFENSE],
      result: Number(isWon),
      isFinal: Number(isFinal),
    }),
  );
  pushCities(player);
  pushGenerals(player);
  if (battle.seat > 0 && give(player, SEAT_AWARD)) {
    player.send(M_WAR_PALACE_OB_AWARD.of({ awardList: awardList(SEAT_AWARD) }));
  }
}

function stepCity(player: Player, city: RoyalCity): void {
  const { generals, kills, watched } = royalBattle(player);
  const news = stepBattle(city.battle, player.random);
  for (const { by, army } of news.blows) {
    // Only a blow that leaves no strength counts as a kill, for the guild that struck it.
    if (army.hp > 0) continue;
    kills.set(by.guildId, (kills.get(by.guildId) ?? 0) + 1);
    for (const id of army.members) {
      // Members without an entry in the map are skipped, as the map holds just the generals that
      // the player has sent.
      const general = generals.get(id);
      if (general) general.state = WarGeneralState.DEAD;
    }
  }
  if (watched === city.id && news.blows.length > 0)
    player.send(M_WAR_PALACE_ARMY_RESULT.of({ cityId: city.id, armyList: resultRecord(news) }));
  if (news.moved.length > 0 || news.blows.length > 0) tellLanes(player, city, news.moved);
}

/** Armies move only in a round. */
export function updateRoyal(player: Player): void {
  const battle = royalBattle(player);
  if (!battle.isOnMap || battle.phase < 0) return;
  // Catches up on steps missed since the last update, but not beyond the end of the round. A step
  // due exactly at phaseEnd still runs.
  while (isRound(player) && battle.nextStep <= Math.min(player.clock.now, battle.phaseEnd)) {
    battle.nextStep += STEP_SECONDS;
    for (const city of battle.cities.values()) stepCity(player, city);
  }
  // One update ends at most one phase, even after a long gap.
  if (battle.phaseEnd <= player.clock.now) nextPhase(player);
}
