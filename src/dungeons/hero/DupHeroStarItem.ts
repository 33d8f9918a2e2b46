/*
 * Words a stage's star condition by its key and draws the star beside it as lit or unlit.
 */
import { SMALL_STAR, UNLIT_STAR } from '../stageParts/looks';
import { StarLineBase } from '../stageParts/StarLineBase';
import type { DupHeroStarLimitVo } from './DupHeroBaseVo';
import { word } from './heroTexts';

const MALE = 1;
/**
 * Partial, so a key without an entry is allowed and setData shows blank text for it.
 */
const WORDINGS: Partial<Record<number, (value: number) => string>> = {
  1: (value) => word('win', value),
  2: (value) => word('fewerFallen', value),
  3: (value) => word('onlySex', word(value === MALE ? 'male' : 'female')),
  4: (value) => word('mostGenerals', value),
};

/** A star condition of a hero stage. */
export class DupHeroStarItem extends StarLineBase {
  setData({ key, value }: DupHeroStarLimitVo): void {
    this.description.text = WORDINGS[key]?.(value) ?? '';
  }

  protected override drawStar(isEarned: boolean): void {
    // The same image serves both states, so each branch sets source and position together.
    if (isEarned) this.star.set({ source: SMALL_STAR, x: 0, y: 0 });
    else this.star.set({ source: UNLIT_STAR, x: 3, y: 3 });
  }
}
