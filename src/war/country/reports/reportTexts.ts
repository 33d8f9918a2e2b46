import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the reports of the country war. */
export const { texts, word: reportWord } = ownTexts({
  taken: [6940, '{0}被攻下'],
  held: [6941, '{0}守住了'],
  won: [6942, '我方獲勝'],
  lost: [6943, '我方落敗'],
  watched: [6944, '沒有派出部隊'],
  noItems: [6945, '此戰報沒有獎勵'],
  claimAll: [6946, '一鍵領取'],
});
