/*
 * Ranks the player among his rivals by level, power or their best general's attribute, and lets
 * him worship others on those lists. Both kinds of people are first brought into one shape, from
 * which the rows are built and sorted anew for each request, so no ranking is stored. The only
 * state is the day's list of worships, which is pushed at login and at midnight. A worship is
 * checked against the freshly built rows before it is recorded and rewarded.
 */
import {
  C_RANK_LIST,
  C_RANK_PLAYER,
  C_WORSHIP_PLAYER,
  M_BE_WORSHIPED,
  M_HAS_WORSHIPED_PLAYER,
  M_RANK_LIST,
  M_RANK_PLAYER,
  M_UPDATE_RANK,
  M_WORSHIP_PLAYER,
  RankConst,
} from '#protocol';
import { generalRows } from '../../../content/generals/templates';
import { WORSHIP_AWARD } from '../../../content/pvp/common';
import { daily, on, type Rules } from '../../feature';
import { give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { guildOf, peopleOf } from '../../people';
import { type Attribute, attributesOf, KEY, valueIn } from '../generals/attributes';
import type { General } from '../generals/General';
import { generalsOf, totalsOf } from '../generals/roster';
import { powerSources, profile } from '../player';
import { rivalsOf } from './rivals';

const LISTS = Object.values(RankConst);
/** What the lists of generals rank. */
const ATTRIBUTES: Record<number, number> = {
  [RankConst.PAGE_FORCE]: KEY.force,
  [RankConst.PAGE_INTELLECT]: KEY.intellect,
  [RankConst.PAGE_COMMANDER]: KEY.marshal,
};

/**
 * The common shape of the player and his rivals, so that ranking needn't tell them apart.
 */
interface Contender {
  id: string;
  name: string;
  level: number;
  power: number;
  vipLevel: number;
  generals: readonly General[];
  /**
   * Belongs to the contender because the sums differ: the player's generals are totalled through
   * his roster, those of others from the general alone.
   */
  totalsOf(general: General): Attribute[];
}

const contendersOf = (player: Player): Contender[] => [
  {
    id: player.id,
    name: player.name,
    level: levelOf(player),
    power: powerSources.reduce((sum, source) => sum + source(player), 0),
    vipLevel: profile(player).vipLevel,
    generals: generalsOf(player),
    totalsOf: (general) => totalsOf(player, general),
  },
  ...rivalsOf(player).map(({ person, team }) => ({
    ...person,
    // No general is above his player.
    generals: team.map((general) => ({ ...general, level: Math.min(general.level, person.level) })),
    totalsOf: (general: General) => attributesOf(general),
  })),
];

/** Everyone's best general by that attribute. */
function championOf(contender: Contender, key: number) {
  const champions = contender.generals.map((general) => ({
    generalId: general.id,
    generalName: generalRows[general.tid].name,
    generalLevel: general.level,
    rankNum: valueIn(contender.totalsOf(general), key),
  }));
  // With equal values the general who came first stays ahead, as the sort is stable.
  return champions.sort((a, b) => b.rankNum - a.rankNum)[0];
}

function rowsOf(player: Player, type: number) {
  const rows = contendersOf(player).map((contender) => {
    const { id, name, level, power, vipLevel } = contender;
    const guild = guildOf(player, id);
    // Lists of generals carry the champion's id, name and level. The others rank the player
    // himself, with 0 as general; of these only the level list uses the level, any other type the
    // power.
    const ranked = ATTRIBUTES[type]
      ? championOf(contender, ATTRIBUTES[type])
      : { generalId: 0, rankNum: type === RankConst.PAGE_LV ? level : power };
    const owner = { playerId: id, playerName: name, playerLv: level, playerPower: power, vipLvl: vipLevel };
    return { ...owner, guildId: guild?.id ?? 0, guildName: guild?.name ?? '', ...ranked };
  });
  // Equal values are ordered by power: of two players at level 30, the one with 5000 power stands
  // above the one with 4000.
  return rows.sort((a, b) => b.rankNum - a.rankNum || b.playerPower - a.playerPower);
}

interface Worship {
  type: number;
  playerId: string;
  /**
   * 0 on the lists that rank players and not generals.
   */
  generalId: number;
}

const today = daily(() => ({ worshipped: [] as Worship[] }));

function pushWorshipped(player: Player): void {
  const { worshipped } = today(player);
  // Each list gets an entry even if nobody on it was worshipped, so the push replaces everything
  // known from the day before.
  const worshipInfoList = LISTS.map((type) => ({
    type,
    playerList: worshipped
      .filter((entry) => entry.type === type)
      .map(({ playerId, generalId }) => ({ playerId, genaralId: generalId })),
  }));
  player.send(M_HAS_WORSHIPED_PLAYER.of({ worshipInfoList }));
}

function worship(player: Player, { type, playerId, generalId }: Worship): boolean {
  // Serves for both ranking rows and recorded worships, as each has these two fields.
  const isSame = (row: { playerId: string; generalId: number }) =>
    row.playerId === playerId && row.generalId === generalId;
  const { worshipped } = today(player);
  // Refuses the player himself and any pair of player and general that the list doesn't show.
  const isRanked = playerId !== player.id && rowsOf(player, type).some(isSame);
  // The type counts as well, so the same person can be worshipped once on each list.
  if (!isRanked || worshipped.some((entry) => entry.type === type && isSame(entry))) return false;
  worshipped.push({ type, playerId, generalId });
  return give(player, WORSHIP_AWARD);
}

export const leaderboardRules: Rules = {
  name: 'leaderboards',
  login: pushWorshipped,
  midnight: pushWorshipped,
  requests: [
    on(C_RANK_LIST, (player, { type }) =>
      player.send(M_RANK_LIST.of({ type, rankInfoList: rowsOf(player, type.value) })),
    ),
    on(C_RANK_PLAYER, (player, { type }) => {
      const rows = rowsOf(player, type.value);
      // Always found, since the player is himself one of the contenders.
      const place = rows.findIndex(({ playerId }) => playerId === player.id);
      player.send(M_RANK_PLAYER.of({ type, id: place + 1, val: rows[place].rankNum }));
    }),
    on(C_WORSHIP_PLAYER, (player, { type, playerId, generalId }) => {
      // The id becomes text here, because rows and recorded worships hold it as a string.
      const isDone = worship(player, { type: type.value, playerId: playerId.toString(), generalId });
      player.send(M_WORSHIP_PLAYER.of({ type, playerId, generalId, result: Number(isDone) }));
    }),
  ],
  gm: [
    {
      cmd: 'add worship',
      desc: '受到N位諸侯膜拜',
      example: [3],
      run(player, count) {
        // Only sends the message and stores nothing. The list types are dealt out in turn,
        // starting over when there are more people than lists.
        const beWorshipedInfoList = peopleOf(player)
          .slice(0, count)
          .map(({ id, name }, place) => ({ type: LISTS[place % LISTS.length], id, name, time: player.clock.now }));
        player.send(M_BE_WORSHIPED.of({ beWorshipedInfoList }));
        return undefined;
      },
    },
    {
      cmd: 'update ranks',
      desc: '所有榜單有變化',
      example: [],
      run(player) {
        // Names all lists as changed; there is nothing to recompute, since rows are built when
        // asked for.
        player.send(M_UPDATE_RANK.of({ typeList: LISTS }));
        return undefined;
      },
    },
  ],
};
