/*
 * Checks what the player sees of a running battle: where the camera stands, whether the ground is
 * dark, where a close-up appears and what is left after leaving. The tests act through bus events,
 * drags and calls on the shared managers, advance time with `tick`, then read the camera's offset,
 * a pixel or the layers' children. As the managers are singletons, a test begins by loading its
 * own field.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { FightHurtType } from '#protocol';
import { bodyOf, loadFight, place, stillField, tick, tickUntil } from '#testing/battle';
import { drag, pixelAt } from '#testing/screen';
import { FightEffect } from '../../effects/FightEffect';
import { FightTween } from '../../effects/FightTween';
import { FightManager } from '../../FightManager';
import { FightState } from '../../FightState';
import { SceneManager } from '../../SceneManager';
import { FlyTextUtil } from '../../shared/FlyTextUtil';
import { CameraController } from '../CameraController';
import { CameraManager } from '../CameraManager';
import { FightLayerManager } from '../FightLayerManager';
import { LittleScene } from './LittleScene';

const SMALL = { attack: { soldiers: 1 }, defense: { soldiers: 1 } };
const GROUND = { x: 640, y: 480 };
const GLIDE_TICKS = 12;

const bus = () => GameDispatcher.getInstance();
const offset = () => CameraManager.getInstance().cameraFocus.x;
const closeUp = () => LayerManager.sceneLayer.children[0]?.children.find((child) => child instanceof LittleScene);

test('the camera follows the general, or the soldiers who advance without him', async () => {
  await stillField(SMALL);
  place(1, 20, 6);
  place(1001, 46, 0);
  tick(GLIDE_TICKS);
  expect(offset()).toBe(1025 + 200 - 640);
  FightManager.getInstance().attackSoldierState = FightState.ATTACK;
  tick(GLIDE_TICKS);
  // 2400 - 1280 = 1120 is as far right as the view goes; a soldier so close to the edge would
  // otherwise pull it past the picture.
  expect(offset()).toBe(2400 - 1280);
});

test('a drag moves the view for three seconds, but not before the fight or while a skill holds it', async () => {
  await loadFight(SMALL);
  const start = offset();
  CameraController.getInstance().focusMove({ x: 300, y: 0 });
  tick();
  expect(offset()).toBe(start);

  await stillField(SMALL);
  // A drag to the left by 300 moves the view right by 300. The 80 ticks stay within the three
  // seconds, the 12 after them run past, and `GLIDE_TICKS` bring the camera back.
  drag(GROUND, -300, 0);
  tick(80);
  expect(offset()).toBeCloseTo(start + 300);
  tick(12 + GLIDE_TICKS);
  expect(offset()).toBe(start);

  const [first, second] = [{}, {}];
  CameraController.getInstance().focusToPoint({ x: 1000, y: 0 }, false, first);
  CameraController.getInstance().focusToPoint({ x: 2000, y: 0 }, false, second);
  // The first key still holds the camera at 1000 - 640 = 360, so the drag has no effect.
  CameraManager.getInstance().clearLockerKey(second);
  drag(GROUND, -300, 0);
  tick(GLIDE_TICKS);
  expect(offset()).toBe(360);
});

test('the ground is dark until the last skill lifts its mask', async () => {
  await stillField(SMALL);
  const red = () => pixelAt(GROUND.x, GROUND.y)[0];
  const bright = red();
  const skills = [{}, {}];
  for (const skill of skills) bus().emit(EventName.FIGHT_SCENE_SHOW_MASK, skill);
  bus().emit(EventName.FIGHT_SCENE_HIDE_MASK, skills[0]);
  // The second skill still asks for the mask, whose black at alpha 0.6 leaves about 40 % of the
  // red.
  expect(red()).toBeLessThan(bright / 2);
  bus().emit(EventName.FIGHT_SCENE_HIDE_MASK, skills[1]);
  expect(red()).toBe(bright);
});

test("a close-up stands at the caster's side for 3.3 seconds of battle time", async () => {
  await stillField(SMALL);
  const scene = SceneManager.getInstance();
  const caster = bodyOf(2);
  scene.rate = 2;
  scene.suspend(caster);
  bus().emit(EventName.FIGHT_SCENE_DRAW_LITTLE_SCENE, { livething: caster, skillId: caster.vo.skillList[0].id });
  tick(200);
  expect(closeUp()?.x).toBeGreaterThan(640);
  scene.restore(caster);
  // At rate 2 a tick is worth about 66 ms: 46 ticks for 3000 ms and 5 for the fade of 300 ms make
  // 51. The precision of -0.5 allows about 1.6 ticks either way.
  expect(tickUntil(() => !closeUp())).toBeCloseTo(51, -0.5);
});

test('leaving takes everything off the field', async () => {
  await stillField(SMALL);
  const { downEffectLayer, unitLayer, upEffectLayer, flyTextLayer } = FightLayerManager;
  const general = bodyOf(1);
  const effects = [downEffectLayer, undefined, upEffectLayer, general.upEffectLayer].map((layer) => {
    const effect = FightEffect.createEffect(19002).set({ customIsLoop: true });
    effect.showNormalEffect(0, 0, layer);
    return effect;
  });
  // The second text is still waiting when the scene is left. The 160 ticks below outlast its 5000
  // ms, so it would show up on the layer if it were not cancelled.
  for (const delay of [0, 5000]) FlyTextUtil.fly(flyTextLayer, general, FightHurtType.BAO_JI, -250, true, delay);
  general.doAttack(null, null, null, null, 200, true);
  bus().emit(EventName.FIGHT_SCENE_QUAKE, { obj: general, r: 20 });
  tick(5);
  expect(effects.every(({ live }) => live)).toBe(true);
  bus().emit(EventName.EXIT_FIGHT_SCENE);
  expect(FightTween.running).toEqual([]);
  tick(160);
  expect(effects.some(({ live }) => live)).toBe(false);
  expect([downEffectLayer, unitLayer, upEffectLayer, flyTextLayer].flatMap(({ children }) => children)).toEqual([]);
  expect(unitLayer.onStage).toBe(false);
});
