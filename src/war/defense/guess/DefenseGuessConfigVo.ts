import { type RowOf, raw } from '#core/config/raw';

const ANSWER_SHAPE = {
  /** From 1. */
  index: raw.number,
  /** 1: a picture, else words. */
  answer_type: raw.number,
  answer_content: raw.text,
};
const readRow = raw.record({
  guess_type: raw.number,
  question: raw.text,
  answer: raw.list(raw.record(ANSWER_SHAPE)),
});

export type GuessAnswer = RowOf<typeof ANSWER_SHAPE>;

/** A question of the guessing game. */
export class DefenseGuessConfigVo {
  id = 0;
  /** Its theme, 1 to 3. */
  guess_type = 0;
  /** Marked-up text. */
  question = '';
  answer: readonly GuessAnswer[] = [];

  parseConfigData(id: number, data: unknown): this {
    return Object.assign(this, readRow(data, String(id)), { id });
  }
}
