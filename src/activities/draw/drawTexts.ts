/*
 * Looks up the wording of the draw windows, from the game's language table by number and from this
 * feature's own table, and writes a date with it.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  cancel: 34,
  buy: 213,
  countCaption: 1165,
  costCaption: 101105,
  requestSent: 1273,
  drew: 581,
  allLog: 1377,
  ownLog: 1378,
  tooFewDraws: 1379,
  year: 100546,
  month: 100547,
  day: 100548,
});

export const { texts: drawTexts, word: ownWord } = ownTexts({
  drawsLeft: [6340, '剩餘招募次數：{0}'],
  endsOn: [6341, '截止日期：{0}'],
  buyItems: [6342, '購買道具'],
  showLog: [6343, '招募記錄'],
  boxGives: [6344, '招募{0}次可獲得：'],
});

/** The date of an instant in server seconds, on the device's calendar. */
export function dateText(seconds: number): string {
  const date = new Date(seconds * 1000);
  // getMonth counts from 0, so 1 is added: January comes out as 1. Day and month are not padded.
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return year + word('year') + month + word('month') + day + word('day');
}
