/*
 * Gives the fight's screens their texts by key. word looks them up by number alone, while ownWord
 * has a wording beside each number; places such as {0} take the arguments in turn, so their order
 * matters.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  rules: 1461,
  strikeCools: 1462,
  noTarget: 1463,
  nobodyCan: 1464,
  battleOf: 1473,
  copy: 1474,
  duringStrike: 101220,
  duringCentre: 101221,
  duringDonation: 101222,
  defends: 101223,
  none: 101226,
});

export const { texts, word: ownWord } = ownTexts({
  strike: [7480, '突襲'],
  duel: [7481, '單挑'],
  divide: [7482, '分身'],
  retreat: [7483, '撤退'],
  noAttacker: [7484, '無人進攻'],
  beaten: [7485, '{0}的{1} 擊敗 {2}的{3}'],
  duelCools: [7486, '單挑尚在冷卻'],
  giveOrder: [7487, '下令'],
  nobodyChosen: [7488, '請選擇執行命令的武將'],
  freeTimes: [7489, '免費次數：{0}'],
  cost: [7490, '花費：'],
  noDuel: [7491, '尚無交鋒'],
});
