/*
 * Holds the wording of the rebirth windows in two tables: one names texts by number alone, the
 * other gives a wording beside each number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  wei: 96,
  shu: 97,
  wu: 98,
  cancel: 104,
  level: 144,
  qun: 574,
  previewTitle: 1428,
  previewNote: 1429,
  inAutoWar: 101291,
  inCountryWar: 101292,
  onJourney: 101293,
  inThreeKingdoms: 101294,
  inTraining: 101295,
  inUnderground: 101296,
  inDefense: 101297,
  busy: 101298,
  notChoosable: 101299,
});

/**
 * The type of a key that `word` takes, so that code passing such keys around is checked by the
 * compiler.
 */
export type Word = Parameters<typeof word>[0];

export const { texts: rebirthTexts, word: ownWord } = ownTexts({
  pairTab: [2620, '名將'],
  purpleTab: [2621, '紫將'],
  pairRule: [2622, '兩名陣營、品質與覺醒等級都相同的橙色或紅色武將，可重生為一名同品質的武將。'],
  purpleRule: [2623, '六名紫色武將，可重生為一名橙色武將。'],
  preview: [2624, '預覽'],
  rebirth: [2625, '重生'],
  chooseMore: [2626, '請先選擇{0}名武將'],
  choiceFull: [2627, '最多選擇{0}名武將'],
  ask: [2628, '所選的{0}名武將將會消失，確定要重生嗎？'],
});
