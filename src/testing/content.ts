// Free of the test runner, so that benches can use it too.
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameManager } from '#core/app/GameManager';
import { ConfigPack } from '#core/config/ConfigPack';
import { resources } from '#engine';
import { features } from '#main';
import { FilterDirtyUtil } from '#ui/util/FilterDirtyUtil';

/** Test pages lie below the server's root. */
export const fromRoot = (path: string) => (path.startsWith('resource/') ? `/${path}` : path);

/** Files and tables outlive a test, so only a worker's first call pays for them. */
let sampleTables: Map<string, unknown> | undefined;

async function fetchSampleTables(): Promise<Map<string, unknown>> {
  await resources.loadManifest('resource/default.res.json', 'resource/');
  await Promise.all([resources.loadGroup('preload'), resources.loadGroup('must')]);
  const tables = new Map<string, unknown>();
  Array.from(new ConfigPack(await resources.load('res_mpt', 'binary')).read((name, table) => tables.set(name, table)));
  return tables;
}

/**
 * Gives a test the features, the sheets and all tables of the sample content; no controller starts, no socket opens.
 * A test uses either this or `enterWorld`.
 */
export async function loadSampleContent(): Promise<void> {
  resources.mapUrl = fromRoot;
  sampleTables ??= await fetchSampleTables();
  if (GameManager.getInstance().isDecodedConfig) return;
  const registry = FeatureRegistry.getInstance();
  registry.add(...features);
  FilterDirtyUtil.init();
  // `enterWorld` reads them in the pack's order; no feature may need either.
  for (const [name, table] of [...sampleTables].reverse()) for (const parse of registry.parsersOf(name)) parse(table);
  GameManager.getInstance().isDecodedConfig = true;
}
