/*
 * Keeps the words of the world boss screens under readable keys, from two sources. `word` refers
 * to entries by number alone, while `own` carries each number together with its text. The text
 * half goes out as `texts` for the feature to register and as the lookup `ownWord`.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  no: 34,
  yes: 62,
  cooldown: 290,
  purchasesLeft: 293,
  challenging: 294,
  lastKill: 295,
  nextBoss: 296,
  timeLeft: 297,
  over: 298,
  askBuyOff: 299,
  doNotAsk: 300,
  noPurchasesLeft: 301,
  noArmy: 302,
  harmRankTab: 303,
  bossAwardTab: 304,
  myRank: 305,
  unranked: 306,
  myHarm: 307,
  totalHarm: 308,
  place: 309,
  award: 310,
  ranks: 317,
  harm: 318,
  rules: 673,
});

const own = ownTexts({
  challenge: [5500, '挑戰首領'],
  buyOff: [5501, '立即再戰'],
  chooseArmy: [5502, '布陣'],
  ranking: [5504, '傷害排行'],
  name: [5505, '玩家'],
  harmColumn: [5506, '傷害'],
  cooldownNotBought: [5507, '冷卻未能解除，請稍後再試'],
  challengeAward: [5508, '挑戰獎勵'],
  lastShotAward: [5509, '最後一擊'],
  killAward: [5510, '擊殺獎勵'],
  feat: [5511, '戰功'],
  level: [5512, '{0}級'],
});
export const { texts } = own;
export const ownWord = own.word;
