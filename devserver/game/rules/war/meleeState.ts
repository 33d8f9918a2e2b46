import {
  M_MELEE_ACTIVE_INFO,
  M_MELEE_PLAYER_INFO,
  M_MELEE_TABLE_INFO,
  MasterUseCode,
  MeleeCityState,
  MeleeCityType,
  MeleeGeneralState,
} from '#protocol';
import { meleeBoxRows, meleeCityRows } from '../../../content/war/meleeRows';
import { daily, slice } from '../../feature';
import type { Player } from '../../Player';
import { guildOf, peopleOf } from '../../people';
import { fullStrengthOf, ownFighter } from '../battle/Fighter';
import { busyChecks } from '../economy/busy';
import type { General } from '../generals/General';
import { othersGenerals } from '../generals/otherPlayer';

/** A general in a city's line. */
export interface LineFighter {
  general: General;
  owner: { id: string; name: string };
  country: number;
  /** Of his strength, from 1 down to 0. */
  left: number;
  /** The second of a general who was divided. */
  isDivide: boolean;
}

/** One of the player's. */
export interface MeleeGeneral extends LineFighter {
  cityId: number;
  /** The cities ahead of him; none while he stands. */
  way: number[];
  /** When he left the last city. */
  beginTime: number;
  /** Until then he is healed in the capital. */
  reliveTime: number;
}

export interface MeleeCity {
  id: number;
  country: number;
  /** Only the player's: the other countries stay at home. */
  attackers: LineFighter[];
  defenders: LineFighter[];
  nextDuel: number;
  /** Two who fight apart from the lines. */
  solo: { attacker: LineFighter; defender: LineFighter; end: number } | undefined;
  log: { time: number; winner: LineFighter; loser: LineFighter }[];
}

export const DUEL_SECONDS = 5;
export const DIVIDE = { free: 1, cost: 50 };
const CITY_AWARDS = 3;
const REALM_SIZE = 11;
/** The countries of the three realms, by city id. */
const REALMS = [2, 3, 1];
const DEFENDERS = { gate: 12, others: 3 };
const READY = 3;

export const countryOf = (player: Player): number => guildOf(player)?.nation ?? 0;
const realmOf = (cityId: number) => REALMS[Math.floor((cityId - 1) / REALM_SIZE)];
const cityIds = Object.keys(meleeCityRows).map(Number);

export const isCapital = (cityId: number) => meleeCityRows[cityId].type === MeleeCityType.CAPITAL;
export const capitalOf = (country: number) => cityIds.find((id) => isCapital(id) && realmOf(id) === country) ?? 0;

function defendersOf(player: Player, cityId: number, country: number): LineFighter[] {
  const people = peopleOf(player).filter(({ id }) => guildOf(player, id)?.nation === country);
  const count = meleeCityRows[cityId].type === MeleeCityType.GATE ? DEFENDERS.gate : DEFENDERS.others;
  return Array.from({ length: count }, (_, place) => ({
    general: othersGenerals[(cityId + place) % othersGenerals.length],
    owner: people[(cityId + place) % people.length],
    country,
    left: 1,
    isDivide: false,
  }));
}

function cityOf(player: Player, id: number, ownCountry: number): MeleeCity {
  const country = realmOf(id);
  const defenders = country === ownCountry ? [] : defendersOf(player, id, country);
  return { id, country, attackers: [], defenders, nextDuel: 0, solo: undefined, log: [] };
}

function newBoard(player: Player) {
  const country = countryOf(player);
  return {
    country,
    cities: new Map(cityIds.map((id) => [id, cityOf(player, id, country)])),
    generals: new Map<number, MeleeGeneral>(),
  };
}

export const melee = slice((player) => ({
  ...newBoard(player),
  strikeTime: 0,
  soloTime: 0,
  isOnMap: false,
  /** The city whose fight panel is open; 0 for none. */
  watched: 0,
}));

