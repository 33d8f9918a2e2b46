/*
 * Holds the words of the tier pages; three captions are keyed by the values of `TierLook.sum`, so
 * a look picks its caption directly.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ consumeHelp: 1112 });

export const { texts: tierTexts, word: ownWord } = ownTexts({
  thisTime: [6200, '本期活動'],
  paidTotal: [6201, '累計儲值'],
  paidToday: [6202, '今日儲值'],
  spentTotal: [6203, '累計消費'],
});
