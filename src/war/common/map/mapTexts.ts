import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for both modes on the shared map. */
export const { texts, word: mapWord } = ownTexts({
  place: [7400, '第{0}名'],
  places: [7401, '第{0}至{1}名'],
});
