/*
 * Runs a board game in which a roll moves a figure and opens the box of every square it passes.
 * Each player has a board, which belongs to one day, and a log, which outlives it. A board of
 * yesterday can be neither rolled on nor reset until the info request replaces it; midnight only
 * sends it marked as old. Rolls cost a free roll, dice or gold, and a finished board can be reset
 * for gold while resets remain.
 */
import * as msg from '#protocol';
import {
  DICE_BOXES,
  DICE_PASS_AWARD,
  DICE_PER_ROLL,
  DICE_PRICES,
  DICE_SQUARES,
} from '../../../content/activities/diceBoardGoods';
import { DICE_ITEM } from '../../../content/activities/diceItem';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { on, type Rules, slice } from '../../feature';
import { type Amount, awardList, BAG_HINTS, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { DrawLog } from '../recruit/DrawLog';
import { addActivityScore } from './ranked';

const FACES = 6;
/**
 * Squares are numbered from 1, so the last number equals the length.
 */
const LAST = DICE_SQUARES.length;
/**
 * The day is stored with the board so that a later day can be told apart from it.
 */
const newDay = (player: Player) => ({ day: player.clock.startOfDay, pos: 1, freeRolls: 2, resets: 2 });

const stateOf = slice((player) => {
  // Picks a prize from the log id alone, so the same id always gives the same one: with 4 awards,
  // id 6 gives the one at index 2.
  const strangersGain = (logId: number) => {
    const { awardList: awards } = DICE_BOXES[msg.DICE_BOX_TYPE.MIDLE_BOX];
    return { awardList: awardList([awards[logId % awards.length]]) };
  };
  return { board: newDay(player), log: new DrawLog(player, strangersGain) };
});
type LogEntries = ReturnType<ReturnType<typeof stateOf>['log']['all']>;

/** The board stays that of yesterday until the client asks for it. */
const isOfYesterday = (player: Player) => stateOf(player).board.day !== player.clock.startOfDay;

/** The oldest first: everybody's, and the player's own. */
function logsOf(player: Player, entries: LogEntries) {
  // The log lists the newest first. The reversal works on the array that map has just made, so the
  // log's own order is untouched.
  const all = entries.map(({ playerName: name, ...entry }) => ({ ...entry, name })).reverse();
  return { all, own: all.filter(({ playerId }) => playerId === player.id) };
}

function pushBoard(player: Player): void {
  const { board, log } = stateOf(player);
  const { all, own } = logsOf(player, log.all());
  player.send(
    msg.M_DICE_INFO.of({
      resetType: Number(isOfYesterday(player)),
      freeNum: board.freeRolls,
      resetNum: board.resets,
      pos: board.pos,
      logList: all,
      logListPrivate: own,
    }),
  );
}

/**
 * A big box gives all its awards, any other box one at random, and an empty one nothing. Square
 * numbers start at 1, hence the shift into the table.
 */
function openBox(player: Player, square: number): Amount[] {
  const { type } = DICE_SQUARES[square - 1];
  const { awardList: awards } = DICE_BOXES[type];
  if (type === msg.DICE_BOX_TYPE.BIG_BOX || awards.length === 0) return awards;
  return [awards[player.random.between(0, awards.length - 1)]];
}

/** Takes a free roll, else a die, else gold. */
function payRoll(player: Player): boolean {
  // Spends as it checks, so it must run only when nothing else can refuse the roll.
  const { board } = stateOf(player);
  if (board.freeRolls > 0) {
    board.freeRolls--;
    return true;
  }
  // Gold is tried only when the dice cannot be taken; false means that neither was enough.
  return take(player, [{ tid: DICE_ITEM, num: DICE_PER_ROLL }]) || pay(player, { goldCoin: DICE_PRICES.roll });
}

/** Returns the hint of a refusal, or nothing when the figure has moved. */
function roll(player: Player): number | undefined {
  const { board, log } = stateOf(player);
  if (board.pos === LAST || isOfYesterday(player)) return CLAIM_HINTS.notEarned;
  const value = player.random.between(1, FACES);
  // A throw past the end stops there: from LAST - 2, a 5 moves two squares.
  const target = Math.min(board.pos + value, LAST);
  // Every square on the way opens, not just the one landed on: from 4, a throw of 3 opens 5, 6 and
  // 7.
  const steps = Array.from({ length: target - board.pos }, (_, step) => {
    const index = board.pos + step + 1;
    return { index, gain: openBox(player, index) };
  });
  // The award for finishing joins the gain here, so the room check covers it; it appears in
  // neither the steps nor the log.
  const gain = [...steps.flatMap((step) => step.gain), ...(target === LAST ? DICE_PASS_AWARD : [])];
  // Room is checked before payment, so a full bag costs nothing and leaves the figure where it is.
  if (!hasRoomFor(player, gain)) return BAG_HINTS.full;
  if (!payRoll(player)) return BAG_HINTS.notEnough;
  give(player, gain);
  board.pos = target;
  for (const step of steps) if (step.gain.length > 0) log.add({ awardList: awardList(step.gain) });
  // Scores the number thrown, even when the end of the board cut the move short.
  addActivityScore(player, 'dice', value);
  const stepList = steps.map((step) => ({ index: step.index, awardList: awardList(step.gain) }));
  player.send(msg.M_DICE_ROLL.of({ value, stepList }));
  return undefined;
}

function reset(player: Player): void {
  const { board } = stateOf(player);
  // Rolls stop at the last square, so a reset is the way to go on within the same day.
  const canReset = board.pos === LAST && board.resets > 0 && !isOfYesterday(player);
  if (canReset && pay(player, { goldCoin: DICE_PRICES.reset })) {
    board.resets--;
    // Free rolls are not refilled; those already used stay used until the next day.
    board.pos = 1;
    pushBoard(player);
  } else player.hint(CLAIM_HINTS.notEarned);
}

export const diceBoardRules: Rules = {
  name: 'diceBoard',
  midnight: pushBoard,
  requests: [
    on(msg.C_DICE_INFO, (player) => {
      // Replaces the whole board, so unused rolls and resets of the old day are lost. The log
      // stays.
      if (isOfYesterday(player)) stateOf(player).board = newDay(player);
      pushBoard(player);
    }),
    on(msg.C_DICE_ROLL, (player) => {
      const refusal = roll(player);
      if (refusal) player.hint(refusal);
    }),
    on(msg.C_DICE_RESET, reset),
    // The figure moves by the rolls alone.
    on(msg.C_DICE_INDEX, () => undefined),
    on(msg.C_UPDATE_DICE_LOG, (player) => {
      // The news is read once and split into both messages, since a second reading would come back
      // empty.
      const { all, own } = logsOf(player, stateOf(player).log.news());
      player.send(msg.M_UPDATE_DICE_LOG.of({ logList: all }));
      player.send(msg.M_UPDATE_PRI_DICE_LOG.of({ logList: own }));
    }),
  ],
  gm: [
    {
      cmd: 'set dice square',
      desc: '移動棋盤上的棋子（格數）',
      example: [LAST - 1],
      // Moves the figure without opening boxes or spending a roll. From LAST - 1, any throw then
      // finishes the board.
      run(player, square) {
        if (square < 1 || square > LAST) return '沒有這一格';
        stateOf(player).board.pos = square;
        pushBoard(player);
        return undefined;
      },
    },
  ],
};
