/*
 * Gives the travel screens their wording by key: `word` maps keys to numeric ids alone, while the
 * second group pairs each id with its text and exports both the texts and a lookup for them.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  itemsFound: 1138,
  expGained: 1139,
  expUnit: 1140,
  bonus: 1141,
  timeSpent: 1142,
  notYetOver: 1143,
  campBonus: 1145,
  expOfJourney: 1146,
  timeLeft: 1149,
  pickFirst: 1520,
  activityBonus: 100869,
  activityPrice: 100871,
});

export const { texts: travelTexts, word: ownWord } = ownTexts({
  rules: [
    5810,
    '1、選擇武將與遊歷時長後即可出發，時間越長，獲得的武將經驗與道具越多。<br>2、今日陣營的武將獲得額外的經驗加成。<br>3、遊歷結束後點擊領取按鈕收取道具。<br>4、遊歷途中可花費元寶立即完成，每日次數有限。<br>5、外出中的武將無法用於熔煉、重生等養成消耗。',
  ],
  chooseTime: [5811, '請選擇遊歷時長'],
  expectedGain: [5812, '預計獲得武將經驗'],
  full: [5813, '已達等級上限'],
  cannotLevel: [5814, '暫時無法升級'],
});
