/*
 * Binds readable keys to numeric text ids, so code asks for a text by key and the compiler rejects
 * an unknown one. Two sources are used: `word` holds bare ids, while `ownWord` and `smeltTexts`
 * come from entries that carry their wording beside the id.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  confirm: 103,
  cancel: 104,
  nothingSelected: 536,
  askItems: 537,
  preciousItem: 538,
  grown: 539,
  selectionFull: 101318,
  smelting: 101319,
  keepGenerals: 101320,
  preciousGeneral: 101321,
  preciousSubGeneral: 101322,
  askGenerals: 101323,
  askSubGenerals: 101324,

  equipTab: 551,
  horseTab: 552,
  masterDebrisTab: 553,
  horseDebrisTab: 636,
  godEquipTab: 100038,
  masterTab: 100084,
  subMasterTab: 100085,
  soulTab: 100088,
  subMasterDebrisTab: 100090,

  equipHelp: 554,
  horseHelp: 802,
  masterDebrisHelp: 803,
  equipDebrisHelp: 804,
  horseDebrisHelp: 805,
  masterHelp: 1551,
  subMasterHelp: 1613,
  subMasterDebrisHelp: 1614,
  godEquipHelp: 1628,
  soulHelp: 1674,
});

/**
 * Derived from `word` itself, so a key added above is accepted here without a second list.
 */
export type Word = Parameters<typeof word>[0];

export const { texts: smeltTexts, word: ownWord } = ownTexts({
  selectedCount: [2600, '已選擇：{0}'],
  byQuality: [2601, '一鍵選擇以下品質'],
  byGrowth: [2602, '且屬於（至少勾選一項）'],
  grownKey: [2603, '培養過的'],
  freshKey: [2604, '未培養的'],
  owned: [2605, '擁有：{0}'],
  all: [2606, '全部'],
});
