import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the rankings of the country war. */
export const { texts, word: rankWord } = ownTexts({
  place: [6700, '名次'],
  guild: [6701, '軍團'],
  score: [6702, '積分'],
  ownScore: [6703, '我的積分：{0}'],
  guildPlace: [6704, '軍團名次：{0}'],
  noPlace: [6705, '未上榜'],
  sentAt: [6706, '獎勵發放時間：{0}'],
  scoreAwards: [6707, '積分獎勵'],
  killAwards: [6708, '擊殺獎勵'],
  killGoal: [6709, '累計擊敗部隊：{0}'],
  claim: [6710, '領取'],
  allClaimed: [6711, '擊殺獎勵已全部領取'],
});
