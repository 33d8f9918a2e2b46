/*
 * Writes one star condition as a line of text and marks whether it is achieved.
 */
import { StarLineBase } from '../stageParts/StarLineBase';
import type { DupEliteStarLimitVo } from './DupEliteBaseVo';
import { word } from './eliteTexts';

/**
 * Partial makes a lookup possibly undefined, so setData must cope with a condition key that has no
 * wording.
 */
const WORDINGS: Partial<Record<number, Parameters<typeof word>[0]>> = {
  1: 'win',
  2: 'nobodyFalls',
  3: 'winAlone',
  4: 'mostFallen',
};

/** A star condition of an elite stage. */
export class DupEliteStarItem extends StarLineBase {
  setData({ key, value }: DupEliteStarLimitVo, isAchieved: boolean): void {
    const wording = WORDINGS[key];
    this.description.text = wording ? word(wording, value) : '';
    this.updateState(isAchieved);
  }
}
