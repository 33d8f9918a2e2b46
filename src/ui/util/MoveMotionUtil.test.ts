/*
 * Checks the end positions, timing and clean-up of the small movements, together with the curve
 * points and the icon flight that belong to them. The clock is frozen before each test, so tweens
 * proceed only through `clock.advance` and positions can be read at an exact millisecond. A fresh
 * message layer receives whatever flies without a parent.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { Box, clock, Picture, stage } from '#engine';
import { BerZerUtils } from './BerZerUtils';
import { IconFlyUtils } from './IconFlyUtils';
import { MoveMotionUtil } from './MoveMotionUtil';

beforeEach(() => {
  clock.freeze();
  LayerManager.msgLayer = stage.addChild(new Box());
});

test.each([
  [0, 3, '1230'],
  [3, 0, '3012'],
])('a row moves from %i to %i and the others make way', (from, to, order) => {
  const rows = [0, 1, 2, 3].map((index) => new Box().set({ name: `${index}`, y: index * 80 }));
  const done = vi.fn();
  MoveMotionUtil.doUpDownMovie(rows, from, to, 80, done, rows, 'argument');
  // The array is reordered at once, before any row has moved.
  expect(rows.map((row) => row.name).join('')).toBe(order);
  // The last of the three rows that make way waits 3 * 60 ms and then moves for 500, so the
  // callback comes at 680 ms, later than the end of the moved row at 500.
  clock.advance(679);
  expect(done).not.toHaveBeenCalled();
  clock.advance(1);
  expect([rows.map((row) => row.y), done.mock.calls]).toEqual([[0, 80, 160, 240], [['argument']]]);
});

test('a flight follows its curve, ends on the spot and leaves nothing behind', () => {
  const box = new Box();
  MoveMotionUtil.moveToBezier(box, { x: 200, y: 0 }, { x: 100, y: 100 });
  clock.advance(500);
  // Halfway, the control point weighs one half and each end a quarter: x is 50 + 50 = 100 and y is
  // 50.
  expect([box.x, box.y, box.onStage]).toEqual([expect.closeTo(100), expect.closeTo(50), true]);
  clock.advance(500);
  expect([box.x, box.y, box.onStage]).toEqual([200, 0, false]);
});

test('the sixth row slides in 200 ms late', () => {
  const row = new Box();
  MoveMotionUtil.moveOutInItem(row, 10, 5);
  // Index 5 waits 5 * 40 = 200 ms, so the row is still at its start, transparent.
  clock.advance(200);
  expect([row.x, row.alpha]).toEqual([expect.closeTo(650), expect.closeTo(0)]);
  clock.advance(300);
  expect([row.x, row.alpha]).toEqual([10, 1]);
});

test('the points of a curve turn with it', () => {
  expect(BerZerUtils.getBerZerPoints(3, { x: 0, y: 0 }, { x: 200, y: 0 }, [{ x: 100, y: 100 }], true)).toEqual([
    { x: 0, y: 0, rotation: 45 },
    { x: 100, y: 50, rotation: 0 },
    { x: 200, y: 0, rotation: -45 },
  ]);
});

test('an icon flies to a bag button that comes back only after the start', () => {
  const source = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';
  const icon = stage.add(new Picture(source), { x: 100, y: 100, width: 90, height: 90 });
  const button = new Box().set({ x: 1000, y: 600, width: 80, height: 80 });
  IconFlyUtils.findBagButton = () => button;
  IconFlyUtils.propsGridToBag({ icon });
  const [copy] = LayerManager.msgLayer.children;
  expect(copy.getStageRect()).toEqual(icon.getStageRect());
  // The button joins the stage after the flight has begun, yet the copy must end at its centre:
  // 1000 + 40 and 600 + 40.
  stage.addChild(button);
  clock.advance(1100);
  IconFlyUtils.findBagButton = undefined;
  expect([copy.x, copy.y, copy.onStage]).toEqual([1040, 640, false]);
});
