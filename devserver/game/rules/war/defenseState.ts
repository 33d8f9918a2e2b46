import {
  DefenseStateType,
  M_DEFENSE_PLAYER_INFO,
  M_DEFENSE_TABLE_INFO,
  MasterUseCode,
  MeleeCityState,
  NOBODY,
} from '#protocol';
import { defenseCityRows } from '../../../content/war/defenseTables';
import { slice } from '../../feature';
import type { Player } from '../../Player';
import { guildOf, type Person, peopleOf, personOf } from '../../people';
import { teamOf } from '../battle/teams';
import { busyChecks } from '../economy/busy';

const HOUR = 3600;
export const TEAM_SIZE = 5;
const REST_SECONDS = 60;
/** The ids of the players' countries; whatever none of them holds belongs to the fourth. */
export const COUNTRIES = [1, 2, 3];
const NEUTRAL = 4;
export const CENTER_CITY = 1;
/** The cities of a country; the last of them begins without a holder. */
const CITIES_EACH = 4;
/** Others fight for it as long as the event runs. */
const EMBATTLED_CITY = 10;

export interface DefenseCity {
  id: number;
  country: number;
  /** A person or the player, or `NOBODY`. */
  holder: string;
  heldSince: number;
}

export interface DefenseTeam {
  generals: readonly number[];
  /** 0 for none. */
  adviser: number;
  /** Where it stands; 0 for nowhere. */
  cityId: number;
  restsUntil: number;
}

interface Attack {
  cityId: number;
  teamId: number;
  hasBegun: boolean;
}

/** Those of a country who take part, the strongest first. */
export const fightersOf = (player: Player, country: number): Person[] =>
  peopleOf(player).filter(({ id }) => guildOf(player, id)?.nation === country);

function startingCity(player: Player, id: number): DefenseCity {
  const heldSince = player.clock.now - id * (HOUR / 4);
  if (id === CENTER_CITY) return { id, country: NEUTRAL, holder: NOBODY, heldSince };
  const place = id - CENTER_CITY - 1;
  const country = COUNTRIES[Math.floor(place / CITIES_EACH)];
  const rank = place % CITIES_EACH;
  const holder = rank < CITIES_EACH - 1 ? fightersOf(player, country).at(rank)?.id : undefined;
  return { id, country, holder: holder ?? NOBODY, heldSince };
}

const newEvent = (player: Player) => ({
  /** 0 for a player without a guild, who cannot fight. */
  country: guildOf(player)?.nation ?? 0,
  cities: new Map(
    Object.keys(defenseCityRows)
      .map(Number)
      .map((id) => [id, startingCity(player, id)]),
  ),
  teams: new Map<number, DefenseTeam>(
    [1, 2, 3].map((id) => [id, { generals: [], adviser: 0, cityId: 0, restsUntil: 0 }]),
  ),
  wins: 0,
  /** The award tiers. */
  claimed: new Set<number>(),
  /** The last one that was accepted. */
  attack: undefined as Attack | undefined,
});

/** Each player has an event of his own among the made-up ones. */
export const defense = slice((player) => ({
  state: (player.isRich ? DefenseStateType.Start : DefenseStateType.UnOpen) as number,
  endTime: player.clock.now + HOUR,
  isQualified: player.isRich,
  isOnMap: false,
  ...newEvent(player),
}));

export function startAfresh(player: Player): void {
  Object.assign(defense(player), newEvent(player));
}

export function renewEnd(player: Player): void {
  defense(player).endTime = player.clock.now + HOUR;
}

busyChecks.push((player, id) => {
  const { state, teams } = defense(player);
  const isPlaced = [...teams.values()].some(({ generals, adviser }) => generals.includes(id) || adviser === id);
  return isPlaced && state !== DefenseStateType.UnOpen ? MasterUseCode.DEFENSE : undefined;
});

export const isEmbattled = (player: Player, { id }: DefenseCity) =>
  id === EMBATTLED_CITY && defense(player).state === DefenseStateType.Start;

/** Whole and rested. */
export function isReady(player: Player, team: DefenseTeam | undefined): team is DefenseTeam {
  return !!team && team.restsUntil <= player.clock.now && teamOf(player, team.generals)?.length === TEAM_SIZE;
}

export function rest(player: Player, team: DefenseTeam): void {
  team.restsUntil = player.clock.now + REST_SECONDS;
}

/** The team goes into the city, and out of the one where it stood. Returns the cities that have changed. */
export function occupy(player: Player, team: DefenseTeam, city: DefenseCity): DefenseCity[] {
  const left = leave(player, team);
  Object.assign(city, { country: defense(player).country, holder: player.id, heldSince: player.clock.now });
  team.cityId = city.id;
  return [...left, city];
}

export function leave(player: Player, team: DefenseTeam): DefenseCity[] {
  const city = defense(player).cities.get(team.cityId);
  team.cityId = 0;
  if (!city) return [];
  city.holder = NOBODY;
  return [city];
}

/** What the messages tell of a city's holder. */
export function holderRecord(player: Player, { holder }: DefenseCity) {
  if (holder === player.id) return { playerId: holder, gameId: player.account.serverId, playerName: player.name };
  const person = personOf(player, holder);
  return { playerId: holder, gameId: person?.serverId ?? 0, playerName: person?.name ?? '' };
}

export function pushTeams(player: Player): void {
  const { country, teams, wins, claimed } = defense(player);
  const defenseTeamList = [...teams].map(([id, { generals, adviser, cityId, restsUntil }]) => ({
    id,
    counsellor: adviser,
    generalList: [...generals],
    state: cityId,
    canFightTime: restsUntil > player.clock.now ? restsUntil : 0,
  }));
  player.send(
    M_DEFENSE_PLAYER_INFO.of({ country, defenseTeamList, fightSuccTimes: wins, hadGainFightSucc: [...claimed] }),
  );
}

export function pushCities(player: Player, cities: Iterable<DefenseCity> = defense(player).cities.values()): void {
  const defenseCityList = [...cities].map((city) => ({
    cityId: city.id,
    country: city.country,
    state: isEmbattled(player, city) ? MeleeCityState.FIGHT : MeleeCityState.CALM,
    occupyTime: city.heldSince,
    ...holderRecord(player, city),
  }));
  player.send(M_DEFENSE_TABLE_INFO.of({ defenseCityList }));
}
