import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the city defense. */
export const { texts, word: defenseWord } = ownTexts({
  notSaved: [7500, '隊伍沒有保存，已恢復為原來的編排'],
  notProtected: [7501, '現在不能駐守這座城池'],
  protected: [7502, '{0}開始駐守{1}'],
  cityTaken: [7503, '{0}攻下{1}城池'],
  adviser: [7504, '軍師'],
});
