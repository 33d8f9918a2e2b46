import { ownTexts } from './ownTexts';
import { START_TEXTS } from './StaticTxt_SampleChinese';

/** The texts that both programs have before any table is loaded. */
export const { word: startWord } = ownTexts(START_TEXTS);

export type StartWord = Parameters<typeof startWord>[0];
