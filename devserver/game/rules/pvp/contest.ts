/*
 * Answers the client's requests about the martial contest and wires them to their handlers. The
 * state lives in the ladder's standing, its daily counters and the log; the handlers here check
 * it, change it and send one answer, while preparing and deciding fights is left to the fights
 * module. A refused refresh, clearing or purchase still gets its answer, with result 0, whereas a
 * fight that can't be found or replayed gets a hint.
 */
import {
  C_CLEAR_REFRESH_CD,
  C_REFRESH_WUDAO_ENEMY,
  C_SEND_WUDAO_ENEMY,
  C_WATCH_WUDAO_REPORT,
  C_WUDAO_ADD_TIMES,
  C_WUDAO_CHALLENGE_PRE,
  C_WUDAO_CHALLENGE_START,
  C_WUDAO_INFO,
  C_WUDAO_LOG_DETAIL,
  C_WUDAO_RANK,
  C_WUDAO_REPORT_INFO,
  M_CLEAR_REFRESH_CD,
  M_REFRESH_WUDAO_ENEMY,
  M_SEND_WUDAO_ENEMY,
  M_WUDAO_ADD_TIMES,
  M_WUDAO_INFO,
  M_WUDAO_LOG_DETAIL,
  M_WUDAO_RANK,
  M_WUDAO_REPORT_INFO,
} from '#protocol';
import { CONTEST, CONTEST_HINTS } from '../../../content/pvp/contestTables';
import { on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import type { Person } from '../../people';
import { pay } from '../../wallet';
import { profile } from '../player';
import { fight, prepareFight } from './contestFights';
import {
  challengesUsed,
  contestStanding,
  countChallenge,
  offerOf,
  offerOthers,
  purchasesLeft,
  rankingOf,
  rankOf,
  seasonEndOf,
} from './contestLadder';
import { fightById, logRecords, replayOf, rowRecords } from './contestLog';

/**
 * Cuts only the list that is sent; the player's own rank is sent even if it lies beyond.
 */
const SHOWN_RANKS = 50;

/**
 * A cool-down that has passed stays in the standing, so it is turned into 0 here.
 */
function pushInfo(player: Player): void {
  const { score, nextRefresh } = contestStanding(player);
  player.send(
    M_WUDAO_INFO.of({
      endTime: seasonEndOf(player),
      todayTotalChallenge: CONTEST.challenges,
      todayHadChallenge: challengesUsed(player),
      nextRefreshTime: nextRefresh > player.clock.now ? nextRefresh : 0,
      myScore: score,
      addChallengeCost: CONTEST.challengePrice,
      clearRefreshCost: CONTEST.clearPrice,
      leftBuyChallenge: purchasesLeft(player),
    }),
  );
}

/**
 * Without a person the record describes the player himself, as in the ranking. The others show
 * their first general as avatar and have no frame.
 */
const playerRecord = (player: Player, rank: number, score: number, person?: Person) => ({
  rank,
  score,
  playerId: person?.id ?? player.id,
  gameId: person?.serverId ?? player.account.serverId,
  playerName: person?.name ?? player.name,
  playerAvatar: person?.generals[0] ?? profile(player).avatar,
  playerFrame: person ? 0 : profile(player).frame,
});

function pushOffer(player: Player): void {
  const wudaoEnemyList = offerOf(player).map(({ person, score }) =>
    playerRecord(player, rankOf(player, person), score, person),
  );
  player.send(M_SEND_WUDAO_ENEMY.of({ wudaoEnemyList }));
}

function pushRanking(player: Player): void {
  const wudaoRankList = rankingOf(player)
    .slice(0, SHOWN_RANKS)
    .map(({ person, score, rank }) => playerRecord(player, rank, score, person));
  player.send(M_WUDAO_RANK.of({ myRank: rankOf(player), wudaoRankList }));
}

/**
 * Only refreshes that succeed are counted, and each even one starts the cool-down: the 1st leaves
 * the way free, the 2nd blocks the 3rd until the time has passed or gold has cleared it.
 */
function refresh(player: Player): void {
  const own = contestStanding(player);
  const { now } = player.clock;
  const isDone = own.isOpen && own.nextRefresh <= now;
  if (isDone) {
    offerOthers(player);
    own.refreshes++;
    if (own.refreshes % 2 === 0) own.nextRefresh = now + CONTEST.cooldown;
  }
  player.send(M_REFRESH_WUDAO_ENEMY.of({ result: Number(isDone) }));
}

function clearCooldown(player: Player): void {
  const own = contestStanding(player);
  // Paying comes last in the chain, so no gold is taken when the season is closed or no cool-down
  // is running.
  const isDone = own.isOpen && own.nextRefresh > player.clock.now && pay(player, { goldCoin: CONTEST.clearPrice });
  // The count of refreshes stays as it is, so after clearing the next refresh is an odd one and
  // free of a cool-down.
  if (isDone) own.nextRefresh = 0;
  player.send(M_CLEAR_REFRESH_CD.of({ result: Number(isDone) }));
}

function buyChallenge(player: Player): void {
  // At least one challenge must have been used; otherwise the used count would fall below 0 and
  // the player would have more than the daily number left.
  const isWanted = contestStanding(player).isOpen && purchasesLeft(player) > 0 && challengesUsed(player) > 0;
  const isDone = isWanted && pay(player, { goldCoin: CONTEST.challengePrice });
  if (isDone) countChallenge(player, 'bought');
  player.send(M_WUDAO_ADD_TIMES.of({ result: Number(isDone) }));
}

export const contestRules: Rules = {
  name: 'contest',
  requests: [
    on(C_WUDAO_INFO, pushInfo),
    on(C_SEND_WUDAO_ENEMY, pushOffer),
    on(C_WUDAO_RANK, pushRanking),
    on(C_REFRESH_WUDAO_ENEMY, refresh),
    on(C_CLEAR_REFRESH_CD, clearCooldown),
    on(C_WUDAO_ADD_TIMES, buyChallenge),
    on(C_WUDAO_CHALLENGE_PRE, prepareFight),
    on(C_WUDAO_CHALLENGE_START, fight),
    on(C_WUDAO_REPORT_INFO, (player) => player.send(M_WUDAO_REPORT_INFO.of({ reportList: logRecords(player) }))),
    on(C_WUDAO_LOG_DETAIL, (player, { id }) => {
      const entry = fightById(player, id);
      // An id stops being found once newer fights have pushed its entry out of the log.
      if (entry) player.send(M_WUDAO_LOG_DETAIL.of({ id, ...rowRecords(entry.rows) }));
      else player.hint(CONTEST_HINTS.noLog);
    }),
    on(C_WATCH_WUDAO_REPORT, (player, { id, roundId }) => {
      const entry = fightById(player, id);
      // Rounds count from 1 in the request, rows from 0 in the log.
      const replay = entry && replayOf(player, entry, roundId.value - 1);
      if (replay) player.send(replay);
      else player.hint(CONTEST_HINTS.noLog);
    }),
  ],
  gm: [
    {
      cmd: 'set contest open',
      desc: '群英比武：1開啟賽季，0關閉',
      example: [0],
      run(player, isOpen) {
        // Only the flag changes. Score and stored offer outlast a closed season, but while it is
        // closed the offer reads as empty, which also refuses every fight.
        contestStanding(player).isOpen = isOpen !== 0;
      },
    },
  ],
};
