/*
 * Gives the unlock texts by key, in a wording for the badge and one for the panel.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  cardNeedsCity: 100901,
  cardNeedsLevel: 100902,
  needsCity: 100903,
  needsLevel: 100904,
});

/**
 * Taken from `word` itself, so a new key above is accepted at once.
 */
export type Word = Parameters<typeof word>[0];
