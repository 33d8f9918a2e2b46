import { fileURLToPath } from 'node:url';
import { city } from './city';
import { hud } from './city/hud';
import { interior } from './city/interior';
import { scenes } from './city/scenes';
import { core } from './core';
import { bannedWords } from './core/bannedWords';
import { equipment } from './equipment';
import { generals } from './generals';
import { gate } from './guide/gate';
import { stories } from './guide/stories';
import { items } from './items';
import { bag } from './items/bag';
import { tips } from './items/tips';
import { type ContentFile, ContentSite } from './pipeline/ContentSite';
import { mergeFeatures } from './pipeline/catalog';
import { subgenerals } from './subgenerals';
import { ui } from './ui';

/** Every feature that has content: one line each. */
export const catalog = mergeFeatures({
  core,
  ui,
  gate,
  stories,
  items,
  bag,
  tips,
  city,
  interior,
  hud,
  scenes,
  generals,
  equipment,
  subgenerals,
});

/** The configuration tables by name, as the client gets them. */
export const tables = catalog.tables;

const site = new ContentSite(catalog, bannedWords, fileURLToPath(new URL('../../.cache/content', import.meta.url)));

/** Keys, ids and addresses with two meanings. The server runs all the same; a test fails. */
export const conflicts = [...catalog.conflicts, ...site.conflicts];

/** The file at a URL path that begins with `/resource/`; undefined where there is none. */
export function serveContent(path: string): Promise<ContentFile | undefined> {
  return site.serve(path);
}
