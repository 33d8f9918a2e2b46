/*
 * Joins the shops and the furnace into one feature; where both spread the same key, the furnace's
 * value wins.
 */
import type { Feature } from '#core/app/Feature';
import { furnace } from './furnace';
import { shops } from './shops';

export const economy: Feature = {
  controllers: [...shops.controllers, ...furnace.controllers],
  tables: furnace.tables,
  links: { ...shops.links, ...furnace.links },
  texts: { ...shops.texts, ...furnace.texts },
  screens: { ...shops.screens, ...furnace.screens },
};
