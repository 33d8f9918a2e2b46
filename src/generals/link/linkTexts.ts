/*
 * Gathers the wording for these pages from two sources: `linkTexts` and `linkWord` come from
 * entries that carry their text here beside a number, while `word` maps names to numbers alone.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** The own words of the treasure's and the totem's pages. */
export const { texts: linkTexts, word: linkWord } = ownTexts({
  treasureAttributes: [3200, '寶物屬性（全體武將）'],
  treasureProgress: [3201, '進階經驗'],
  stepTitle: [3202, '{0}階 · {1}'],
  stepOnce: [3203, '進階'],
  treasureAtTop: [3204, '寶物已達最高階'],
  buyTitle: [3205, '購買材料'],
  shortBy: [3206, '{0}還差{1}個，是否用元寶補足？'],
  price: [3207, '消耗'],
  buyUnasked: [3208, '本次不再提示'],
  totemAttributes: [3210, '圖騰加成'],
  starTitle: [3211, '{0}星 · {1}'],
  starUp: [3212, '升星'],
  held: [3213, '擁有'],
  totemAtTop: [3214, '圖騰已達最高星級'],
});

/**
 * Entries with a number only, so their wording must already stand in the language table.
 */
export const word = languageTexts({
  cancel: 34,
  ok: 62,
  isSteppingAlready: 1068,
  force: 1070,
  intellect: 1071,
  command: 1072,
  health: 1073,
  treasure: 101202,
  totem: 101203,
  stars: 101528,
});
