import type { DefenseGuessInfoSocketVo } from '#protocol';

/** What the player has bet on a question, and how it came out. */
export class DefenseGuessInfoVo {
  id = 0;
  /** The index of his answer; 0 for none. */
  answer = 0;
  /** What he staked. */
  score = 0;
  /** Empty until the question is settled. */
  rightAnsList: readonly number[] = [];
  /** By answer, in hundredths. */
  gamingOddsData: ReadonlyMap<number, number> = new Map();

  get isSettled(): boolean {
    return this.rightAnsList.length > 0;
  }

  setData({ id, answer, score, rightAnsList, gamingOddsList }: DefenseGuessInfoSocketVo): void {
    this.id = id.value;
    this.answer = answer.value;
    this.score = score;
    this.rightAnsList = rightAnsList.map(({ value }) => value);
    this.gamingOddsData = new Map(gamingOddsList.map(({ ansId, odds }) => [ansId.value, odds.value]));
  }
}
