/*
 * Answers the arena's requests: the info page, a new set of opponents, the defence team, buying
 * and checking challenges, reports and the ranking. Asking for the info or for other opponents
 * stores an offer in the player's standing, and `check` accepts only an opponent from that offer.
 * A passed check leaves its rank in `checked`, where the arena's battle kind picks it up when the
 * fight begins. The battle itself and the change of ranks are handled there, not in these
 * handlers.
 */
import {
  C_ARENA_INFO,
  C_ARENA_RANK,
  C_ARENA_REPORT,
  C_BUY_CHALLENGE,
  C_CHALLENGE_BEFORE,
  C_CHANGE_ENEMY,
  C_CHANGE_GENERAL,
  M_ARENA_INFO,
  M_ARENA_RANK,
  M_ARENA_REPORT,
  M_BUY_CHALLENGE,
  M_CHALLENGE_BEFORE,
  M_CHANGE_ENEMY,
  M_CONFIRM_GENERAL,
  PrepFightBattleConst,
} from '#protocol';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { honorOfRank, LAST_RANK } from '../../../content/pvp/arenaTables';
import { on, type Rules } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { battleKinds } from '../battle/kinds';
import { teamOf } from '../battle/teams';
import { generalById } from '../generals/roster';
import { powerSources } from '../player';
import { arenaKind, checked, teamOnOffer } from './arenaKind';
import {
  addChallenge,
  challengePrice,
  challengesLeft,
  offerNext,
  offerOthers,
  purchasesLeft,
  standing,
  takeRank,
} from './arenaLadder';
import { reports } from './arenaReports';
import { type Rival, rivalsOf } from './rivals';

// Done as the module loads, so the battle rules can find the arena under the type that a fight
// request names.
battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_ARENA, arenaKind);

const HONOR = 100_004;
/**
 * Players ranked below this see their own rank in `myRank`, not as a row.
 */
const SHOWN_RANKS = 50;
/**
 * One week in seconds.
 */
const SEASON = 7 * 24 * 3600;

/**
 * The team depends on the stored offer, whose last rival shows a single general. So the offer must
 * be stored before its records are built.
 */
const enemyRecord = (player: Player, rival: Rival) => ({
  playerId: rival.person.id,
  playerName: rival.person.name,
  playerAvatar: rival.person.generals[0],
  rank: rival.arenaRank,
  generalId: teamOnOffer(player, rival).map(({ tid, level, awaken, quality }) => ({
    generalId: tid,
    upgrade: level,
    awake: awaken,
    upQuality: quality,
  })),
});

function pushInfo(player: Player): void {
  const { rank, best, team, adviser } = standing(player);
  // The season's end is the next multiple of a week. With now at 1000000, the remainder is 395200,
  // the season began at 604800 and it ends at 1209600. Exactly on the boundary, a full week lies
  // ahead.
  const { now } = player.clock;
  player.send(
    M_ARENA_INFO.of({
      generalId: team,
      counsellorGeneralId: adviser,
      myRank: rank,
      myTopRank: best,
      leftChallenge: challengesLeft(player),
      leftBuyChallenge: purchasesLeft(player),
      buyGold: challengePrice,
      randList: offerNext(player).map((rival) => enemyRecord(player, rival)),
      // One season follows the other.
      seasonEndTime: now - (now % SEASON) + SEASON,
    }),
  );
}

function setDefenceTeam(player: Player, { generalId, counsellorGeneralId }: C_CHANGE_GENERAL): void {
  // An adviser of 0 means none and passes; any other must be one of the player's generals.
  const isValid = teamOf(player, generalId) && (counsellorGeneralId === 0 || generalById(player, counsellorGeneralId));
  if (!isValid) {
    player.hint(REFUSAL.noGeneral);
    return;
  }
  // The team is copied, so the standing does not share its array with the message.
  Object.assign(standing(player), { team: [...generalId], adviser: counsellorGeneralId });
  player.send(M_CONFIRM_GENERAL.of({ generalId, counsellorGeneralId }));
}

