/*
 * Holds the guild shop's texts; `{0}` takes the guild level needed.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ dailyLimits: 751 });

export const { word: shopWord, texts: guildShopTexts } = ownTexts({
  needsLevel: [5250, '軍團{0}級開放'],
});
