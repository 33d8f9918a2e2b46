import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the reports of the country war. */
export const { texts, word: reportWord } = ownTexts({
  taken: [6940, '{0}被攻下'],
  held: [6941, '{0}守住了'],
  watched: [6944, '沒有派出部隊'],
  claimAll: [6946, '一鍵領取'],
});
