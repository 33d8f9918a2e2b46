/*
 * Defines the gear windows' own text; `{0}` marks the inserted value.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: gearTexts, word: gearWord } = ownTexts({
  chosen: [3500, '已選擇：{0}'],
});
