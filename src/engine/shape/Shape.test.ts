/*
 * Holds what a `Shape` paints against what it answers to touches: the tests put shapes on the
 * stage, read pixels back and ask `stage.fingers` what lies at a point. The table does both for
 * each kind of outline; the later tests deal with opacity, softened edges and redrawing.
 */
import { expect, it } from 'vitest';
import { Box, Shape, stage } from '#engine';
import { pixelAt } from '#testing/screen';

const RED = { fill: 0xff0000 };
const PEN = { stroke: 0xff0000, strokeWidth: 6 };
/**
 * The last point makes a notch. A fan from 0, 0 would begin with the triangle of the first three
 * points and so cover 50, 50, which lies outside.
 */
const ARROWHEAD = [
  { x: 0, y: 0 },
  { x: 50, y: 100 },
  { x: 100, y: 0 },
  { x: 50, y: 60 },
];

// Both lists are x, y pairs relative to the shape. `PEN` reaches 3 pixels to each side, so pixel
// -3 is in and -4 is out; the radius of 99 is cut to 20, half the height.
it.each<[string, (shape: Shape) => Shape, inside: number[], outside: number[]]>([
  ['rectangle', (it) => it.rect(-10, 10, 50, 20, RED), [-10, 10, 39, 29], [-11, 10, 40, 29, 0, 30]],
  ['outlined rectangle', (it) => it.rect(0, 0, 50, 50, PEN), [-3, -3, 2, 25], [-4, 25, 3, 25]],
  ['round rectangle', (it) => it.roundRect(0, 0, 90, 40, 99, RED), [45, 0, 2, 20], [2, 2, 87, 37]],
  ['circle', (it) => it.circle(0, 0, 50, RED), [0, 0, -34, -34], [37, 37]],
  ['ring', (it) => it.circle(0, 0, 50, PEN), [51, 0, 0, -49], [0, 0, 54, 0]],
  ['sector, clockwise', (it) => it.sector(0, 0, 50, -90, 180, RED), [9, -9, 9, 9, -9, 9], [-9, -9]],
  ['sector, anticlockwise', (it) => it.sector(0, 0, 50, 270, 90, RED), [-9, -9, -9, 9], [9, -9, 9, 9]],
  ['sector of more than a turn', (it) => it.sector(0, 0, 50, 0, 500, RED), [20, 0, 9, -9], [52, 0]],
  ['empty sector', (it) => it.sector(0, 0, 50, 30, 30, RED), [], [0, 0, 26, 15]],
  ['hollowed polygon', (it) => it.polygon(ARROWHEAD, RED), [50, 80, 25, 40], [50, 50, 50, 10]],
  ['line', (it) => it.line(0, 0, 80, 80, PEN), [40, 40, 41, 39], [45, 39, 83, 83]],
])('%s: drawn and hit where it lies', (_, draw, inside, outside) => {
  const shape = stage.add(draw(new Shape()), { x: 200, y: 200 });
  for (const [points, isIn] of [[inside, true] as const, [outside, false] as const]) {
    for (let i = 0; i < points.length; i += 2) {
      const [x, y] = [200 + points[i], 200 + points[i + 1]];
      // The hit is asked at the pixel's middle, so it cannot fall exactly on a whole-numbered
      // edge.
      const seen = [pixelAt(x, y)[0] > 250, stage.fingers.targetAt(x + 0.5, y + 0.5) === shape];
      expect(seen, `at ${points[i]}, ${points[i + 1]}`).toEqual([isIn, isIn]);
    }
  }
});

it('takes touches on a transparent fill, which has no pixels', () => {
  const background = pixelAt(20, 20);
  const shape = stage.add(new Shape().rect(0, 0, 50, 40, { fill: 0xffffff, alpha: 0 }));
  expect(stage.fingers.targetAt(20, 20)).toBe(shape);
  expect([shape.hitTestPoint(20, 20, true), pixelAt(20, 20), shape.width, shape.height]).toEqual([
    false,
    background,
    50,
    40,
  ]);
});

it('grows denser with an opacity above 1', () => {
  stage.add(new Shape().rect(0, 0, 50, 50, { fill: 0xffffff }));
  stage.add(new Shape().rect(0, 0, 50, 50, { fill: 0, alpha: 0.5 }), { alpha: 1.8 });
  // 0.5 times 1.8 is 0.9, which leaves a tenth of the white, about 25.
  expect(Math.abs(pixelAt(20, 20)[0] - 25)).toBeLessThan(2);
});

it('softens a slanted edge', () => {
  stage.add(
    new Shape().polygon(
      [
        { x: 0, y: 0 },
        { x: 50, y: 0 },
        { x: 50, y: 50 },
      ],
      RED,
    ),
  );
  // The edge crosses this pixel's middle, where the feather is at half strength.
  expect(Math.abs(pixelAt(20, 20)[0] - 133)).toBeLessThan(10);
});

it('is redrawn in its place in the batch while a pie sweeps, and anew when its figures change', () => {
  const holder = stage.add(new Box(), { x: 100, y: 100 });
  const pie = holder.add(new Shape().sector(0, 0, 50, 0, 90, RED));
  expect(pixelAt(80, 120)[0]).toBeLessThan(50);
  // Both sweeps take 56 chords, so the number of points stays the same and the batch can be kept.
  pie.clear().sector(0, 0, 50, 0, 200, RED)._repaint();
  expect(pie._view.batchedCount).toBe(1);
  expect(pixelAt(80, 120)[0]).toBe(255);
  pie.clear().rect(0, 0, 70, 9, { fill: 0x00ff00 });
  expect([pixelAt(80, 120)[0] < 50, pixelAt(160, 105), holder.width]).toEqual([true, [0, 255, 0], 70]);
});

it('draws no pixel of a narrow sector twice', () => {
  // This arc is 29 pixels long and gets 29 chords instead of 88. Where translucent triangles
  // overlapped, a pixel would come out brighter than the sector's inside.
  stage.add(new Shape().sector(0, 0, 118, 20, 34, { fill: 0xffffff, alpha: 0.2 }), { x: 200, y: 200 });
  stage.draw();
  const pen = new OffscreenCanvas(120, 80).getContext('2d');
  pen?.drawImage(stage.canvas, -200, -200);
  const reds = pen?.getImageData(0, 0, 120, 80).data.filter((_, i) => i % 4 === 0) ?? [];
  expect(Math.max(...reds)).toBeLessThanOrEqual(pixelAt(290, 246)[0] + 2);
});
