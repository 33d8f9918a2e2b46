/*
 * Gives the mount screens their wording by name: word ties a name to a number, horseWord to a
 * number and the text itself.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  tooFewItems: 31,
  cancel: 104,
  stepUp: 244,
  noMount: 245,
  topLevel: 251,
  surplusLost: 252,
  starUnit: 262,
  advanceHelp: 263,
  pillHint: 265,
  pillHelp: 266,
  levelUnit: 274,
  strengthHelp: 276,
  playerLevelCap: 613,
  flyUpHelp: 1673,
  askFlyUp: 101038,
  askLastFlyUp: 101039,
  lastLevelOpens: 101040,
  flyUpNote: 101041,
  flyUpOk: 101042,
  flyUpNo: 101043,
  guideToGeneral: 101044,
  flyUpLevelOpens: 101048,
  guideToStrengthen: 101050,
  wornBy: 101051,
  enoughChosen: 101052,
  anyOfStep: 101053,
});

/**
 * mountFeature merges horseTexts into the feature's texts; horseWord takes the name and, for held,
 * the value put in place of {0}.
 */
export const { texts: horseTexts, word: horseWord } = ownTexts({
  strengthTab: [3510, '強化'],
  advanceTab: [3511, '進階'],
  pillTab: [3512, '內丹'],
  bookTab: [3513, '圖鑑'],
  flyUpTab: [3514, '飛昇'],
  held: [3516, '擁有：{0}'],
  pillCap: [3517, '這種內丹已達服用上限'],
});
