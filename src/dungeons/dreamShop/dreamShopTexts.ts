/*
 * Gives both pages of the dream shop their texts by key.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({ weekBuysLeft: 555, needsScore: 1079 });
