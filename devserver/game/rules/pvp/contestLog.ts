/*
 * Keeps the player's latest contest fights and turns them into the records and replays the client
 * asks for. Entries are stored from the player's point of view, with the other person and a flag
 * for who attacked; the records sent name an attacker and a defender instead. Each row holds its
 * two generals and its winner, so a replay needs no new decision and is set up to end the same
 * way. A rich player starts with made-up past fights, others with an empty log.
 */
import type { PlainFields } from '#core/codec/index';
import { BattleSide, PrepFightBattleConst, type WudaoLogSocketVo } from '#protocol';
import { CONTEST } from '../../../content/pvp/contestTables';
import { slice } from '../../feature';
import type { Player } from '../../Player';
import type { Person } from '../../people';
import { enemyFighter } from '../battle/Fighter';
import { roundStartOf } from '../battle/lineUp';
import { strongestOf } from '../battle/teams';
import type { General } from '../generals/General';
import { generalById } from '../generals/roster';
import { rivalsOf } from './rivals';

/** Two generals, of whom either may be missing, and the side that has won. */
export interface Row {
  /**
   * Missing if the attacking side had fewer generals than there are rows.
   */
  attacker: General | undefined;
  defender: General | undefined;
  winner: BattleSide;
}

export interface ContestFight {
  person: Person;
  /** Or else the person has attacked the player. */
  hasAttacked: boolean;
  /** Of each side before the fight, and what it moved. */
  attackerScore: number;
  /**
   * Signed: negative after a defeat, and 0 where the least score stopped the fall.
   */
  attackerGain: number;
  defenderScore: number;
  /**
   * What the defender lost, as a positive number, or 0 if he held.
   */
  defenderLoss: number;
  rows: readonly Row[];
}

interface Entry extends ContestFight {
  /**
   * Rises by one with each fight and is what the client names to see details or a replay.
   */
  id: number;
  time: number;
}

const KIND = PrepFightBattleConst.BATTLE_TYPE_BI_WU;
const KEPT = 20;
const HOUR = 3600;
/**
 * More than half of the five rows.
 */
const WON_ROWS = 3;
const MAX_SEED = 2 ** 31 - 1;
/** So that a replay ends as the row did. */
const REPLAY_MIGHT = { winner: 40, loser: 0.5 };
/**
 * Sent as `isReview`, to tell on which side the player stood.
 */
const SEEN_FROM = { attacker: 1, defender: 2 };

const { leastScore, points } = CONTEST;
/** One of every kind, the newest first. `own` are the rows that the player won; he had no more than `team` generals. */
const PAST = [
  { hasAttacked: true, own: [0, 1, 3], team: 5, attackerScore: 1460, attackerGain: points, defenderLoss: points },
  { hasAttacked: false, own: [2], team: 5, defenderScore: 1480, attackerGain: points, defenderLoss: points },
  { hasAttacked: false, own: [0, 1, 2, 4], team: 5, defenderScore: 1480, attackerGain: -points, defenderLoss: 0 },
  { hasAttacked: true, own: [0, 4], team: 5, attackerScore: 1500, attackerGain: -points, defenderLoss: 0 },
  { hasAttacked: true, own: [1], team: 3, attackerScore: leastScore, attackerGain: 0, defenderLoss: 0 },
];

export const isWonByAttacker = ({ rows }: Pick<ContestFight, 'rows'>) =>
  rows.filter(({ winner }) => winner === BattleSide.ATTACK).length >= WON_ROWS;

/**
 * Builds the entries from `PAST`, pairing each with the next of the rivals from the second on, so
 * at least six people are needed.
 */
