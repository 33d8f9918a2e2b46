/*
 * Ties two names to numbered language texts, so results ask by name.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const drawWord = languageTexts({ free: 575, chaptersOpened: 577 });
