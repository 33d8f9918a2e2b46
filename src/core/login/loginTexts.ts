import { ownTexts } from '#ui/util/ownTexts';

/** The built-in words of the creation form. */
export const { texts: loginTexts, word: loginWord } = ownTexts({
  createTitle: [1001, '創建角色'],
  nameCaption: [1002, '敢問主公尊姓大名？'],
  namePrompt: [1003, '最多{0}個字'],
});
