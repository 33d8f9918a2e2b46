/*
 * Provides the maze's wording: word looks up numbered language entries, and ownWord the texts that
 * are written out here and registered through mazeTexts.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  obtained: 127,
  noItem: 170,
  logLine: 1098,
  allShown: 1556,
  notFinished: 1559,
  boxFirst: 1560,
  floorAwards: 101140,
});

export const { texts: mazeTexts, word: ownWord } = ownTexts({
  floor: [7206, '第{0}層'],
  boxes: [7207, '已開寶箱：{0}/{1}'],
  held: [7208, '持有：'],
  awards: [7209, '迷宮獎勵'],
  log: [7210, '尋寶記錄'],
});
