import {
  BattleSide,
  CityState,
  CityType,
  M_COUNTRY_WAR_CITY_UPDATE,
  M_COUNTRY_WAR_GENERAL_LIST,
  NOBODY,
  type WarGeneralState,
} from '#protocol';
import { warCityRows } from '../../../content/war/cityRows';
import { slice } from '../../feature';
import type { Player } from '../../Player';
import { guildById, guildOf, guildsOf } from '../../people';
import { enlist, type LaneBattle, newBattle } from './lanes';
import { alliesOf, bestStrength, guardOf, strikersOf } from './recruits';

export const BATTLE_SECONDS = 300;
const PERIOD_SECONDS = 600;
const STRIKER = '黃巾餘黨';
/** A fallen general can be revived so often. */
export const MAX_REVIVALS = 3;

/** The strength and the toughness of a guard beside the player's best army. */
const GUARDS = {
  [CityType.GATE]: { power: 0.25, hp: 2.4 },
  [CityType.COUNTY_EAT]: { power: 0.6, hp: 2.8 },
  [CityType.CAPITAL]: { power: 0.9, hp: 3.5 },
};
export interface WarCity {
  id: number;
  /** A guild's id. */
  owner: string;
  state: CityState;
  /** Server seconds, 0 for none. */
  protectEnd: number;
  battleEnd: number;
  declaredFor: number;
  declarer: string;
  takenAt: number;
  strikeAt: number;
  battle: LaneBattle | undefined;
  nextStep: number;
  /** A state that it shows as a sample, again and again. */
  sample?: CityState;
}

export interface WarGeneral {
  cityId: number;
  state: WarGeneralState;
  times: number;
  side: BattleSide;
}

/** The rich sample's guild holds the first three; the rest goes round among the others. */
const OWN_CITIES = [5, 6, 9];
/** The state that each of these cities always comes back to. */
const SAMPLES: Readonly<Record<number, CityState>> = {
  10: CityState.FIGHTING,
  11: CityState.READY_TO_FIGHT,
  12: CityState.PROTECT,
  14: CityState.NPC_FIGHT,
  18: CityState.NPC_READY,
};
/** Nobody's. */
const FREE_CITIES = [3, 8, 15, 20];

export const countryWar = slice((player) => {
  const own = guildOf(player);
  const others = guildsOf(player).filter((guild) => guild !== own);
  const cities = Object.keys(warCityRows)
    .map(Number)
    .map((id): [number, WarCity] => {
      const holder = own && OWN_CITIES.includes(id) ? own : others[id % others.length];
      const city: WarCity = {
        id,
        owner: FREE_CITIES.includes(id) ? NOBODY : holder.id,
        state: CityState.SAFE,
        protectEnd: 0,
        battleEnd: 0,
        declaredFor: 0,
        declarer: NOBODY,
        takenAt: player.clock.now - PERIOD_SECONDS * id,
        strikeAt: 0,
        battle: undefined,
        nextStep: 0,
        sample: SAMPLES[id],
      };
      startSample(player, city);
      return [id, city];
    });
  return {
    cities: new Map(cities),
    generals: new Map<number, WarGeneral>(),
    /** Cities with a box, and those that the guild has marked, with the time. */
    boxes: new Set(own ? OWN_CITIES : []),
    signs: new Map<number, number>(),
    kills: 0,
    isOnMap: false,
    /** The city whose lanes he sees; 0 for none. */
    watched: 0,
  };
});

/** The city rests, or goes back to the state that it is a sample of. */
export function startSample(player: Player, city: WarCity): void {
  const { now } = player.clock;
  const fights = city.sample === CityState.FIGHTING || city.sample === CityState.NPC_FIGHT;
  Object.assign(city, {
    state: city.sample ?? CityState.SAFE,
    battle: undefined,
    protectEnd: city.sample === CityState.PROTECT ? now + PERIOD_SECONDS : 0,
    battleEnd: fights ? now + BATTLE_SECONDS : 0,
    declaredFor: city.sample === CityState.READY_TO_FIGHT ? now + PERIOD_SECONDS : 0,
    declarer: city.sample === CityState.READY_TO_FIGHT ? rivalOf(player, city) : NOBODY,
    strikeAt: city.sample === CityState.NPC_READY || city.sample === CityState.NPC_FIGHT ? now + PERIOD_SECONDS : 0,
  } satisfies Partial<WarCity>);
}

/** The lanes of a city, which come to life when the player first looks. */
export function battleAt(player: Player, city: WarCity): LaneBattle {
  if (city.battle) return city.battle;
  const row = warCityRows[city.id];
  const strength = bestStrength(player);
  const guard = GUARDS[row.type];
  const battle = newBattle(row.guard_num, () => guardOf(strength, guard));
  city.battle = battle;
  city.nextStep = player.clock.now;
  if (city.battleEnd > 0) callArmies(player, city, battle);
  return battle;
}

/** Some guild that neither holds the city nor is the player's. */
function rivalOf(player: Player, { id: cityId, owner }: WarCity): string {
  const rivals = guildsOf(player).filter(({ id }) => id !== owner && id !== guildOf(player)?.id);
  return rivals[cityId % rivals.length].id;
}

/** The force that strikes, the declarer or else a rival, against the holder. */
function callArmies(player: Player, city: WarCity, battle: LaneBattle): void {
  const attacker = city.declarer === NOBODY ? rivalOf(player, city) : city.declarer;
  const strength = bestStrength(player);
  const attackers =
    city.strikeAt > 0 ? strikersOf(STRIKER, strength) : alliesOf(player, attacker, BattleSide.ATTACK, strength);
  for (const army of attackers) enlist(battle, army);
  for (const army of alliesOf(player, city.owner, BattleSide.DEFENSE, strength)) enlist(battle, army);
}

/** The armies come, also to lanes that the player has seen before. */
export function startDeclared(player: Player, city: WarCity): void {
  startBattle(player, city);
  if (city.battle) callArmies(player, city, city.battle);
}

export function startBattle(player: Player, city: WarCity): void {
  Object.assign(city, {
    state: CityState.FIGHTING,
    battleEnd: player.clock.now + BATTLE_SECONDS,
    declaredFor: 0,
  } satisfies Partial<WarCity>);
  pushCity(player, city);
}

export function cityRecord(player: Player, city: WarCity) {
  const nameOf = (id: string) => guildById(player, id)?.name ?? '';
  return {
    cityId: city.id,
    guildId: city.owner,
    guildName: nameOf(city.owner),
    cityState: city.state,
    protectTime: city.protectEnd,
    endTime: city.battleEnd,
    fightTime: city.declaredFor,
    declareGuild: city.declarer,
    declareName: nameOf(city.declarer),
    winTime: city.takenAt,
    strikeTime: city.strikeAt,
    strikeName: city.strikeAt > 0 ? STRIKER : '',
  };
}

/** To one who is on the map. */
export function pushCity(player: Player, city: WarCity): void {
  if (countryWar(player).isOnMap) player.send(M_COUNTRY_WAR_CITY_UPDATE.of({ cityInfo: cityRecord(player, city) }));
}

export function pushGenerals(player: Player): void {
  const countryWarGeneral = [...countryWar(player).generals].map(([generalId, { cityId, state, times, side }]) => ({
    cityId,
    generalId,
    state,
    times,
    maxTimes: MAX_REVIVALS,
    side,
  }));
  player.send(M_COUNTRY_WAR_GENERAL_LIST.of({ countryWarGeneral }));
}
