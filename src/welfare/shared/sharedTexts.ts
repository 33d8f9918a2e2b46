/*
 * Keeps the wording for an unmet `ClaimRow` button without its own label.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts, word } = ownTexts({
  go: [2700, '前往'],
});
