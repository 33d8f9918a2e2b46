/*
 * Gives the contest its words from two sources. `word` finds numbered entries of the language
 * table under readable names. `ownWord` serves the texts that are written out here, which the
 * feature also hands on through `texts`.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/**
 * Each value is a text id. Where a text has gaps, the caller passes what fills them, as the
 * ranking does with the time left in `seasonEnd`.
 */
export const word = languageTexts({
  noReminder: 560,
  level: 112,
  levelLabel: 680,

  // The main panel.
  askClearCooldown: 1131,
  scoreLine: 1274,
  rankLine: 1275,
  unranked: 1276,
  noChallengeLeft: 1277,
  askChallengeRanked: 1278,
  askChallenge: 1279,
  refresh: 1286,
  challenges: 1288,
  rules: 1290,
  noneUsedYet: 1291,
  noPurchaseLeft: 1292,
  askPurchase: 1293,
  refreshLocked: 100079,
  noSeason: 100080,

  // The ranking.
  place: 515,
  player: 516,
  score: 1294,
  ownScore: 1295,
  ownRank: 527,
  noRank: 306,
  noScore: 446,
  seasonOver: 100081,
  seasonEnd: 100082,

  // The fight.
  tooFewRivals: 100074,
  unknownRival: 101226,
  tooFewGenerals: 101461,
  newScore: 100076,
  gained: 100077,
  coins: 1382,

  // The log. `won` and `lost` from the player's side.
  playBack: 101462,
  attackWon: 101463,
  attackLostSame: 101464,
  attackLost: 101465,
  defenceLost: 101466,
  defenceWon: 101467,

  // The awards.
  seasonTab: 1233,
  award: 1235,
  dayNote: 1285,
  seasonNote: 100083,
});

/**
 * Each entry pairs an id with its wording. The `{0}` in `row` is the gap for a value.
 */
const own = ownTexts({
  refused: [5450, '操作未成功，請稍後再試'],
  fightFailed: [5451, '比武未能開始，請稍後再試'],
  logGone: [5452, '該場比武的記錄已不存在'],
  noChallengers: [5453, '賽季尚未開啟，暫無對手'],
  watch: [5454, '觀看'],
  row: [5455, '第{0}場'],
  clear: [5456, '清除冷卻'],
});
export const { texts } = own;
export const ownWord = own.word;
