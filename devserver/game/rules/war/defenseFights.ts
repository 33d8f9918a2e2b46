// The cities of the defense: who holds them, and how teams take and protect them.
import {
  type C_DEFENSE_DISPOSE,
  type C_FIGHT_DEFENSE_CITY,
  type C_INQUIRE_DEFENSE_CITY_INFO,
  type C_PROTECT_DEFENSE_CITY,
  DefenseStateType,
  M_DEFENSE_DISPOSE,
  M_DEFENSE_FIGHT_SUCC,
  M_DEFENSE_SUCC_KILLS,
  M_FIGHT_DEFENSE_CITY,
  M_INQUIRE_DEFENSE_CITY_INFO,
  M_PROTECT_DEFENSE_CITY,
  MeleeCityState,
  NOBODY,
  PrepFightBattleConst,
} from '#protocol';
import { give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { enemyFighter } from '../battle/Fighter';
import { type BattleKind, battleKinds } from '../battle/kinds';
import { adviserSkillOf, canAdvise, teamOf } from '../battle/teams';
import type { General } from '../generals/General';
import { othersGenerals } from '../generals/otherPlayer';
import { generalById } from '../generals/roster';
import { profile } from '../player';
import { rivalsOf } from '../pvp/rivals';
import { winsOf } from './defenseBoards';
import {
  CENTER_CITY,
  type DefenseCity,
  type DefenseTeam,
  defense,
  holderRecord,
  isEmbattled,
  isReady,
  leave,
  occupy,
  pushCities,
  pushTeams,
  rest,
  TEAM_SIZE,
} from './defenseState';

/**
 * Runs the fights for the cities on the state that the event keeps for the player. An attack goes
 * through stages: `attack` notes the accepted city and team, `begin` checks them against the
 * fighters and sets up the defenders, `end` clears the note and names the pay, and `afterwards`
 * pays it and lets `settle` move the city. Protecting an empty city needs no battle and occupies
 * it at once. State changes come before the pushes, since the messages are built from the changed
 * state.
 */
const WHOLE = 10_000;
/** What a city adds to the strength of whoever defends it, in ten-thousandths. */
const BONUS = { centre: 1250, other: 500 };
/** They defend a city that has no holder, and are half as strong as generals of the player's level. */
const GUARDS = { tids: [1005, 1017], might: 0.5 };
const SILVER = 100_002;
/**
 * Amounts of `SILVER`; a lost attack is paid too.
 */
const PAY = { win: 5000, defeat: 1000 };
const WINS_IN_A_STREAK = 2;
/** A holder with so many wins has a mark at his city. */
const MARKED_WINS = 5;
/**
 * The highest streak that is announced; longer ones repeat it.
 */
const STREAKS = 3;

const bonusOf = ({ id }: DefenseCity) => (id === CENTER_CITY ? BONUS.centre : BONUS.other);

/** The generals who hold a city, and their adviser. */
function garrisonOf(player: Player, city: DefenseCity): { team: readonly General[]; adviser?: General } {
  // The player's own garrison is whichever of his teams stands in the city, so it follows every
  // change to that team.
  if (city.holder === player.id) {
    const own = [...defense(player).teams.values()].find(({ cityId }) => cityId === city.id);
    return { team: teamOf(player, own?.generals ?? []) ?? [], adviser: generalById(player, own?.adviser ?? 0) };
  }
  // A holder who is not among the rivals gives an empty team, and then no adviser either.
  // Otherwise the adviser is the first of the others' generals who can advise and does not already
  // fight in the team.
  const team = rivalsOf(player).find(({ person }) => person.id === city.holder)?.team ?? [];
  const adviser = othersGenerals.find((general) => general.adviser > 0 && !team.includes(general));
  return { team, adviser: team.length > 0 ? adviser : undefined };
}

const generalRecord = ({ id, tid, step, awaken, level }: General) => ({
  generalId: id,
  tid,
  upgrade: step,
  awake: awaken,
  level,
});

/** A foreign holder is told only to those whose country has the centre. */
export function tellCity(player: Player, { cityId }: C_INQUIRE_DEFENSE_CITY_INFO): void {
  const { cities, country, wins, isOnMap } = defense(player);
  const city = cities.get(cityId.value);
  if (!city || !isOnMap) return;
  // Cities of the player's own country are known to him in any case.
  const isKnown = city.country === country || cities.get(CENTER_CITY)?.country === country;
  const { team, adviser } = garrisonOf(player, city);
  // The player's wins are counted in the event; those of the others are worked out from their
  // place in the country.
  const fightSuccTimes = city.holder === player.id ? wins : winsOf(player, city.country, city.holder);
  const details = {
    ...holderRecord(player, city),
    flag: Number(fightSuccTimes >= MARKED_WINS),
    attrVal: bonusOf(city),
    occupyTime: city.heldSince,
    fightSuccTimes,
    counsellorData: adviser ? generalRecord(adviser) : {},
    generalList: team.map(generalRecord),
  };
  // The details come last in the record so that they replace the empty `counsellorData`. Without
  // them only the holder's id is told.
  player.send(
    M_INQUIRE_DEFENSE_CITY_INFO.of({
      cityId,
      country: city.country,
      state: isEmbattled(player, city) ? MeleeCityState.FIGHT : MeleeCityState.CALM,
      counsellorData: {},
      ...(isKnown ? details : { playerId: city.holder }),
    }),
  );
}

/** The teams as they would then be, or nothing when they may not be so. */
function teamsAfter(player: Player, { defenseTeamList }: C_DEFENSE_DISPOSE): Map<number, DefenseTeam> | undefined {
  const { teams, state } = defense(player);
  // The changes go into a copy, so a request refused at its third team leaves the first two as
  // they were. Teams that the request does not name stay in the copy and count in the check for
  // generals placed twice.
  const next = new Map(teams);
  for (const { teamId, counsellorId, generalList } of defenseTeamList) {
    const team = teams.get(teamId.value);
    // An empty list is allowed, as it dissolves the team; anything between empty and `TEAM_SIZE`
    // is refused.
    const isWhole = generalList.length === 0 || teamOf(player, generalList)?.length === TEAM_SIZE;
    const isFit = counsellorId === 0 || canAdvise(generalById(player, counsellorId));
    // Once the event has started, an adviser who has been named can be neither replaced nor
    // removed, but a team without one may still get one.
    const keepsAdviser = state !== DefenseStateType.Start || !team?.adviser || team.adviser === counsellorId;
    if (!team || !isWhole || !isFit || !keepsAdviser) return undefined;
    // The spread keeps the city and the rest time, so changing the generals neither moves a team
    // nor shortens its rest.
    next.set(teamId.value, { ...team, generals: [...generalList], adviser: counsellorId });
  }
  // One may also advise the team in which he fights.
  const placed = [...next.values()].flatMap(({ generals, adviser }) => [
    ...new Set(adviser ? [...generals, adviser] : generals),
  ]);
  // Each team is reduced to its distinct ids first, so a general who fights in and advises the
  // same team counts once. If he also appears in a second team, the set is smaller than the list
  // and the whole request fails.
  return new Set(placed).size === placed.length ? next : undefined;
}

export function saveTeams(player: Player, request: C_DEFENSE_DISPOSE): void {
  const event = defense(player);
  const mayFight = event.isQualified && event.state !== DefenseStateType.UnOpen;
  const teams = mayFight ? teamsAfter(player, request) : undefined;
  player.send(M_DEFENSE_DISPOSE.of({ result: Number(!!teams) }));
  if (!teams) return;
  event.teams = teams;
  // A team without generals cannot hold a city. `leave` changes the same objects that
  // `event.teams` now contains, and returns nothing for a team that stood nowhere.
  const left = [...teams.values()]
    .filter(({ generals }) => generals.length === 0)
    .flatMap((team) => leave(player, team));
  pushTeams(player);
  if (event.isOnMap && left.length > 0) pushCities(player, left);
}

export function attack(player: Player, { cityId, teamId }: C_FIGHT_DEFENSE_CITY): void {
  const event = defense(player);
  const city = event.cities.get(cityId.value);
  const isOpen = event.isOnMap && event.state === DefenseStateType.Start;
  const isTarget = !!city && city.country !== event.country && !isEmbattled(player, city);
  const isAccepted = isOpen && isTarget && isReady(player, event.teams.get(teamId.value));
  // Only notes the attack; city and team stay unchanged until the battle is over. There is room
  // for one attack, so a new request replaces the earlier one, and a refused request clears it.
  event.attack = isAccepted ? { cityId: cityId.value, teamId: teamId.value, hasBegun: false } : undefined;
  player.send(M_FIGHT_DEFENSE_CITY.of({ cityId, teamId, result: Number(isAccepted) }));
}

export function protect(player: Player, { cityId, teamId }: C_PROTECT_DEFENSE_CITY): void {
  const event = defense(player);
  const city = event.cities.get(cityId.value);
  const team = event.teams.get(teamId.value);
  // Unlike an attack, this is also possible before the event starts, as long as it is not
  // `UnOpen`.
  const isOpen = event.isOnMap && event.state !== DefenseStateType.UnOpen;
  // For an unknown city the first comparison is already false, so its holder is never read.
  const isTarget = city?.country === event.country && city.holder === NOBODY && !isEmbattled(player, city);
  const isAccepted = isOpen && isTarget && isReady(player, team);
  player.send(M_PROTECT_DEFENSE_CITY.of({ cityId, teamId, result: Number(isAccepted) }));
  if (!isAccepted) return;
  // Holds the city that the team left, if any, as well as the new one; the client must hear of
  // both.
  const changed = occupy(player, team, city);
  pushTeams(player);
  pushCities(player, changed);
}

/** News of a won city, and of every second one as a streak. */
function pushNews(player: Player, oldCountry: number): void {
  const { wins } = defense(player);
  const winner = { playerId: player.id, gameId: player.account.serverId, playerName: player.name };
  player.send(M_DEFENSE_FIGHT_SUCC.of({ ...winner, oldCountry }));
  // `settle` has already counted this win. Two wins give streak 1, four give 2, six give 3, and
  // eight still give 3 because of the cap.
  if (wins % WINS_IN_A_STREAK !== 0) return;
  const killTypes = Math.min(wins / WINS_IN_A_STREAK, STREAKS);
  player.send(M_DEFENSE_SUCC_KILLS.of({ ...winner, playerAvatar: profile(player).avatar, killTypes }));
}

function settle(player: Player, city: DefenseCity, team: DefenseTeam, isWon: boolean): void {
  const event = defense(player);
  // Must be read before `occupy`, which writes the player's country into the city.
  const oldCountry = city.country;
  // Only a defeat makes the team rest; a winning team may attack again at once.
  if (isWon) event.wins++;
  else rest(player, team);
  const changed = isWon ? occupy(player, team, city) : [city];
  // The result stands even when the player is off the map; he is merely not told of it here.
  if (!event.isOnMap) return;
  pushCities(player, changed);
  pushTeams(player);
  if (isWon) pushNews(player, oldCountry);
}

/** An attack that has been accepted; its battle may outlast the event. */
const defenseKind: BattleKind = {
  begin(player, cityId, attackers) {
    const { attack, teams, cities } = defense(player);
    const city = cities.get(cityId);
    const ids = teams.get(attack?.teamId ?? 0)?.generals ?? [];
    // The attackers must be exactly the generals of the accepted team as it is now, in whatever
    // order. If the team was changed after the attack was accepted, the battle does not begin.
    const isTeam = attackers.length === ids.length && attackers.every(({ general }) => ids.includes(general.id));
    if (!city || attack?.cityId !== cityId || attack.hasBegun || !isTeam) return undefined;
    // Keeps a second battle from starting on the same acceptance, and is what `end` looks for.
    attack.hasBegun = true;
    const { team, adviser } = garrisonOf(player, city);
    // The centre gives 1 + 1250 / 10,000 = 1.125, the other cities 1.05.
    const might = 1 + bonusOf(city) / WHOLE;
    const defenders = team.map((general) => enemyFighter(general.tid, { ...general, might }));
    const guards = GUARDS.tids.map((tid) => enemyFighter(tid, { level: levelOf(player), might: GUARDS.might }));
    return { defenders: defenders.length > 0 ? defenders : guards, adviserSkill: adviserSkillOf(adviser) };
  },

  end(player, { cityId }, isWon) {
    const { attack, teams, cities } = defense(player);
    const city = cities.get(cityId);
    const team = teams.get(attack?.teamId ?? 0);
    if (!city || !team || attack?.cityId !== cityId || !attack.hasBegun) return undefined;
    // Cleared before the result is handed back, so a second call for the same attack finds nothing
    // to pay.
    defense(player).attack = undefined;
    const award = [{ tid: SILVER, num: isWon ? PAY.win : PAY.defeat }];
    return {
      award,
      // Works with the city and team looked up above, because the noted attack is already gone by
      // now.
      afterwards() {
        give(player, award);
        settle(player, city, team, isWon);
      },
    };
  },
};

// Runs when the module is loaded; from then on battles of this type find their rules in the shared
// map.
battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_DEFENSE, defenseKind);

/** One of another country takes the city that the player has held for the shortest time. */
export function loseCity(player: Player): string | undefined {
  const { cities, teams, country } = defense(player);
  const city = [...cities.values()]
    .filter(({ holder }) => holder === player.id)
    .toSorted((a, b) => b.heldSince - a.heldSince)
    .at(0);
  const team = [...teams.values()].find(({ cityId }) => cityId === city?.id);
  // Any held city of another country will do: its holder and country become those of the lost city
  // as well.
  const winner = [...cities.values()].find((other) => other.country !== country && other.holder !== NOBODY);
  if (!city || !team || !winner) return '沒有守著的城池';
  // Has to come before the city is reassigned, since `leave` sets its holder to `NOBODY` and would
  // wipe out the new one.
  leave(player, team);
  rest(player, team);
  Object.assign(city, { country: winner.country, holder: winner.holder, heldSince: player.clock.now });
  if (!defense(player).isOnMap) return undefined;
  pushCities(player, [city]);
  pushTeams(player);
  return undefined;
}
