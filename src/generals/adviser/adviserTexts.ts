/*
 * Ties the adviser screens' word keys to their language entry numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  skillLevel: 182,
  upgrade: 187,
  requirementsUnmet: 248,
  upgradeCost: 1034,
  adviserSkillOf: 1084,
});
