/*
 * Looks up chat messages by key; extra arguments, such as seconds left, fill them.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const chatWord = languageTexts({
  prompt: 464,
  tooSoon: 467,
  systemIsClosed: 468,
  nothingToSend: 469,
  noGuild: 470,
  noHistory: 471,
  noRoomForFace: 100091,
  noVoice: 101217,
});
