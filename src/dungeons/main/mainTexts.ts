/*
 * Supplies the two experience lines, each with a slot `{0}` for the amount.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts, word } = ownTexts({
  playerExp: [3800, '主公經驗+{0}'],
  generalExp: [3801, '武將經驗+{0}'],
});
