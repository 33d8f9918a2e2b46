/*
 * Holds the state of a player's royal battle and the messages that describe it. The state is built
 * from the city table, with owners and armies chosen by fixed arithmetic on the city ids, and the
 * other royal modules read and change it in place. Owners and kills outlast a reset, whereas lanes
 * and the player's generals do not. Changing the state sends nothing by itself, so callers push
 * what they changed.
 */
import {
  BattleSide,
  M_WAR_PALACE_BASE,
  M_WAR_PALACE_DATA,
  M_WAR_PALACE_GENERAL_LIST,
  RoyalBattleState,
} from '#protocol';
import { royalCityRows } from '../../../content/war/tables';
import { slice } from '../../feature';
import type { Player } from '../../Player';
import { guildById, guildOf, guildsOf } from '../../people';
import { MAX_REVIVALS, type WarGeneral } from './countryState';
import { enlist, guardsLeft, type LaneBattle, newBattle } from './lanes';
import { alliesOf, bestStrength, guardOf } from './recruits';

const WAITING_SECONDS = 3600;
const OWN_CITY = 2;

export interface RoyalCity {
  id: number;
  /** A guild's id. */
  owner: string;
  battle: LaneBattle;
}

/** Guards and a few armies on both sides, which come with each round. */
function battleFor(player: Player, cityId: number, owner: string): LaneBattle {
  const strength = bestStrength(player);
  const battle = newBattle(4, () => guardOf(strength, { power: 0.3, hp: 2.4 }));
  // Neither the owner nor the player's guild attacks here, so the player's guild joins an attack
  // only when he sends an army.
  const attackers = guildsOf(player).filter(({ id }) => id !== owner && id !== guildOf(player)?.id);
  // The same city and list give the same attacker: with three candidates, city 4 gets index 4 % 3
  // = 1. At least one candidate is required, as an empty list has no attacker to take an id from.
  const attacker = attackers[cityId % attackers.length];
  for (const army of alliesOf(player, attacker.id, BattleSide.ATTACK, strength).slice(0, 2)) enlist(battle, army);
  for (const army of alliesOf(player, owner, BattleSide.DEFENSE, strength).slice(0, 2)) enlist(battle, army);
  return battle;
}

/**
 * battleFor takes the owner as an argument because it runs here while the state is still being
 * made and cannot be read.
 */
export const royalBattle = slice((player) => {
  const own = guildOf(player);
  const others = guildsOf(player).filter((guild) => guild !== own);
  const cities = Object.keys(royalCityRows)
    .map(Number)
    .map((id): [number, RoyalCity] => {
      // City 2 goes to the player's guild if he has one. The others are dealt out in turn: with
      // three other guilds, city 4 goes to index 1 and city 5 to index 2.
      const owner = own && id === OWN_CITY ? own.id : others[id % others.length].id;
      return [id, { id, owner, battle: battleFor(player, id, owner) }];
    });
  return {
    state: RoyalBattleState.ROUNDS as number,
    /** Counts the pauses and the rounds by turns; -1 while the battle waits for the player. */
    phase: -1,
    phaseEnd: 0,
    nextStep: 0,
    cities: new Map(cities),
    generals: new Map<number, WarGeneral>(),
    /** By guild. */
    kills: new Map<string, number>(),
    isOnMap: false,
    watched: 0,
    /** His observer seat; 0 for none. */
    seat: 0,
  };
});

/**
 * Odd phases are rounds. In JavaScript -1 % 2 is -1, not 1, so a battle at rest is not taken for a
 * round.
 */
export const isRound = (player: Player) => royalBattle(player).phase % 2 === 1;

/** New armies stand ready at every city; the player's come home. */
export function resetCities(player: Player): void {
  const { cities, generals } = royalBattle(player);
  // Each battle is built for the present owner, so a change of hands has to be written before this
  // is called.
  for (const city of cities.values()) city.battle = battleFor(player, city.id, city.owner);
  // Emptying the map also lifts the busy mark from these generals and forgets how often they were
  // revived.
  generals.clear();
}

/** Off the map nothing goes on. */
export function startWaiting(player: Player): void {
  // This time is for display: updates skip a battle at rest, so nothing happens when it runs out.
  const phaseEnd = player.clock.now + WAITING_SECONDS;
  Object.assign(royalBattle(player), { isOnMap: false, watched: 0, seat: 0, phase: -1, phaseEnd });
  resetCities(player);
}

export function pushBase(player: Player): void {
  // The round number comes from the phase: 0 and 1 give 1, 2 and 3 give 2, and -1 gives
  // floor(-0.5) + 1 = 0, which stands for no round.
  const { state, phase, phaseEnd } = royalBattle(player);
  player.send(
    M_WAR_PALACE_BASE.of({
      state,
      time: phaseEnd,
      round: Math.floor(phase / 2) + 1,
      roundState: Number(isRound(player)),
      roundTime: phaseEnd,
    }),
  );
}

export function pushCities(player: Player): void {
  const cityList = [...royalBattle(player).cities.values()].map(({ id, owner, battle }) => ({
    cityId: id,
    guildId: owner,
    guildName: guildById(player, owner)?.name ?? '',
    npcNum: guardsLeft(battle),
  }));
  player.send(M_WAR_PALACE_DATA.of({ cityList }));
}

export function pushGenerals(player: Player): void {
  // The whole map is sent, so an empty list tells the client that no general is out.
  const countryWarGeneral = [...royalBattle(player).generals].map(([generalId, { cityId, state, times, side }]) => ({
    cityId,
    generalId,
    state,
    times,
    maxTimes: MAX_REVIVALS,
    side,
  }));
  player.send(M_WAR_PALACE_GENERAL_LIST.of({ countryWarGeneral }));
}