function check(player: Player, { challengeRank, playerId, generalId }: C_CHALLENGE_BEFORE): void {
  // There is no offer before the first request for one, nor after a change of rank; the check then
  // fails.
  const rival = standing(player).offer?.find(({ arenaRank }) => arenaRank === challengeRank);
  // The id is compared as well as the rank, because ranks change hands and the client may show an
  // older holder.
  const isThere = rival?.person.id === playerId.toString();
  const passes = isThere && challengesLeft(player) > 0 && teamOf(player, generalId) !== undefined;
  // A failed check also wipes an earlier passed one. No challenge is spent here; that happens when
  // the battle begins.
  checked(player).rank = passes ? challengeRank : 0;
  player.send(M_CHALLENGE_BEFORE.of({ challengeRank, checkResult: Number(passes) }));
}

function buyChallenge(player: Player): void {
  // The purchases are looked at first, so no gold is taken once they have run out.
  const isBought = purchasesLeft(player) > 0 && pay(player, { goldCoin: challengePrice });
  if (isBought) addChallenge(player);
  player.send(M_BUY_CHALLENGE.of({ result: Number(isBought) }));
}

function pushRanking(player: Player): void {
  const { rank: ownRank } = standing(player);
  const fight = powerSources.reduce((sum, source) => sum + source(player), 0);
  const honorAt = (rank: number) => awardList([{ tid: HONOR, num: honorOfRank(rank) }]);
  const others = rivalsOf(player).map(({ person, arenaRank: rank }) => ({
    rank,
    playerId: person.id,
    playerName: person.name,
    fight: person.power,
  }));
  // An unranked player has rank 0, which would sort him to the very top, so he gets no row.
  const own = ownRank ? [{ rank: ownRank, playerId: player.id, playerName: player.name, fight }] : [];
  // Cutting the list before the awards are added means they are worked out for the shown rows
  // alone.
  const rank = [...own, ...others]
    .sort((a, b) => a.rank - b.rank)
    .slice(0, SHOWN_RANKS)
    .map((row) => ({ ...row, award: honorAt(row.rank) }));
  player.send(M_ARENA_RANK.of({ myRank: ownRank, myFight: fight, myAward: ownRank ? honorAt(ownRank) : [], rank }));
}

export const arenaRules: Rules = {
  name: 'arena',
  requests: [
    on(C_ARENA_INFO, pushInfo),
    on(C_CHANGE_ENEMY, (player) => {
      // `offerOthers` stores its choice as the new offer, so these opponents can be challenged at
      // once and the former ones no longer.
      const randList = offerOthers(player).map((rival) => enemyRecord(player, rival));
      player.send(M_CHANGE_ENEMY.of({ randList }));
    }),
    on(C_CHANGE_GENERAL, setDefenceTeam),
    on(C_BUY_CHALLENGE, buyChallenge),
    on(C_CHALLENGE_BEFORE, check),
    on(C_ARENA_REPORT, (player) => player.send(M_ARENA_REPORT.of({ reportList: reports(player).list }))),
    on(C_ARENA_RANK, pushRanking),
  ],
  gm: [
    {
      cmd: 'set arena rank',
      desc: '設定演武場名次，0為未上榜',
      example: [120],
      run(player, rank) {
        if (rank < 0 || rank > LAST_RANK) return `0 - ${LAST_RANK}`;
        // Swaps ranks with the holder and drops the offer, but leaves the best rank to the lines
        // below.
        takeRank(player, rank);
        const own = standing(player);
        // A best of 0 means none, hence the fallback before taking the minimum. A best of 120
        // survives a new rank of 200, no best becomes 200, and rank 0 clears it.
        own.best = rank === 0 ? 0 : Math.min(own.best || rank, rank);
      },
    },
  ],
};
