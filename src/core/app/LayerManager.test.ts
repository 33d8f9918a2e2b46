/*
 * Runs LayerManager and TouchLock on the shared stage: first the scene history, then which layer a
 * touch at a given point reaches.
 */
import { expect, it } from 'vitest';
import { Box, stage } from '#engine';
import { LayerManager } from './LayerManager';
import { TouchLock } from './TouchLock';

it('shows one scene at a time and returns to the one under it', () => {
  const [city, war, battle] = ['city', 'war', 'battle'].map((name) => new Box().set({ name }));
  const shown = () => LayerManager.sceneLayer.children.map((scene) => scene.name).join();
  // War comes twice, and the repeat moves it to the end: the history is city, battle, war.
  for (const scene of [city, war, battle, war]) LayerManager.sceneLayerAddChild(scene);
  expect(shown()).toBe('war');
  LayerManager.sceneLayerRemoveChild(battle);
  expect([shown(), LayerManager.sceneLayerHasContains(battle)]).toEqual(['war', false]);
  LayerManager.sceneLayerRemoveChild(war);
  expect(shown()).toBe('city');
});

it('lets touches through messages, and through the lock only to alerts until its last holder lets go', () => {
  const cover = (layer: Box, width: number) => layer.add(new Box(), { width, height: 100, name: layer.name });
  cover(LayerManager.popLayer, 200);
  cover(LayerManager.msgLayer, 200);
  cover(LayerManager.alertLayer, 100);
  // At x 50 all three covers overlap; x 150 lies beyond the alert cover, which is 100 wide.
  const targets = () => [50, 150].map((x) => stage.fingers.targetAt(x, 50).name);
  const [lock, cloud, roll] = [TouchLock.getInstance(), {}, {}];
  // Cloud locks twice, yet its single unlock below releases it: holders count once each.
  for (const holder of [cloud, cloud, roll]) lock.lock(holder);
  lock.unlock(roll);
  expect(targets()).toEqual(['alertLayer', 'touchLock']);
  lock.unlock(cloud);
  expect(targets()).toEqual(['alertLayer', 'popLayer']);
});
