/*
 * Maps the same four keys to the text ids of each copy, so that a page asks by key whichever copy
 * it serves.
 */
import { languageTexts } from '#ui/util/languageTexts';

/** The words of each copy. */
export const word = languageTexts({ bonusTab: 101157, taskTab: 101158, bonusTime: 101151, taskTime: 297 });
export const word_2 = languageTexts({ bonusTab: 101118, taskTab: 101119, bonusTime: 101117, taskTime: 101117 });
export const word_3 = languageTexts({ bonusTab: 101157, taskTab: 101158, bonusTime: 101120, taskTime: 297 });

const diagnostics = languageTexts({ unknownTask: 101114 });

/**
 * Asks for the text at the call, not when the module loads.
 */
export const unknownTask = () => diagnostics('unknownTask');
