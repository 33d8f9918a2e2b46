import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({ starUnit: 262, stepUnit: 1395 });

export type Word = Parameters<typeof word>[0];
