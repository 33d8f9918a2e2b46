/*
 * Runs the proxy and `Image` against served files and the engine's own clock. The first test fires
 * successes and failures together, lets the loader go idle, then compares all that was emitted.
 * The second moves the clock by hand to see which pictures outlive their use.
 */
import { expect, it, vi } from 'vitest';
import { clock, resources, stage } from '#engine';
import { pngFile, serveFiles } from '#testing/files';
import { Image } from './Image';
import { log } from './log';
import { RESProxy } from './RESProxy';

it('answers every request with one event, after the call and under the name that was asked for', async () => {
  vi.spyOn(log, 'warn').mockReturnValue();
  // `lost.txt` is listed but not served, so each way of asking for it must end in an error event.
  const files = { kept_txt: { url: 'kept.txt', kind: 'text' }, lost_txt: { url: 'lost.txt', kind: 'text' } };
  serveFiles({
    'v1/m.json': { groups: { good: ['kept_txt'], bad: ['lost_txt'] }, resources: files },
    'v1/p/kept.txt': 'hi',
  });
  const proxy = RESProxy.getInstance();
  const emit = vi.spyOn(proxy, 'emit');
  proxy.setGetVirtualUrlFunction((path) => `v1/${path}`);
  proxy.init('m.json', 'p/');
  proxy.init('none.json', 'p/');
  for (const group of ['good', 'good', 'bad']) proxy.loadGroup(group);
  for (const key of ['kept_txt', 'lost_txt']) proxy.getResAsync(key);
  for (const url of ['p/kept.txt', 'p/lost.txt']) proxy.getResByUrl(url);
  expect(emit).not.toHaveBeenCalled();
  await resources.idle();
  // Sorted, because the order in which loads finish is not part of the contract. `good` was asked
  // for twice but completes once.
  expect(emit.mock.calls.toSorted()).toEqual([
    ['CONFIG_COMPLETE', 'm.json'],
    ['CONFIG_ERROR', 'none.json'],
    ['GET_RES_ASYNC_COMPLETE', 'kept_txt'],
    ['GET_RES_ASYNC_ERROR', 'lost_txt'],
    ['GET_RES_BY_URL_COMPLETE', { url: 'p/kept.txt', data: 'hi' }],
    ['GET_RES_BY_URL_ERROR', 'p/lost.txt'],
    ['LOAD_GROUP_COMPLETE', 'good'],
    ['LOAD_GROUP_ERROR', 'bad'],
    ['LOAD_GROUP_PROGRESS', { groupName: 'good', itemsLoaded: 1, itemsTotal: 1 }],
  ]);
  expect(proxy.getRes('kept_txt')).toBe('hi');
  proxy.destroyRes('kept_txt');
  // Releasing drops the data, while the manifest still knows the key.
  expect([proxy.getRes('kept_txt'), proxy.hasRes('kept_txt')]).toEqual([undefined, true]);
});

it('releases the file of an image that has left the stage, but not one that is still shown', async () => {
  const png = await pngFile(4, '#fff');
  serveFiles({ 'shown.png': png, 'dropped.png': png, 'replaced.png': png });
  const shown = stage.add(new Image('replaced.png'));
  const dropped = stage.add(new Image());
  dropped.loadByURL('dropped.png');
  shown.loadByURL('shown.png');
  await resources.idle();
  const kept = () => ['shown.png', 'dropped.png', 'replaced.png'].map((url) => resources.peekBitmap(url) !== undefined);
  clock.advance(31_000);
  dropped.removeFromParent();
  clock.advance(45_000);
  // At 76 s `replaced.png` has been unused throughout, `dropped.png` for only 45 s.
  expect(kept()).toEqual([true, true, false]);
  clock.advance(45_000);
  // Now `dropped.png` has been off the stage for 90 s.
  expect([kept(), shown.hasRes]).toEqual([[true, false, false], true]);
});
