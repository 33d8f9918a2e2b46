/*
 * Joins the content of all the features into one catalog and puts a file site on top of it.
 * Control starts at import: `mergeFeatures` builds `catalog`, its tables go out as `tables`, and
 * one `ContentSite` made from the same catalog answers each later call of `serveContent`.
 * `catalog` must be built first, since `tables`, `site` and `conflicts` read it while the module
 * loads. The last five entries are spread, so each brings several features under its own keys; a
 * key that repeats an earlier one would replace that feature before `mergeFeatures` could see it.
 */
import { fileURLToPath } from 'node:url';
import { activities } from './activities';
import { battlefield } from './battle';
import { battleControl } from './battle/control';
import { battleScene } from './battle/field';
import { battleHud } from './battle/hud';
import { selectionKinds } from './battle/kinds';
import { prebattle } from './battle/prep';
import { battleLog } from './battle/rules';
import { city } from './city';
import { hud } from './city/hud';
import { interior } from './city/interior';
import { scenes } from './city/scenes';
import { core } from './core';
import { bannedWords } from './core/bannedWords';
import { dungeonHubs } from './dungeons/hubs';
import { dungeonMaps } from './dungeons/maps';
import { sideDungeons } from './dungeons/side';
import { dungeonStages } from './dungeons/stages';
import { furnace } from './economy/furnace';
import { shops } from './economy/shops';
import { equipment } from './equipment';
import { book } from './equipment/book';
import { forge } from './equipment/forge';
import { godGear } from './equipment/godGear';
import { mountScreens } from './equipment/mountScreens';
import { generals } from './generals';
import { account } from './generals/account';
import { gate } from './guide/gate';
import { stories } from './guide/stories';
import { items } from './items';
import { bag } from './items/bag';
import { tips } from './items/tips';
import { modes } from './modes';
import { type ContentFile, ContentSite } from './pipeline/ContentSite';
import { mergeFeatures } from './pipeline/catalog';
import { pvp } from './pvp';
import { ceremony } from './recruit/ceremony';
import { pubs } from './recruit/pubs';
import { social } from './social';
import { subgenerals } from './subgenerals';
import { ui } from './ui';
import { war } from './war';
import { freeAwards } from './welfare/awards';
import { offers } from './welfare/offers';
import { pay } from './welfare/pay';
import { dailyRewards } from './welfare/tasks';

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
  forge,
  godGear,
  mountScreens,
  book,
  subgenerals,
  battleHud,
  battlefield,
  battleScene,
  battleLog,
  battleControl,
  prebattle,
  selectionKinds,
  dungeonHubs,
  dungeonStages,
  dungeonMaps,
  sideDungeons,
  shops,
  furnace,
  pay,
  offers,
  dailyRewards,
  freeAwards,
  pubs,
  ceremony,
  account,
  ...social,
  ...pvp,
  ...modes,
  ...activities,
  ...war,
});

/** The configuration tables by name, as the client gets them. */
export const tables = catalog.tables;

/**
 * The third argument is resolved against this module and not the working directory, so the server
 * and the tests use the same folder wherever they start: two steps up from `devserver/content/` is
 * the parent of `devserver`, which then holds `.cache/content`. `fileURLToPath` is needed because
 * `import.meta.url` is a URL, in which a space, for one, is written as %20.
 */
const site = new ContentSite(catalog, bannedWords, fileURLToPath(new URL('../../.cache/content', import.meta.url)));

/** Keys, ids and addresses with two meanings. The server runs all the same; a test fails. */
export const conflicts = [...catalog.conflicts, ...site.conflicts];

/** The file at a URL path that begins with `/resource/`; undefined where there is none. */
export function serveContent(path: string): Promise<ContentFile | undefined> {
  // The path goes through unchanged, so a caller has to keep the leading `/resource/` and handle
  // undefined itself.
  return site.serve(path);
}
