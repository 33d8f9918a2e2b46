/*
 * Names the wording of the welfare pages in two sets: one refers to language texts by number
 * alone, the other carries its text here beside the number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  signInTab: 429,
  signed: 430,
  notAchieved: 431,
  progress: 491,
  tierDays: 500,
  signedDays: 501,
  tierTip: 502,
  vipDouble: 586,
  codePrompt: 811,
  codeMalformed: 819,
  codeEmpty: 982,
  levelGiftHelp: 1116,
  levelTooLow: 100570,
  codeTab: 101456,
  levelGiftTab: 101457,
  targetTab: 101458,
  achieveTab: 101459,
  followTab: 101460,
});

/**
 * The union of the names above, so a tab in `WelfareConst` cannot use a name that has no number.
 */
export type Word = Parameters<typeof word>[0];

export const { texts: welfareTexts, word: ownWord } = ownTexts({
  signInRule: [3000, '每日可簽到一次，VIP等級足夠時可再領一份'],
  codeRule: [3001, '禮包碼由6至30位英文字母或數字組成'],
  levelGiftRule: [3002, '主公每登一階，皆有厚禮相贈'],
  targetRule: [3003, '攻克指定城池，即可領取獎勵'],
  conquer: [3004, '攻克{0}'],
  notConquered: [3005, '尚未攻克'],
  claimAll: [3006, '一鍵領取'],
  nothingToClaim: [3007, '沒有可領取的成就獎勵'],
  achieved: [3008, '已達成成就：{0}/{1}'],
});
