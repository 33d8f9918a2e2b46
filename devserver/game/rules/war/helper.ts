// The list of cities that concern the player's guild, and the player's own armies.
import {
  BattleSide,
  C_COUNTRY_PLAYER_ARMY_INFO,
  C_COUNTRY_WAR_JB_NUM,
  CityHelperTipsType,
  CityState,
  M_COUNTRY_PLAYER_ARMY_INFO,
  M_COUNTRY_WAR_JB,
  M_COUNTRY_WAR_JB_NUM,
  M_COUNTRY_WAR_JB_UPDATE,
} from '#protocol';
import { warCityRows } from '../../../content/war/cityRows';
import { on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { guildById, guildOf } from '../../people';
import { BATTLE_SECONDS, cityRecord, countryWar, type WarCity } from './countryState';
import { armyRecord } from './laneRecords';
import { armiesOf, guardsLeft } from './lanes';

/**
 * Keeps the client's list of noteworthy cities in step with the country war. Login sends the whole
 * list and notes a key for each entry; each later update builds the list again, compares it with
 * those keys and sends only the differences. A city is listed as long as there is a reason for it,
 * either a sign or its state. Two requests are answered directly from the war's state, without
 * touching the keys.
 */
const WAIT_SECONDS = 30;

/**
 * A state that is missing here is no reason by itself, so such a city is listed only if it bears a
 * sign.
 */
const REASON_OF_STATE: Partial<Record<CityState, CityHelperTipsType>> = {
  [CityState.FIGHTING]: CityHelperTipsType.FIGHT,
  [CityState.READY_TO_FIGHT]: CityHelperTipsType.DECLARE,
  [CityState.NPC_FIGHT]: CityHelperTipsType.NPC_FIGHT,
  [CityState.NPC_READY]: CityHelperTipsType.NPC_FIGHT,
};

/** What the client was last told, by city. */
const told = slice(() => new Map<number, string>());

function reasonsFor(player: Player, city: WarCity): number[] {
  const reason = REASON_OF_STATE[city.state];
  const marks = countryWar(player).signs.has(city.id) ? [CityHelperTipsType.SIGN] : [];
  return reason === undefined ? marks : [...marks, reason];
}

/** The client counts half a minute on from it to the battle. */
function timeOf(player: Player, city: WarCity): number {
  // The first time that is set wins: declaration, battle, strike, then sign. A battle declared for
  // 1000 is sent as 970, and the client's 30 seconds lead back to 1000.
  if (city.declaredFor > 0) return city.declaredFor - WAIT_SECONDS;
  // The end less the length is the start of the battle, from which the wait is taken off as well.
  if (city.battleEnd > 0) return city.battleEnd - BATTLE_SECONDS - WAIT_SECONDS;
  // The time of a sign goes out unshifted; 0 means that there is none.
  return city.strikeAt > 0 ? city.strikeAt - WAIT_SECONDS : (countryWar(player).signs.get(city.id) ?? 0);
}

function entryOf(player: Player, city: WarCity) {
  const { battle } = city;
  const { strikeName } = cityRecord(player, city);
  return {
    cityId: city.id,
    state: reasonsFor(player, city),
    time: timeOf(player, city),
    isDef: Number(city.owner === guildOf(player)?.id),
    aliveNum: battle ? battle.armies.length : 0,
    dieNum: battle ? battle.fallen[BattleSide.ATTACK] + battle.fallen[BattleSide.DEFENSE] : 0,
    ownerName: guildById(player, city.owner)?.name ?? '',
    declareName: guildById(player, city.declarer)?.name ?? '',
    ownerId: city.owner,
    strikeName,
  };
}

type Entry = ReturnType<typeof entryOf>;

const entriesOf = (player: Player) =>
  [...countryWar(player).cities.values()]
    .filter((city) => reasonsFor(player, city).length > 0)
    .map((city) => entryOf(player, city));

/** Those of the armies change with each blow, and are worth no push. */
const keyOf = ({ aliveNum, dieNum, ...entry }: Entry) => JSON.stringify(entry);

function pushAll(player: Player): void {
  const cityList = entriesOf(player);
  // Emptied first, so that keys from an earlier login cannot hide a change or ask for a deletion.
  told(player).clear();
  for (const entry of cityList) told(player).set(entry.cityId, keyOf(entry));
  player.send(M_COUNTRY_WAR_JB.of({ cityList }));
}

function pushChanges(player: Player): void {
  const known = told(player);
  const entries = entriesOf(player);
  // A city that is new to the list has no key yet and therefore counts as changed.
  const cityList = entries.filter((entry) => known.get(entry.cityId) !== keyOf(entry));
  // Known cities that no longer have a reason to be listed.
  const delList = [...known.keys()].filter((id) => !entries.some(({ cityId }) => cityId === id));
  if (cityList.length === 0 && delList.length === 0) return;
  // The keys are brought up to date only after both comparisons; done earlier, the changes would
  // not be found.
  for (const entry of cityList) known.set(entry.cityId, keyOf(entry));
  for (const id of delList) known.delete(id);
  player.send(M_COUNTRY_WAR_JB_UPDATE.of({ cityList, delList }));
}

function armiesIn(player: Player, city: WarCity) {
  const own = (city.battle?.armies ?? []).filter(({ playerId }) => playerId === player.id);
  if (!city.battle || own.length === 0) return [];
  // The first of the player's armies decides the side that is told for all of his armies in this
  // city.
  const armySide = armiesOf(city.battle, BattleSide.ATTACK).includes(own[0]) ? BattleSide.ATTACK : BattleSide.DEFENSE;
  return [{ cityId: city.id, armySide, dieNum: 0, armyList: own.map(armyRecord) }];
}

export const warHelperRules: Rules = {
  name: 'warHelper',
  login: pushAll,
  update: pushChanges,
  requests: [
    on(C_COUNTRY_WAR_JB_NUM, (player, request) => {
      const cityList = request.cityList.flatMap(({ value }) => {
        const city = countryWar(player).cities.get(value);
        // Ids without a city are left out of the answer instead of failing the request.
        if (!city) return [];
        // During a battle the guards still left are counted; otherwise the full number from the
        // city's row applies.
        return [{ cityId: value, npcNum: city.battle ? guardsLeft(city.battle) : warCityRows[value].guard_num }];
      });
      player.send(M_COUNTRY_WAR_JB_NUM.of({ cityList }));
    }),
    on(C_COUNTRY_PLAYER_ARMY_INFO, (player) => {
      const armyList = [...countryWar(player).cities.values()].flatMap((city) => armiesIn(player, city));
      player.send(M_COUNTRY_PLAYER_ARMY_INFO.of({ armyList }));
    }),
  ],
};
