/*
 * Tells whether a given tutorial is at a given point, asking the one GuideManager afresh on each
 * call, and builds the options of a speech bubble. Main steps and normal guides count their
 * sub-steps in `guideIndex`, special guides in `specialIndex`, so a check has to match the kind of
 * guide it asks about.
 */
import { GuideManager } from '#guide/GuideManager';
import type { ArrowDir } from '#guide/GuideShowVo';
import type { GuideOptions } from '#guide/GuideUtil';
import { type Word, word } from './bubbleTexts';

/** The function's normal guide runs; with `index`, at that sub-step. */
export function runs(funId: number, index?: number): boolean {
  const guide = GuideManager.getInstance();
  return guide.checkGuideByFunId(funId) && (index === undefined || guide.guideIndex === index);
}

export const hasEnded = (funId: number) => GuideManager.getInstance().checkGuideEndByFunId(funId);

export function isMainAt(step: number, index: number): boolean {
  const guide = GuideManager.getInstance();
  return guide.checkNeedGuide(step) && guide.guideIndex === index;
}

export function isSpecialAt(guideId: number, index: number): boolean {
  const guide = GuideManager.getInstance();
  return guide.specialGuideId === guideId && guide.specialIndex === index;
}

/** A speech bubble with a text of the language table. */
export const bubble = (arrowDir: ArrowDir, text: Word): GuideOptions => ({
  arrowDir,
  showMsg: word(text),
});
