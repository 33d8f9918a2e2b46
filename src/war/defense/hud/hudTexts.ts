import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own over the map of the city defense. */
export const { texts, word: hudWord } = ownTexts({ chooseCity: [7580, '選擇城池'] });
