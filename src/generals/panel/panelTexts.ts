/*
 * Builds two word lookups for the general panel, so that views name a text by key and not by
 * number. Entries of the first pair a number with wording written here, where {0} and {1} are
 * filled by position; entries of the second give numbers alone.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** The general panel's own words. */
export const { texts: panelTexts, word: panelWord } = ownTexts({
  skills: [1601, '技能'],
  equipment: [1602, '裝備'],
  godEquipment: [1603, '神兵'],
  free: [1604, '未穿戴'],
  worn: [1605, '已穿戴'],
  roster: [1606, '麾下 {0}/{1}'],
  closed: [1607, '尚未開啟'],
  generals: [1608, '武將'],
  subGenerals: [1609, '副將'],
});

export const word = languageTexts({
  cancel: 34,
  ok: 62,
  use: 139,
  levelCaption: 144,
  advance: 160,
  rankCaption: 163,
  info: 174,
  troops: 175,
  awaken: 176,
  train: 177,
  raiseLevel: 178,
  noGeneralOfType: 179,
  wear: 183,
  takeOver: 185,
  wornBy: 186,
  askWasteExp: 252,
  coinMall: 337,
  inactive: 399,
  exclusiveGearOf: 440,
  noExpItems: 441,
  exclusiveTo: 442,
  tooFewItems: 443,
  none: 446,
  mall: 589,
  expDungeon: 590,
  fetter: 1031,
  breakThrough: 1032,
  noSubGenerals: 1627,
  godArmour: 100883,
  needsAwakening: [101191, 101192],
  atLevelLimit: 101193,
  opensAtLevel: 101510,
  opensAtAwakening: 101511,
  upQuality: 101512,
});

/**
 * Follows the first parameter of `word`, so it needs no upkeep of its own.
 */
export type Word = Parameters<typeof word>[0];
