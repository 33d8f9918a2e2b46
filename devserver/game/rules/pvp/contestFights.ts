// The fights of the martial contest, which the server decides row by row.
import {
  BattleSide,
  type C_WUDAO_CHALLENGE_PRE,
  type C_WUDAO_CHALLENGE_START,
  M_WUDAO_CHALLENGE_PRE,
  M_WUDAO_CHALLENGE_START,
} from '#protocol';
import { CONTEST, CONTEST_HINTS } from '../../../content/pvp/contestTables';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { enemyFighter } from '../battle/Fighter';
import { strongestOf, teamOf } from '../battle/teams';
import { powerOf } from '../generals/attributes';
import type { General } from '../generals/General';
import { generalById, totalsOf } from '../generals/roster';
import { openSlotsOf } from '../modes/outingsParty';
import { challengesLeft, contestStanding, countChallenge, offerOf, rankOf } from './contestLadder';
import { type ContestFight, contestRecord, isWonByAttacker, logFight, type Row, rowRecords } from './contestLog';
import type { Rival } from './rivals';

/**
 * The item handed out after each fight, won or lost; the answer to the client carries only the
 * amount.
 */
const COIN = 100_029;
/** The higher, the less is left to chance. */
const WEIGHT_OF_POWER = 3;

/**
 * Only someone on the current offer can be challenged. The id in the request is compared by its
 * text, as a person's id is a string.
 */
const rivalOnOffer = (player: Player, playerId: { toString(): string }) =>
  offerOf(player).find(({ person }) => person.id === playerId.toString());

/** The team of the last fight, or else the strongest who may go. */
function lineUpOf(player: Player): number[] {
  // Generals whom the player no longer has drop out of the remembered team.
  const last = contestStanding(player).team.filter((id) => generalById(player, id));
  return last.length > 0 ? last : strongestOf(player, openSlotsOf(player));
}

/**
 * Shows both line-ups before a fight. It uses up no challenge and remembers no team; that happens
 * only when the fight starts.
 */
export function prepareFight(player: Player, { playerId }: C_WUDAO_CHALLENGE_PRE): void {
  const rival = rivalOnOffer(player, playerId);
  if (!rival || challengesLeft(player) <= 0) {
    player.hint(rival ? CONTEST_HINTS.noChallengeLeft : CONTEST_HINTS.noRival);
    return;
  }
  player.send(
    M_WUDAO_CHALLENGE_PRE.of({
      playerId,
      attGeneralCounselor: contestStanding(player).adviser,
      defGeneralCounselor: 0,
      attRank: rankOf(player),
      defRank: rankOf(player, rival.person),
      attGeneralList: lineUpOf(player),
      defGeneralList: rival.team.map(contestRecord),
    }),
  );
}

/** An empty row is lost; else power counts, and chance. */
function decide(player: Player, attacker: General | undefined, defender: General): BattleSide {
  if (!attacker) return BattleSide.DEFENSE;
  // Cubing widens the gap: powers of 200 and 100 weigh 8 to 1, so with an even draw the stronger
  // wins about 89% of such rows instead of 67%.
  const own = powerOf(totalsOf(player, attacker)) ** WEIGHT_OF_POWER;
  const other = powerOf(enemyFighter(defender.tid, defender).attributes()) ** WEIGHT_OF_POWER;
  return player.random.next() * (own + other) < own ? BattleSide.ATTACK : BattleSide.DEFENSE;
}

/** Moves the scores of both sides; nobody falls below the least one. */
function settle(player: Player, rival: Rival, rows: readonly Row[]): ContestFight {
  const own = contestStanding(player);
  const isWon = isWonByAttacker({ rows });
  // Taken before anything moves, since both scores are changed in place below.
  const [attackerScore, defenderScore] = [own.score, rival.score];
  // With a least score of 1000 and 20 points, a defeat at 1010 leads to 1000, not 990.
  const moved = (score: number, isRising: boolean) =>
    Math.max(CONTEST.leastScore, score + (isRising ? CONTEST.points : -CONTEST.points));
  own.score = moved(own.score, isWon);
  own.best = Math.max(own.best, own.score);
  // The rival's record is the one the ranking reads, so his loss shows there at once. When he
  // wins, his score stays the same.
  if (isWon) rival.score = moved(rival.score, false);
  // Worked out from the scores after the limit, so the log shows what really moved: -10 in the
  // case of 1010, and 0 for someone already at the least score.
  const attackerGain = own.score - attackerScore;
  const defenderLoss = defenderScore - rival.score;
  return { person: rival.person, hasAttacked: true, attackerScore, attackerGain, defenderScore, defenderLoss, rows };
}

/** Empty lists refuse the fight. */
export function fight(player: Player, request: C_WUDAO_CHALLENGE_START): void {
  const { playerId, attGeneralCounselor: adviser, attGeneralList: ids } = request;
  const rival = rivalOnOffer(player, playerId);
  // A team larger than the open slots is refused before its generals are looked up.
  const team = ids.length <= openSlotsOf(player) ? teamOf(player, ids) : undefined;
  const hasAdviser = adviser === 0 || generalById(player, adviser);
  if (!rival || !team || !hasAdviser || challengesLeft(player) <= 0) {
    // Nothing has been changed up to here, so a refusal costs neither a challenge nor the
    // remembered team.
    player.send(M_WUDAO_CHALLENGE_START.of({}));
    return;
  }
  countChallenge(player, 'fought');
  // From now on the player appears in the ranking, and this team is proposed for his next fight.
  Object.assign(contestStanding(player), { team: [...ids], adviser, hasFought: true });
  // The rival's team sets the number of rows. General meets general by position, so a shorter team
  // of the player leaves the last rows without an attacker, and those are lost.
  const rows = rival.team.map((defender, row): Row => {
    // A copy, for the log must show him as he was.
    const attacker = team.at(row) && { ...team[row] };
    return { attacker, defender, winner: decide(player, attacker, defender) };
  });
  // Must come before logging, as it moves the scores and builds the entry that the log keeps.
  const entry = settle(player, rival, rows);
  const isWon = isWonByAttacker(entry);
  logFight(player, entry);
  const addWudaoCoin = isWon ? CONTEST.coins.win : CONTEST.coins.defeat;
  give(player, [{ tid: COIN, num: addWudaoCoin }]);
  player.send(
    M_WUDAO_CHALLENGE_START.of({
      result: Number(isWon),
      oldScore: entry.attackerScore,
      newScore: contestStanding(player).score,
      addWudaoCoin,
      ...rowRecords(rows),
    }),
  );
}
