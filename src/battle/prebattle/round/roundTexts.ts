import { languageTexts } from '#ui/util/languageTexts';

export const roundWord = languageTexts({
  cancel: 34,
  retreat: 101252,
  askRetreat: 101253,
  askRetreatFromExpedition: 784,
  notDuringGuide: 813,

  enemy: 101244,
  expedition: 101245,
  heroDungeon: 101246,
  generalDungeon: 101247,
  crusade: 101248,
  emergency: 101249,
  cutArea: 101250,
  trial: 101251,
});
