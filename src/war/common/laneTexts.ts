import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the lane battles of both wars. */
export const { texts, word: laneWord } = ownTexts({
  attackers: [6650, '進攻方'],
  defenders: [6651, '防守方'],
  losses: [6652, '陣亡部隊：{0}'],
});
