/*
 * Gathers the item lists into one, from which come the icons, the `item` table and the lookup
 * `itemRows`; the other tables pass through as they are.
 */
import { refreshItem } from '../economy/refreshItem';
import type { FeatureContent, PictureRow } from '../types';
import { cards } from './cards';
import { currencies } from './currencies';
import { composeRows, debrisItems } from './debris';
import { equipment, flownMounts, jewels } from './equipment';
import { choices, giftRows } from './gifts';
import { godGearSupplies, lesserGodGear } from './godGear';
import type { ItemRow } from './rows';
import { supplies } from './supplies';
import { itemTexts } from './texts';
import { waysRows } from './ways';

/**
 * A list that is left out here has neither rows nor icons.
 */
const all = [
  ...currencies,
  ...supplies,
  ...equipment,
  ...flownMounts,
  ...lesserGodGear,
  ...godGearSupplies,
  ...jewels,
  ...cards,
  ...debrisItems,
  ...refreshItem,
];

/**
 * With a repeated id the later row wins here, whereas the `item` table below is a list of single
 * rows and keeps both.
 */
export const itemRows: Record<number, ItemRow> = Object.fromEntries(all.map(({ tid, row }) => [tid, row]));
export { composeRows, giftRows };

export const items: FeatureContent = {
  pictures: all.flatMap(({ tid, paint }): PictureRow[] => (paint ? [[`icon/prop/${tid}.png`, 91, 91, paint]] : [])),
  tables: {
    item: all.map(({ tid, row }) => ({ [tid]: row })),
    item_compose: composeRows,
    item_get: waysRows,
    gift_pre: giftRows,
    award_package: choices,
    language: itemTexts,
  },
};
