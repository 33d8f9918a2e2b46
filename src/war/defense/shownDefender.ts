import { NOBODY } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import type { DefenseCityVo } from './DefenseCityVo';
import { DefenseManager } from './DefenseManager';

const word = languageTexts({ nobody: 708 });
const HIDDEN = '???';

/** A city's defender as the player may know him: by name in his own country, elsewhere only if that has the centre. */
export function shownDefender({ playerId, playerName, country }: DefenseCityVo): string {
  if (playerId === NOBODY) return word('nobody');
  const defense = DefenseManager.getInstance();
  const isKnown = defense.holdsCenter || country === defense.country;
  return (isKnown && playerName) || HIDDEN;
}