function pastFights(player: Player): Entry[] {
  const ownTeam = strongestOf(player, 5).map((id) => generalById(player, id));
  return PAST.map(({ own, team, ...past }, place) => {
    const { person, score, team: others } = rivalsOf(player)[place + 1];
    // `own` lists rows won by the player, while a row stores the winning side, so the side depends
    // on who attacked.
    const [ownSide, otherSide] = past.hasAttacked
      ? [BattleSide.ATTACK, BattleSide.DEFENSE]
      : [BattleSide.DEFENSE, BattleSide.ATTACK];
    const rows = others.map((other, row): Row => {
      // In the entry with a team of 3, the player has no general in the last two rows.
      const mine = row < team ? ownTeam[row] : undefined;
      const [attacker, defender] = past.hasAttacked ? [mine, other] : [other, mine];
      return { attacker, defender, winner: own.includes(row) ? ownSide : otherSide };
    });
    // The fights lie 1, 6, 11, 16 and 21 hours back, so the newest comes first, as in the rest of
    // the log.
    const time = player.clock.now - HOUR * (1 + 5 * place);
    // Both scores start as the rival's, then `past` overwrites the player's side. In the first
    // entry the attacker gets 1460 and the defender keeps the rival's score. Ids run from 5 down
    // to 1, the newest highest.
    return { attackerScore: score, defenderScore: score, ...past, person, rows, time, id: PAST.length - place };
  });
}

const log = slice((player) => ({ entries: player.isRich ? pastFights(player) : [] }));

export const fightById = (player: Player, id: number) => log(player).entries.find((entry) => entry.id === id);

export function logFight(player: Player, fight: ContestFight): void {
  const own = log(player);
  // The newest entry stands first and has the highest id, so dropping old ones never leads to an
  // id being used twice. An empty log starts at 1, the made-up one goes on with 6.
  const id = (own.entries.at(0)?.id ?? 0) + 1;
  own.entries = [{ ...fight, id, time: player.clock.now }, ...own.entries].slice(0, KEPT);
}

export const logRecords = (player: Player): PlainFields<WudaoLogSocketVo>[] =>
  log(player).entries.map((entry) => {
    // Shaped like the fields of a person used below, so that the two can simply swap places.
    const own = { id: player.id, name: player.name, serverId: player.account.serverId };
    const [attacker, defender] = entry.hasAttacked ? [own, entry.person] : [entry.person, own];
    return {
      id: entry.id,
      time: entry.time,
      attResult: isWonByAttacker(entry) ? 1 : 0,
      attPlayerId: attacker.id,
      attGameId: attacker.serverId,
      attPlayerName: attacker.name,
      defPlayerId: defender.id,
      defGameId: defender.serverId,
      defPlayerName: defender.name,
      attScoreOld: entry.attackerScore,
      attAddScore: entry.attackerGain,
      defScoreOld: entry.defenderScore,
      defDecScore: entry.defenderLoss,
    };
  });

/** A missing general has neither id nor template. */
export const contestRecord = (general?: General) =>
  general
    ? { generalId: general.id, tid: general.tid, upgrade: general.step, awake: general.awaken, level: general.level }
    : { generalId: 0, tid: 0, upgrade: 0, awake: 0, level: 0 };

/** The fields that a verdict and a logged fight share. */
export const rowRecords = (rows: readonly Row[]) => ({
  resultList: rows.map(({ winner }) => winner),
  attGeneralList: rows.map(({ attacker }) => contestRecord(attacker)),
  defGeneralList: rows.map(({ defender }) => contestRecord(defender)),
});

/** Nothing for a row in which nobody has met. */
export function replayOf(player: Player, { hasAttacked, rows }: ContestFight, row: number) {
  // A row beyond the end gives the empty object, and thus no replay.
  const { attacker, defender, winner } = rows.at(row) ?? {};
  if (!attacker || !defender) return undefined;
  // The might depends on the logged winner and not on the side, so the stronger fighter in the
  // replay is the one who won the row.
  const fighter = (general: General, side: BattleSide) =>
    enemyFighter(general.tid, { ...general, might: side === winner ? REPLAY_MIGHT.winner : REPLAY_MIGHT.loser });
  return roundStartOf(fighter(attacker, BattleSide.ATTACK), fighter(defender, BattleSide.DEFENSE), {
    cityType: KIND,
    cityId: 0,
    randomSeed: player.random.between(0, MAX_SEED),
    isReview: hasAttacked ? SEEN_FROM.attacker : SEEN_FROM.defender,
  });
}
