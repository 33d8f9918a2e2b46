/*
 * Supplies the message for taps during the scripted fight.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts, word: ownWord } = ownTexts({
  isFighting: [7499, '雙方正在交戰，請稍候'],
});
