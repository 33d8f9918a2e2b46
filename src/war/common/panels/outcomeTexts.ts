import { ownTexts } from '#ui/util/ownTexts';

/** What the reports of all wars say. */
export const { texts, word: outcomeWord } = ownTexts({
  won: [6942, '我方獲勝'],
  lost: [6943, '我方落敗'],
  noItems: [6945, '此戰報沒有獎勵'],
});