/** What a day allows and what it has brought. The rich sample has its first box to claim. */
export const meleeDay = daily((player) => ({
  cityAwards: CITY_AWARDS,
  divides: 0,
  activeness: player.isRich ? meleeBoxRows[1].limit : 0,
  lastBox: 0,
  kills: 0,
  taken: 0,
}));

busyChecks.push((player, id) => (melee(player).generals.has(id) ? MasterUseCode.THREE_COUNTRY : undefined));

/** For a player who changes his country the melee starts anew. */
export function followCountry(player: Player): void {
  if (melee(player).country === countryOf(player)) return;
  Object.assign(melee(player), newBoard(player));
  if (melee(player).isOnMap) pushTable(player);
  pushArmy(player);
}

/** His place in the line: one fights, three are ready, the others wait. Without an attack all are ready. */
export function stateInLine(city: MeleeCity, fighter: LineFighter): MeleeGeneralState {
  const { solo, attackers, defenders } = city;
  const isApart = (it: LineFighter) => it === solo?.attacker || it === solo?.defender;
  if (isApart(fighter)) return MeleeGeneralState.SOLO;
  if (attackers.length === 0) return MeleeGeneralState.PRE;
  const line = attackers.includes(fighter) ? attackers : defenders;
  const place = line.filter((it) => !isApart(it)).indexOf(fighter);
  if (place === 0) return MeleeGeneralState.FIGHT;
  return place <= READY ? MeleeGeneralState.PRE : MeleeGeneralState.WAIT;
}

export function stateOf(player: Player, general: MeleeGeneral): MeleeGeneralState {
  const city = melee(player).cities.get(general.cityId);
  if (general.reliveTime > 0) return MeleeGeneralState.HEAL;
  if (general.way.length > 0) return MeleeGeneralState.MOVE;
  return city?.attackers.includes(general) ? stateInLine(city, general) : MeleeGeneralState.IDLE;
}

/** What he can have and, in the same order, what he has now. */
export function strengthsOf(player: Player, { general, left }: LineFighter) {
  const { hp, mp, soldiers } = fullStrengthOf(ownFighter(player, general));
  const now = (most: number) => Math.ceil(most * left);
  return {
    maxHp: hp,
    nowHp: now(hp),
    maxMp: mp,
    nowMp: now(mp),
    maxSoldier: soldiers,
    nowSoldier: now(soldiers),
  };
}

export function pushArmy(player: Player): void {
  const { generals, strikeTime, soloTime } = melee(player);
  const { cityAwards, divides } = meleeDay(player);
  const meleeGeneral = [...generals.values()].map((general) => ({
    generalId: general.general.id,
    sourceCity: general.cityId,
    targetCity: general.way.at(0) ?? 0,
    beginTime: general.beginTime,
    state: stateOf(player, general),
    reliveTime: general.reliveTime,
    ...strengthsOf(player, general),
  }));
  player.send(
    M_MELEE_PLAYER_INFO.of({
      leftTimes: cityAwards,
      meleeGeneral,
      strikeTime,
      soloTime,
      divideFreeTimes: Math.max(0, DIVIDE.free - divides),
      divideBuyTimes: Math.max(0, divides - DIVIDE.free),
      divideCost: DIVIDE.cost,
    }),
  );
}

export function pushTable(player: Player): void {
  const meleeCity = [...melee(player).cities.values()].map(({ id, country, attackers }) => ({
    cityId: id,
    country,
    state: attackers.length > 0 ? MeleeCityState.FIGHT : MeleeCityState.CALM,
  }));
  player.send(M_MELEE_TABLE_INFO.of({ meleeCity }));
}

export function pushActiveness(player: Player): void {
  const { activeness, lastBox, kills, taken } = meleeDay(player);
  player.send(M_MELEE_ACTIVE_INFO.of({ curlVal: activeness, maxBox: lastBox, killVal: kills, ownerVal: taken }));
}
