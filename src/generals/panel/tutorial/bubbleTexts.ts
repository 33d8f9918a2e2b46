/*
 * Binds short names to the ids of texts in the language table, so that a speech bubble asks for
 * its text by a name the compiler checks.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  tapMount: 925,
  giveMount: 926,
  hasNoMount: 927,
  findMount: 928,
  takeMountOver: 929,
  goBreakThrough: 931,
  drillTroops: 934,
  takePill: 935,
  pickAdviser: 980,
  trainNewGeneral: 101177,
  seeNewGeneral: 101178,
  adviserSkill: 101179,
  goAdvance: 101180,
  canAdvance: 101181,
  equipWeapon: 101182,
  activateFetter: 101195,
  nextFetter: 101196,
  tryBreakThrough: 101197,
});

export type Word = Parameters<typeof word>[0];
