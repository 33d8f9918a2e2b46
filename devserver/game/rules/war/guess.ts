// The guessing game of those who may not fight in the city defense.
import {
  C_DEFENSE_GUESS_BATTLE,
  C_DEFENSE_GUESS_INFO,
  C_DEFENSE_GUESS_ONE,
  DefenseStateType,
  M_DEFENSE_GUESS_BATTLE,
  M_DEFENSE_GUESS_INFO,
  M_DEFENSE_GUESS_ONE,
  NOBODY,
} from '#protocol';
import { defenseCityRows } from '../../../content/war/defenseTables';
import { guessRows } from '../../../content/war/guessTables';
import { on, slice } from '../../feature';
import type { Player } from '../../Player';
import { defense, holderRecord } from './defenseState';

/**
 * Keeps a betting game with points of its own beside the city defense. A bet takes its stake from
 * the score at once, and `settleGuesses` later draws the answers and adds the winnings. Whether
 * bets are open depends on the state and end time of the defense event, while bets, score and
 * answers live in a separate slice that `restartGuessing` replaces as a whole.
 */
const START_SCORE = 1000;
const TARGET_SCORE = 2000;
const WHOLE = 100;
/** By answer, in hundredths. */
const ODDS = [110, 150, 240, 320];
/** So long before the end nobody bets any more. */
const LAST_SECONDS = 300;

interface Bet {
  answer: number;
  score: number;
}

const newGame = () => ({
  score: START_SCORE,
  bets: new Map<number, Bet>(),
  /** The right answers, once they are known. */
  settled: new Map<number, number>(),
});

const guessing = slice(newGame);

export function restartGuessing(player: Player): void {
  Object.assign(guessing(player), newGame());
}

export function pushGuesses(player: Player): void {
  const { score, bets, settled } = guessing(player);
  // A question without a bet is told with zeros, and its list of right answers stays empty until
  // the game is settled. Answer indexes count from 1, hence the shift into `ODDS`.
  const infoList = Object.keys(guessRows)
    .map(Number)
    .map((id) => ({
      id,
      ...(bets.get(id) ?? { answer: 0, score: 0 }),
      rightAnsList: settled.has(id) ? [settled.get(id) ?? 0] : [],
      gamingOddsList: guessRows[id].answer.map(({ index }) => ({ ansId: index, odds: ODDS[index - 1] })),
    }));
  const { country } = defense(player);
  player.send(M_DEFENSE_GUESS_INFO.of({ myScore: score, targetScore: TARGET_SCORE, country, infoList }));
}

/** Chance names the right answers; a right bet is paid by its odds. */
export function settleGuesses(player: Player): void {
  // Meant for one call per game: the bets stay in place, so another call would draw new answers
  // and pay again.
  const game = guessing(player);
  for (const [id, { answer }] of Object.entries(guessRows)) {
    game.settled.set(Number(id), answer[player.random.between(0, answer.length - 1)].index);
  }
  const won = [...game.bets].filter(([id, { answer }]) => game.settled.get(id) === answer);
  // The odds include the stake, which was taken when the bet was made. 300 on answer 2 gives 150 *
  // 300 = 45,000 hundredths, so 450 points come back, a gain of 150. Rounding down happens once,
  // on the sum.
  const hundredths = won.reduce((sum, [, { answer, score }]) => sum + ODDS[answer - 1] * score, 0);
  game.score += Math.floor(hundredths / WHOLE);
}

function isBetAllowed(player: Player, id: number, { answer, score }: Bet): boolean {
  const { isQualified, state, endTime } = defense(player);
  const { bets, score: purse } = guessing(player);
  // In the `Ready` state the end time does not matter. Otherwise bets close when exactly 300
  // seconds are left, so an event with an hour to go takes them for 55 minutes.
  const isInTime = state === DefenseStateType.Ready || endTime - LAST_SECONDS > player.clock.now;
  const isOpen = !isQualified && state !== DefenseStateType.UnOpen && isInTime;
  const isAnswer = guessRows[id]?.answer.some(({ index }) => index === answer);
  // A question takes one bet, which cannot be changed afterwards, and the stake lies between 1 and
  // the points left.
  return isOpen && isAnswer && !bets.has(id) && score >= 1 && score <= purse;
}

function bet(player: Player, { id, answer, score }: C_DEFENSE_GUESS_ONE): void {
  const stake = { answer: answer.value, score };
  const isTaken = isBetAllowed(player, id.value, stake);
  if (isTaken) {
    guessing(player).bets.set(id.value, stake);
    guessing(player).score -= score;
  }
  player.send(M_DEFENSE_GUESS_ONE.of({ id, result: Number(isTaken) }));
}

/** The log is marked-up text. */
function pushBattle(player: Player): void {
  const cities = [...defense(player).cities.values()];
  // Oldest first, so the latest capture ends the log.
  const latest = cities.filter(({ holder }) => holder !== NOBODY).toSorted((a, b) => a.heldSince - b.heldSince);
  const logList = latest.map((city) => {
    // The ampersand goes first; the other way round, the one in `&lt;` would be escaped again and
    // the name would show it.
    const name = holderRecord(player, city).playerName.replace(/&/g, '&amp;').replace(/</g, '&lt;');
    return `<font color='#edac00'>${name}</font>佔領了${defenseCityRows[city.id].name}`;
  });
  const cityList = cities.map(({ id, country }) => ({ cityId: id, country }));
  player.send(M_DEFENSE_GUESS_BATTLE.of({ cityList, logList }));
}

export const guessRequests = [
  on(C_DEFENSE_GUESS_INFO, pushGuesses),
  on(C_DEFENSE_GUESS_BATTLE, pushBattle),
  on(C_DEFENSE_GUESS_ONE, bet),
];
