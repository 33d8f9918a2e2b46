/*
 * Texts for fetters: each key pairs a number with its wording, where {0} and {1} are placeholders.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: fetterTexts, word: fetterWord } = ownTexts({
  inactive: [1640, '未激活'],
  level: [1641, '{0}級'],
  canActivate: [1642, '可激活'],
  canRaise: [1643, '可升級'],
  full: [1644, '已滿級'],
  gathered: [1645, '已集齊 {0}/{1}'],
  none: [1646, '這位武將沒有羈絆'],
  activate: [1647, '激活'],
  raise: [1648, '升級'],
});
