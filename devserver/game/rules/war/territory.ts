// What a guild does about cities without a battle: it declares war, gives cities up, and reads what they yield.
import {
  C_COUNTRY_GIVEUP_TIMES,
  C_COUNTRY_WAR_DECLARE,
  C_COUNTRY_WAR_DECLARE_INFO,
  C_COUNTRY_WAR_GIVEUP,
  C_COUNTRY_WAR_PRODUCE,
  CityState,
  CityType,
  M_COUNTRY_GIVEUP_TIMES,
  M_COUNTRY_WAR_BOX_UPDATE,
  M_COUNTRY_WAR_DECLARE_INFO,
  M_COUNTRY_WAR_GIVEUP,
  M_COUNTRY_WAR_PRODUCE,
  NOBODY,
} from '#protocol';
import { guildParams } from '../../../content/social/guildTables';
import { warCityRows } from '../../../content/war/cityRows';
import { WAR_HINTS } from '../../../content/war/hints';
import { TERRITORY_HINTS } from '../../../content/war/territory';
import { daily, on, type Rules } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { type Guild, guildOf } from '../../people';
import { isOfficer } from '../social/guildState';
import { countryWar, pushCity, type WarCity } from './countryState';

const WAIT_SECONDS = 30;
const FULL_DAY = 24;
/** The item that the yields name, for the one that the boxes hold. */
const YIELDED = new Map([[200701, 134001]]);

/**
 * Each city given up takes one from this count, and at 0 further requests are refused.
 */
const giveUps = daily(() => ({ left: 2 }));

/**
 * A player without a guild gets an empty list; the test for the guild also keeps its id from being
 * read when there is none.
 */
const citiesOf = (player: Player, guild: Guild | undefined) =>
  [...countryWar(player).cities.values()].filter(({ owner }) => guild && owner === guild.id);

/** The cities on which the player's guild has declared war. */
export function declarationsOf(player: Player): WarCity[] {
  const guild = guildOf(player);
  return [...countryWar(player).cities.values()].filter(({ declarer }) => guild && declarer === guild.id);
}

/**
 * Gives the hint for the first rule that is broken, or undefined if the war may be declared. The
 * right to declare is tested first, which also makes sure that there is a guild for the later
 * tests.
 */
function declareRefusal(player: Player, guild: Guild | undefined, city: WarCity): number | undefined {
  const { type, cost } = warCityRows[city.id];
  if (!guild || !isOfficer(player)) return WAR_HINTS.noRight;
  // One hint covers three cases: a city that is no capital, one that is not at peace, and the
  // guild's own.
  if (type !== CityType.CAPITAL || city.state !== CityState.SAFE || city.owner === guild.id)
    return TERRITORY_HINTS.notCapital;
  // Declarations still standing count against the limit, so with a limit of 2 a third is refused
  // until one of them is cleared.
  if (declarationsOf(player).length >= guildParams.declarations) return TERRITORY_HINTS.tooMany;
  // A fund that equals the cost is enough: with 500 against a cost of 500 the war is declared and
  // 0 remains.
  return guild.fund < cost ? TERRITORY_HINTS.noFunds : undefined;
}

function declare(player: Player, cityId: number): void {
  const city = countryWar(player).cities.get(cityId);
  const guild = guildOf(player);
  if (!city) return;
  const refusal = declareRefusal(player, guild, city);
  // A missing guild has already led to a refusal; testing it again lets the compiler treat it as
  // present below.
  if (refusal !== undefined || !guild) {
    player.hint(refusal ?? WAR_HINTS.noRight);
    return;
  }
  guild.fund -= warCityRows[cityId].cost;
  // The three fields belong together: the state blocks a second declaration, declarer counts
  // towards the guild's limit, and declaredFor holds the moment when the wait is over, such as
  // 1030 for a declaration at 1000.
  Object.assign(city, {
    state: CityState.READY_TO_FIGHT,
    declarer: guild.id,
    declaredFor: player.clock.now + WAIT_SECONDS,
  });
  pushCity(player, city);
}

const pushGiveUps = (player: Player) => player.send(M_COUNTRY_GIVEUP_TIMES.of({ times: giveUps(player).left }));

function giveUp(player: Player, cityId: number): void {
  const { cities, boxes } = countryWar(player);
  const city = cities.get(cityId);
  // The test for undefined is needed: with city?.owner an unknown city and a player without a
  // guild would both give undefined and pass as equal.
  const isOwn = city !== undefined && city.owner === guildOf(player)?.id;
  const isFree = isOwn && city.battleEnd === 0 && isOfficer(player) && giveUps(player).left > 0;
  // The answer goes out in either case, with 0 for a refusal, and an unknown city is refused like
  // a foreign one. Past the next line the city is known to exist.
  player.send(M_COUNTRY_WAR_GIVEUP.of({ cityId, result: Number(isFree) }));
  if (!isFree) return;
  giveUps(player).left--;
  city.owner = NOBODY;
  // delete returns true only if there was a box, so no removal is sent for a city without one.
  if (boxes.delete(cityId)) player.send(M_COUNTRY_WAR_BOX_UPDATE.of({ delList: [cityId] }));
  pushCity(player, city);
  pushGiveUps(player);
}

/** What a city has yielded lies in its box. */
function pushYields(player: Player): void {
  const { boxes } = countryWar(player);
  const produceList = citiesOf(player, guildOf(player)).map(({ id }) => {
    // A city without a box is still listed, with no awards and 0 hours, so the list covers all the
    // guild's cities.
    const yields = boxes.has(id) ? warCityRows[id].drop : [];
    return {
      cityId: id,
      awardList: awardList(yields.map(({ tid, num }) => ({ tid: YIELDED.get(tid) ?? tid, num }))),
      hour: boxes.has(id) ? FULL_DAY : 0,
    };
  });
  player.send(M_COUNTRY_WAR_PRODUCE.of({ produceList }));
}

function pushDeclarations(player: Player): void {
  const { now } = player.clock;
  // While a declaration waits, declaredFor is set and counts; at 0 the end of the battle takes its
  // place. At 1000, a declaredFor of 1030 gives 30, and a 0 with a battleEnd of 1200 gives 200.
  // Times already past, or both at 0, give 0.
  const declareList = declarationsOf(player).map(({ id, state, declaredFor, battleEnd }) => ({
    cityId: id,
    state,
    remainTime: Math.max((declaredFor || battleEnd) - now, 0),
  }));
  player.send(M_COUNTRY_WAR_DECLARE_INFO.of({ declareList }));
}

export const territoryRules: Rules = {
  name: 'territory',
  requests: [
    on(C_COUNTRY_WAR_DECLARE, (player, { cityId }) => declare(player, cityId.value)),
    on(C_COUNTRY_WAR_DECLARE_INFO, pushDeclarations),
    on(C_COUNTRY_GIVEUP_TIMES, pushGiveUps),
    on(C_COUNTRY_WAR_GIVEUP, (player, { cityId }) => giveUp(player, cityId.value)),
    on(C_COUNTRY_WAR_PRODUCE, pushYields),
  ],
};
