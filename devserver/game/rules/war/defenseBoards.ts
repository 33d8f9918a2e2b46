// The rankings of the city defense, and what they and the successful fights bring.
import { type C_GAIN_FIGHT_SUCC, DefenseRankType, M_DEFENSE_END, M_DEFENSE_RANK, M_GAIN_FIGHT_SUCC } from '#protocol';
import { defenseAwardRows, defenseRankRows } from '../../../content/war/defenseTables';
import { type Amount, awardList, give, hasRoomFor } from '../../inventory';
import type { Player } from '../../Player';
import { COUNTRIES, defense, fightersOf } from './defenseState';

/**
 * Builds the country and player rankings of the city defense afresh from the event's state at each
 * call, so no stored board can go stale. Pushing the ranks only reads them, while the end of the
 * event turns the player's two places into awards. The tiers for won fights are paid apart from
 * the rankings, on request, and the event's `claimed` set remembers which ones are gone.
 */
const MOST_WINS = 9;

/** What one of the others has won: the strongest of a country the most. */
export function winsOf(player: Player, country: number, id: string): number {
  // Derived from the place in the country's list, so it stays the same between calls. The first of
  // country 1 has 9 - 1 - 0 = 8 wins, the second 6; the third of country 3 has 9 - 3 - 4 = 2. An
  // id not in the list gives 0.
  const place = fightersOf(player, country).findIndex((person) => person.id === id);
  return place < 0 ? 0 : Math.max(0, MOST_WINS - country - 2 * place);
}

const citiesOf = (player: Player, country: number) =>
  [...defense(player).cities.values()].filter((city) => city.country === country).length;

function countryRanking(player: Player) {
  // The sort is stable, so countries with equally many cities keep the order of `COUNTRIES` and
  // still get different ranks.
  return COUNTRIES.map((country) => ({ country, occupyNum: citiesOf(player, country) }))
    .toSorted((a, b) => b.occupyNum - a.occupyNum)
    .map((row, index) => ({ ...row, rank: index + 1 }));
}

/** The player stands in it from his first win. */
function playerRanking(player: Player) {
  const { wins, country } = defense(player);
  const own = {
    playerId: player.id,
    gameId: player.account.serverId,
    playerName: player.name,
    country,
    succTime: wins,
  };
  const others = COUNTRIES.flatMap((nation) =>
    fightersOf(player, nation).map(({ id, name, serverId }) => ({
      playerId: id,
      gameId: serverId,
      playerName: name,
      country: nation,
      succTime: winsOf(player, nation, id),
    })),
  );
  // Those without a win drop out before the ranks are given, so the ranks have no gaps. The
  // player's own row comes first, which puts him ahead of others with as many wins.
  return [own, ...others]
    .filter(({ succTime }) => succTime > 0)
    .toSorted((a, b) => b.succTime - a.succTime)
    .map((row, index) => ({ ...row, rank: index + 1 }));
}

export function pushRanks(player: Player): void {
  const { country, wins } = defense(player);
  player.send(
    M_DEFENSE_RANK.of({
      myOccupyNums: citiesOf(player, country),
      mySuccTime: wins,
      countryRankList: countryRanking(player),
      playerRankList: playerRanking(player),
    }),
  );
}

const rankAward = (type: DefenseRankType, rank: number): readonly Amount[] =>
  Object.values(defenseRankRows).find((row) => row.type === type && row.min_rank <= rank && rank <= row.max_rank)
    ?.reward ?? [];

/** What the event has brought a fighter; 0 is no place. */
export function pushEnd(player: Player): void {
  const { country } = defense(player);
  // A player without a guild has country 0, which is not among the ranked ones, and so ends with
  // rank 0.
  const countryRank = countryRanking(player).find((row) => row.country === country)?.rank ?? 0;
  const playerRank = playerRanking(player).find(({ playerId }) => playerId === player.id)?.rank ?? 0;
  const earned = [
    ...rankAward(DefenseRankType.Country, countryRank),
    ...rankAward(DefenseRankType.Personal, playerRank),
  ];
  // A full bag gets none of it, so none is shown.
  const award = hasRoomFor(player, earned) ? earned : [];
  give(player, award);
  player.send(M_DEFENSE_END.of({ country, countryRank, playerRank, awardList: awardList(award) }));
}

export function claimTier(player: Player, { id }: C_GAIN_FIGHT_SUCC): void {
  const { wins, claimed } = defense(player);
  const tier = defenseAwardRows[id.value];
  // `give` stands last because it pays: an unknown, claimed or unreached tier returns before
  // anything is handed out. When `give` refuses, the tier is not marked and can be claimed later.
  if (!tier || claimed.has(id.value) || wins < tier.dup_num || !give(player, tier.reward)) return;
  claimed.add(id.value);
  player.send(M_GAIN_FIGHT_SUCC.of({ id, awardList: awardList(tier.reward) }));
}
