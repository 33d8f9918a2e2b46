/*
 * Declares the holidays' own text, which the hubs feature merges into its texts.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: holidayTexts, word: ownWord } = ownTexts({
  doubleExp: [6210, '慶典期間，所得主公經驗加倍'],
});
