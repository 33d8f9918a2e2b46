import { languageTexts } from '#ui/util/languageTexts';

/** A price is followed by its amount. */
export const word = languageTexts({ bought: 100553, price: 100554, price_2: 101075 });
