/*
 * Drives the camera with fingers and with calls, and checks where points of the layer end up on
 * the stage. Every test starts from a new 2324 x 1559 layer in a 1280 x 720 view, at scale 1 with
 * the point (1000, 800) in the middle, at (640, 360). The frozen clock lets throws and tweens run
 * for exact times.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box, clock, GameTouch, stage } from '#engine';
import { drag, tap } from '#testing/screen';
import { ScaleCompoment } from './ScaleCompoment';

const { fingers } = stage;
let camera: ScaleCompoment;
let layer: Box;

/**
 * Expects the layer's point (x, y) to be seen at the given place on the stage.
 */
function expectAt(x: number, y: number, stageX: number, stageY: number): void {
  const point = layer.localToStage(x, y);
  expect([point.x, point.y]).toEqual([expect.closeTo(stageX), expect.closeTo(stageY)]);
}

beforeEach(() => {
  clock.freeze();
  layer = new Box().set({ width: 2324, height: 1559 });
  camera = stage.addChild(new ScaleCompoment());
  camera.setContent(layer, 1280, 720, 1.5, 0.6);
  camera.setCameraPos(1000, 800);
});

test('one finger pans one to one, throws, and stops at the edge', () => {
  drag({ x: 600, y: 300 }, -100, 50, { holdMs: 200 });
  // The move alone counts after the hold: 640 - 100 and 360 + 50. The second drag is thrown, and
  // ends with the layer's left edge at 0.
  expectAt(1000, 800, 540, 410);
  drag({ x: 100, y: 300 }, 400, 0);
  clock.advance(3000);
  expectAt(0, 800, 0, 410);
});

test('a pinch zooms about the fingers within the bounds, and either finger pans on', () => {
  fingers.press(540, 360, 1);
  fingers.press(740, 360, 2);
  fingers.move(780, 360, 2);
  // The fingers go from 200 to 240 apart, which gives 1.2, and their middle from 640 to 660,
  // taking the point between them along.
  expect(camera.scale).toBeCloseTo(1.2);
  expectAt(1000, 800, 660, 360);
  // Now 600 apart, which would be scale 3 but for the bound of 1.5. The middle is at 840, and the
  // later pan by -40 ends at 800.
  fingers.move(1140, 360, 2);
  expect(camera.scale).toBe(1.5);
  // Covers the first finger, so that its release happens over something outside the camera.
  stage.add(new Box(), { width: 600, height: 720 });
  fingers.release(540, 360, 1);
  fingers.move(1100, 360, 2);
  expect(camera.scale).toBe(1.5);
  expectAt(1000, 800, 800, 360);
});

test('two fingers that begin on one point do not zoom', () => {
  fingers.press(600, 300, 1);
  fingers.press(600, 300, 2);
  fingers.move(700, 300, 2);
  // A starting distance of 0 gives no ratio to zoom by.
  expect(camera.scale).toBe(1);
  expectAt(1000, 800, 640, 360);
});

test('camera moves end bounded, and call back only after a tween', () => {
  const done = vi.fn();
  camera.setCameraPos(2300, 1550, false, done, camera);
  expectAt(2324, 1559, 1280, 720);
  camera.setCameraPosWithScale({ x: 1100, y: 700 }, false, 0.8, 0.5, 300, done, camera);
  // The starting scale of 0.5 is raised to the lower bound at once, and the untweened move before
  // has not called `done`.
  expect([camera.scale, done.mock.calls.length]).toEqual([0.6, 0]);
  clock.advance(300);
  expect([camera.scale, done.mock.contexts]).toEqual([0.8, [camera]]);
  expectAt(1100, 700, 640, 360);
  camera.setCameraPosWithScale({ x: 0, y: 0 }, true, 9, 0, 300, done, camera);
  clock.advance(550);
  expect([camera.scale, done.mock.calls.length]).toEqual([1.5, 2]);
  expectAt(0, 0, 0, 0);
});

test('a registered building gets taps, but none from a pan or a pinch', () => {
  const building = layer.add(new Box(), { x: 900, y: 700, width: 200, height: 200 });
  const onTap = vi.fn();
  building.addEventListener(GameTouch.TAP, onTap);
  camera.setRegisterList(building, GameTouch.TAP);
  // Registering the same building twice must not double its taps.
  camera.setRegisterList(building, GameTouch.TAP);
  tap({ x: 10, y: 10 });
  drag(building, 30, 0, { holdMs: 200 });
  fingers.press(640, 360, 1);
  fingers.press(660, 360, 2);
  fingers.release(640, 360, 1);
  fingers.release(660, 360, 2);
  tap(building);
  expect(onTap).toHaveBeenCalledOnce();
});
