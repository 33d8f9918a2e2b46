/*
 * Holds the map's own wordings; ownWord puts a value into {0}.
 */
import { ownTexts } from '#ui/util/ownTexts';

export const { texts, word: ownWord } = ownTexts({
  cityAward: [7402, '領取城池獎勵（{0}）'],
  way: [7403, '路線：{0}'],
  march: [7404, '出發'],
  nobodyChosen: [7405, '請選擇要行軍的武將'],
});
