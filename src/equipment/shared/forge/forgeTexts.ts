/*
 * Gives the forge windows their wording: two sets of texts looked up by language id, one set of
 * tab names with their own ids and text, and helpers that write attributes as lines.
 */
import { AttrConst } from '#core/role/AttrConst';
import type { AttVo } from '#core/role/AttVo';
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  noItem: 28,
  topLevel: 50,
  playerTooLow: 614,
  present: 78,
  next: 79,
  cost: 81,
  rate: 82,
  advanceHint: 63,
  bonus: 101470,
});

export const advanceWord = languageTexts({
  noItem: 28,
  topStep: 29,
  noneChosen: 30,
  tooFew: 31,
  advanced: 32,
  strengthened: 33,
  cancel: 34,
});

export const { texts: forgeTexts, word: tabWord } = ownTexts({
  strength: [3400, '強化'],
  wash: [3401, '洗煉'],
  advance: [3402, '進階'],
  inlay: [3403, '鑲嵌'],
  synthesis: [3404, '合成'],
});

/**
 * The colon is the full-width `：`, so code that searches or splits these lines must use that one.
 */
export const attributeText = ({ key, valueStr }: AttVo) => `${AttrConst.getAttNameByType(key)}：${valueStr}`;

/** One attribute a line. */
export const attributeLines = (list: readonly AttVo[]) => list.map(attributeText).join('\n');
