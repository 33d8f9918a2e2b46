/*
 * Binds the arena's wording to numeric text ids, so that screens ask for a text by its key. One
 * table holds bare ids, the other sets a Chinese text beside each id.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  confirm: 103,
  cancel: 104,
  awards: 100012,
  rank: 100013,
  award: 100014,
  rankAwardTab: 100015,
  unranked: 100016,
  myRank: 100017,
  name: 100018,
  honorAward: 100019,
  power: 100020,
  noRanking: 100021,
  noReports: 100022,
  refresh: 100051,
  challengesFull: 100055,
  noPurchases: 100056,
  askPurchase: 100057,
  challenges: 100058,
  noChallenges: 100059,
  rankingNote: 631,
  bestRank: 317,
  places: 749,
  toHonorShop: 985,
});

/**
 * `rules` is one text under one id: its five lines are joined by line breaks.
 */
const own = ownTexts({
  seasonEnd: [5400, '賽季剩餘：{0}'],
  seasonOver: [5401, '賽季已結束'],
  rules: [
    5402,
    '1. 挑戰排名高於自己的對手，獲勝後取得對方的名次。\n' +
      '2. 每日可挑戰5次，次數用盡後可用元寶購買。\n' +
      '3. 防守隊伍迎戰其他諸侯的挑戰，被擊敗時名次可能下降。\n' +
      '4. 每場勝利獲得榮譽，可在榮譽商店兌換寶物。\n' +
      '5. 刷新歷史最高名次時，另有獎勵。',
  ],
  purchaseRefused: [5403, '購買未成功，請稍後再試'],
  challengeRefused: [5404, '對手的名次已有變化，請重新選擇'],
  defence: [5405, '防守隊伍'],
  adviser: [5406, '軍師'],
});
export const { texts } = own;
export const ownWord = own.word;
