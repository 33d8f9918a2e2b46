/** The words of the tutorial's own views. */
export const tutorialTexts = { 1100: '等級' };
