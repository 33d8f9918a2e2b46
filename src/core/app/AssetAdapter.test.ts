/*
 * Checks when `getAsset` calls back, and with what, for a manifest key that loads, one that fails
 * and one that is not listed.
 */
import { expect, it, vi } from 'vitest';
import { resources } from '#engine';
import { serveFiles } from '#testing/files';
import { AssetAdapter } from './AssetAdapter';

it('hands over an asset once it is loaded, then at once; an unknown or failed one never', async () => {
  // Both keys are in the manifest, but `b.json` is not among the served files, so its load fails.
  const listed = { adapted: { url: 'a.json', kind: 'json' }, adaptedLost: { url: 'b.json', kind: 'json' } };
  serveFiles({ 'adapter/res.json': { groups: {}, resources: listed }, 'adapter/a.json': { size: 1 } });
  await resources.loadManifest('adapter/res.json', 'adapter/');
  const [adapter, callback, owner] = [new AssetAdapter(), vi.fn(), {}];

  for (const key of ['adapted', 'adaptedLost', 'unlisted']) adapter.getAsset(key, callback, owner);
  expect(callback).not.toHaveBeenCalled();
  await resources.idle();
  expect(callback.mock.calls).toEqual([[{ size: 1 }, 'adapted']]);

  // Nothing is awaited here: a loaded asset must reach the callback within the call itself.
  adapter.getAsset('adapted', callback, owner);
  expect(callback.mock.contexts).toEqual([owner, owner]);
});
