import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({ weekBuysLeft: 555, refreshNote: 570, needsScore: 1079, commonTab: 1080 });

export const { texts, word: ownWord } = ownTexts({
  scoreTab: [4100, '積分商品'],
  shopScore: [4101, '目前積分：{0}'],
});
