/*
 * The questions that the drop-down menu's guild entries ask before they act.
 */
import { ownTexts } from '../util/ownTexts';

export const { word: menuWord, texts } = ownTexts({
  askExpel: [5090, '確定要將該成員逐出軍團嗎？'],
  askAbdicate: [5091, '確定要將軍團長之位禪讓給該成員嗎？'],
  askImpeach: [5092, '確定要彈劾軍團長嗎？'],
});
