/*
 * Supplies the wording of the offers: `word` looks up texts by number alone, while `ownWord` has
 * its wording given here, with {0} and {1} as the places for arguments.
 */
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  price: [218],
  cardPrice: [101255, 218],
  timeLeft: [101254],
  claim: 432,
  day: 101545,
  totemRules: 1253,
});

export const { texts: offerTexts, word: ownWord } = ownTexts({
  atOnce: [2800, '購買立得'],
  toClaim: [2801, '購買後領取'],
  bonus: [2802, '額外贈送'],
  perks: [2803, '專屬特權'],
  lasts: [2804, '有效期{0}天'],
  everyDay: [2805, '每日可領'],
  buyFor: [2806, '{0} 購買'],
  directBuy: [2807, '限時直購'],
  giftOfLevel: [2808, '{0}級特惠禮包'],
  gift: [2809, '特惠禮包'],
  oneEach: [2810, '每款限購一次，購買後請在結束前領取'],
  offerTab: [2811, '{0} 檔'],
  payToEarn: [2812, '累計儲值 {0} 即可領取（已儲值 {1}）'],
  today: [2814, '今天是第{0}天'],
  goPay: [2815, '前往儲值'],
  comeTomorrow: [2816, '明日再來'],
  payAnything: [2817, '今日儲值任意金額，即可領取'],
  newEachDay: [2818, '每日零時重置'],
});

/** A pay target and how far the player is, both in whole units of money; marked up. */
export function payToEarnText(target: number, paid: number): string {
  const goal = HtmlUtil.color(word('price', target), '#f0c765');
  // The coloured target fills {0} and the paid sum {1}. Exactly reaching the target counts: with a
  // target of 30, a paid sum of 30 already meets the condition, and 29 does not.
  return ownWord('payToEarn', goal, HtmlUtil.condition(word('price', paid), paid >= target));
}
