/*
 * Gives the retreat's classes two lookups: word for texts listed by number, and ownWord for the
 * rules, whose wording stands here.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  pointsHere: 1409,
  pointsOfRetreat: 1411,
  askCancel: 1413,
  notInGuide: 1506,
  pickFirst: 1507,
  campBonus: 100860,
  pointsEarned: 100861,
});

export const { texts: ashramTexts, word: ownWord } = ownTexts({
  rules: [
    5820,
    '1、選擇武將後即可開始閉關，武將在四個時間點獲得修煉點。<br>2、今日陣營的武將獲得額外的修煉點加成。<br>3、閉關中可花費元寶立即完成並獲得全部修煉點，每日次數有限。<br>4、取消閉關不會獲得修煉點。<br>5、無法修煉的武將不能參加閉關。',
  ],
});
