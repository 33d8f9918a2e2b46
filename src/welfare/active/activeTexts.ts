/*
 * Ties text keys to numeric ids; `{0}` marks where an argument goes, such as the points.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ boxGives: 100001 });

export const { texts: activeTexts, word: activeWord } = ownTexts({
  today: [2920, '今日活躍'],
  points: [2921, '活躍度 +{0}'],
  entryGives: [2922, '完成「{0}」可獲得：'],
});
