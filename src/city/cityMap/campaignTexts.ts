/*
 * Pairs each key with a number and a built-in wording; `{0}` in `notReached` is a gap to be
 * filled.
 */
import { ownTexts } from '#ui/util/ownTexts';

/** The built-in words of the campaign map. */
export const { texts: campaignTexts, word: campaignWord } = ownTexts({
  notReached: [1480, '請先攻下{0}'],
  level: [1481, '城池等級'],
  guard: [1482, '守軍'],
  defenders: [1483, '守城武將'],
  drops: [1484, '可能獲得'],
  playerExp: [1485, '主公經驗'],
  masterExp: [1486, '武將經驗'],
  foodCost: [1487, '消耗糧草'],
  fight: [1488, '出征'],
  conquered: [1489, '此城已歸我軍所有'],
});

/**
 * Derived from `campaignWord`, so it follows the keys above.
 */
export type CampaignWord = Parameters<typeof campaignWord>[0];
