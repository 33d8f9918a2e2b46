/*
 * Ties the search screen's words to their numbered language texts.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({ full: 1545, collect: 101541, region: 101544 });
