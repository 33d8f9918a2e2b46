/*
 * Builds the two lookups for the words on these screens. Arguments after the key fill the
 * placeholders in order, so troopWord('lacksItem', name, 4) puts the name at {0} and 4 at {1}.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** The built-in texts of the troop and formation screens. */
export const { texts: troopTexts, word: troopWord } = ownTexts({
  troops: [1660, '兵種'],
  formations: [1661, '陣法'],
  restraint: [1662, '剋制'],
  use: [1663, '設為出戰'],
  learnable: [1665, '可學習'],
  notLearned: [1666, '未學習'],
  opensAt: [1667, '{0}級開啟'],
  noResult: [1668, '未能取得結果，請稍後再試'],
  troopAtGeneralLevel: [1669, '兵種等級不能超過武將等級'],
  lacksItem: [1670, '{0}不足，還差{1}個'],
  refineStep: [1671, '精煉{0}階'],
  attrBonus: [1672, '陣法屬性'],
  needsLevel: [1673, '需要武將達到{0}級'],
});

/**
 * These carry ids alone; LanguageUtil.getLanguage gives the same wording for the same id, as 157
 * for stillRolling.
 */
export const word = languageTexts({
  learn: 154,
  reset: 156,
  stillRolling: 157,
  learned: 158,
  restrains: 180,
  upgrade: 187,
  wasReset: 287,
  learnsOneOf: 496,
  attributeBonus: 497,
  learnPreviousSlot: 617,
  formationAtGeneralLevel: 657,
  studyHelp: 1251,
  study: 1256,
  costCaption: 1257,
  learnsAtLevel: 1258,
  refineHelp: 1389,
  refine: 1390,
  studyClosed: 100630,
  refineEffectCaption: 101509,
});
