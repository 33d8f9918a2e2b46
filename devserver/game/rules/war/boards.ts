// The rankings of the country war and the posts of a guild, all made of the war's state.
import {
  C_COUNTRY_WAR_JOB,
  C_COUNTRY_WAR_KILL_AWARD,
  C_COUNTRY_WAR_KILL_INFO,
  C_COUNTRY_WAR_KILL_RANK,
  C_COUNTRY_WAR_SCORE_RANK,
  M_COUNTRY_WAR_JOB,
  M_COUNTRY_WAR_KILL_AWARD,
  M_COUNTRY_WAR_KILL_INFO,
  M_COUNTRY_WAR_KILL_RANK,
  M_COUNTRY_WAR_SCORE_RANK,
  M_COUNTRY_WAR_UPDATE,
  WarUpdateType,
} from '#protocol';
import { warCityRows } from '../../../content/war/cityRows';
import { killAwards, officerRows } from '../../../content/war/tables';
import { on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { guildOf, guildsOf, peopleOf, personOf } from '../../people';
import { profile } from '../player';
import { countryWar } from './countryState';

const DAY = 24 * 3600;
const RANKED_PEOPLE = 20;
/** What a beaten army and a held city, by its kind, bring. */
const KILL_SCORE = 20;
const CITY_SCORE = 100;

/**
 * Counts the awards already claimed, which is also the index of the next one in `killAwards`. They
 * are therefore taken strictly in table order.
 */
const claims = slice(() => ({ killAwards: 0 }));

/**
 * Ownership is read from the cities on each call, so a conquest shows at once in scores and posts
 * without any further bookkeeping.
 */
const citiesOf = (player: Player, guildId: string) =>
  [...countryWar(player).cities.values()].filter(({ owner }) => owner === guildId);

/**
 * The others' kills follow from their place: 84 for the first, 80 for the second, down to 8 for
 * the twentieth. The player is added last and the sort is stable, so he stands behind anyone with
 * equal kills; without kills he is left out.
 */
function killRanking(player: Player) {
  const { kills } = countryWar(player);
  const others = peopleOf(player)
    .slice(0, RANKED_PEOPLE)
    .map(({ name, guildName }, place) => ({ playerName: name, guildName, killNum: 84 - 4 * place, isOwn: false }));
  const own = { playerName: player.name, guildName: guildOf(player)?.name ?? '', killNum: kills, isOwn: true };
  return [...others, ...(kills > 0 ? [own] : [])].toSorted((a, b) => b.killNum - a.killNum);
}

/** 0 for a player without kills. */
const killPlace = (player: Player) => killRanking(player).findIndex(({ isOwn }) => isOwn) + 1;

export function pushKills(player: Player): void {
  const { kills } = countryWar(player);
  // The id counts from 1 and names the next award, so it starts at 1 with nothing claimed.
  const achieveId = claims(player).killAwards + 1;
  player.send(M_COUNTRY_WAR_KILL_INFO.of({ achieveId, killNum: kills, killRank: killPlace(player) }));
}

/** The client asks for the ranking itself. */
export const pushScoreChange = (player: Player) =>
  player.send(M_COUNTRY_WAR_UPDATE.of({ type: WarUpdateType.ScoreRank }));

function claimKillAward(player: Player): void {
  const own = claims(player);
  const next = killAwards.at(own.killAwards);
  // `give` stands last because it is the one check with an effect. Past the end of the table, with
  // too few kills or when giving fails, the request ends without an answer.
  if (!next || countryWar(player).kills < next.amount || !give(player, next.award)) return;
  own.killAwards++;
  player.send(M_COUNTRY_WAR_KILL_AWARD.of({ awardList: awardList(next.award) }));
  pushKills(player);
}

function pushScores(player: Player): void {
  const score = KILL_SCORE * countryWar(player).kills;
  const own = guildOf(player);
  const ranking = guildsOf(player)
    .map((guild) => {
      // A city brings 100 times its type, so two cities of types 1 and 3 bring 400.
      const held = citiesOf(player, guild.id).reduce((sum, { id }) => sum + CITY_SCORE * warCityRows[id].type, 0);
      // The player's kills count for his guild alone. The guild is compared by identity, so
      // `guildOf` must return the same object that `guildsOf` lists.
      return { guildId: guild.id, guildName: guild.name, score: held + (guild === own ? score : 0) };
    })
    .toSorted((a, b) => b.score - a.score)
    .map((row, index) => ({ ...row, rank: index + 1 }));
  // `score` is the player's own share from kills, without the cities of his guild. His guild's
  // rank is 0 if he has none, and the awards are announced for the end of the day.
  player.send(
    M_COUNTRY_WAR_SCORE_RANK.of({
      score,
      scoreRank: ranking.find(({ guildId }) => guildId === own?.id)?.rank ?? 0,
      scoreRankList: ranking,
      awardSendTime: player.clock.startOfDay + DAY,
    }),
  );
}

/** A guild reaches a tier by its cities; its members take the posts in their order. */
function pushPosts(player: Player): void {
  const guild = guildOf(player);
  const held = guild ? citiesOf(player, guild.id).length : 0;
  // Takes the last row whose need is met, which is the highest tier as long as the rows are sorted
  // by rising `active`. If none is met, type 0 goes out with no posts.
  const tier = officerRows.findLast(({ active }) => active <= held);
  // A member whom `personOf` does not find is taken to be the player himself.
  const holders = (guild?.members ?? []).map(({ id }) => {
    const person = personOf(player, id);
    return person
      ? { playerName: person.name, playerAvatar: person.generals[0] }
      : { playerName: player.name, playerAvatar: profile(player).avatar };
  });
  // Cutting the posts to the number of members gives each listed post a holder; surplus posts are
  // left out, and surplus members get none.
  const posts = tier?.officerList.slice(0, holders.length) ?? [];
  const playerJobList = posts.map(({ tid }, index) => ({ rank: tid, ...holders[index] }));
  player.send(M_COUNTRY_WAR_JOB.of({ type: tier?.type ?? 0, playerJobList }));
}

export const warBoardRules: Rules = {
  name: 'warBoards',
  requests: [
    on(C_COUNTRY_WAR_KILL_INFO, pushKills),
    on(C_COUNTRY_WAR_KILL_RANK, (player) => {
      // Ranks come from the same ranking that `killPlace` searches, so the player's row and his
      // reported place agree.
      const killRankList = killRanking(player).map((row, index) => ({ ...row, rank: index + 1 }));
      const { kills } = countryWar(player);
      player.send(M_COUNTRY_WAR_KILL_RANK.of({ killNum: kills, killRank: killPlace(player), killRankList }));
    }),
    on(C_COUNTRY_WAR_KILL_AWARD, claimKillAward),
    on(C_COUNTRY_WAR_SCORE_RANK, pushScores),
    on(C_COUNTRY_WAR_JOB, pushPosts),
  ],
};
