/*
 * Gives the shops their own texts, each under a number, with {0} and {1} as places for values.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: shopTexts, word: shopWord } = ownTexts({
  towerTab: [2500, '進階商店'],
  meleeTab: [2501, '亂戰商店'],
  noRefreshLeft: [2502, '今日的刷新次數已用完'],
  lacksRefreshItem: [2503, '{0}不足，無法刷新'],
  askGoldRefresh: [2504, '是否花費{0}元寶刷新商品？'],
  needsChapter: [2505, '{0}第{1}章開啟'],
  purchaseFailed: [2506, '購買失敗，請再試一次'],
  scoreTab: [2507, '積分商品'],
  shopScore: [2508, '積分：{0}'],
});
