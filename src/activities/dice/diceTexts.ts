/*
 * Ties the names used in the dice code to language texts, the first table by number alone, the
 * second by a number together with the wording itself.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  notOpen: 447,
  isShort: 579,
  oneOfThese: 1093,
  smallBox: 1094,
  middleBox: 1095,
  bigBox: 1096,
  you: 1097,
  logLine: 1098,
  allLogs: 1099,
  ownLogs: 1100,
  log: 1101,
  freeRolls: 1102,
  resetsLeft: 1103,
  isRolling: 1104,
  noResets: 1105,
  askGoldWithSome: 1106,
  askGold: 1107,
});

/**
 * The helper's `word` is exported as `ownWord`, because `word` is already taken by the first
 * table.
 */
export const { texts: diceTexts, word: ownWord } = ownTexts({
  rules: [
    7300,
    '擲出骰子，按點數前進；踏過的每一格，格上的寶箱都歸您所有。\n' +
      '每日有免費次數，用完後消耗骰子，骰子不足時可用元寶代替。\n' +
      '抵達終點可獲得通關獎勵，並可花費元寶重置棋盤，再走一次。\n' +
      '棋盤於每日零時重置。',
  ],
  activityRuns: [7301, '幸運骰子活動進行中：擲出的點數計入活動積分'],
});
