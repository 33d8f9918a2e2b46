/*
 * Checks what pictures look like on the stage by reading back single pixels: opacity, blending,
 * drawing order, slicing, tiling and pivots. The bitmaps are plain colours or a striped square, so
 * a pixel's colour tells which part of the source landed there.
 */
import { describe, expect, it } from 'vitest';
import { Box, Picture, stage } from '#engine';
import { pixelAt, testBitmap } from '#testing/screen';

const filled = (color: string) => new Picture().set({ bitmap: testBitmap(8, 8, color), width: 400, height: 400 });
/**
 * A precision of -0.7 allows a difference of about 2.5, half of 10 to the power 0.7, for rounding
 * in the blending.
 */
const near = (...values: number[]) => values.map((value) => expect.closeTo(value, -0.7));

/** 30 x 30: red, green and blue columns, white along the top third. */
const striped = () =>
  testBitmap(30, 30, (pen) => {
    for (const [index, fillStyle] of ['#f00', '#0f0', '#00f'].entries()) {
      Object.assign(pen, { fillStyle }).fillRect(index * 10, 0, 10, 30);
    }
    Object.assign(pen, { fillStyle: '#fff' }).fillRect(0, 0, 30, 10);
  });

describe('opacity above 1', () => {
  // The share is 0.4 times both alphas, capped at 1 only at the end: 2 x 0.5 gives 0.4, where a
  // parent capped early would give 0.2.
  it.each([
    [1, 1, 0.4],
    [2, 1, 0.8],
    [2, 0.5, 0.4],
    [2, 2, 1],
  ])('parent %s x child %s shows a 40 %% picture at %s', (outer, own, share) => {
    stage.add(filled('#000'));
    const parent = stage.add(new Box());
    parent.add(filled('rgb(200 100 0 / 0.4)'), { alpha: own });
    // Draws once before the parent changes, so the new alpha has to reach a picture that was
    // already drawn.
    stage.draw();
    parent.alpha = outer;
    expect(pixelAt(5, 5)).toEqual(near(200 * share, 100 * share, 0));
  });
});

it('adds light while it lies in an additive parent, and no longer after leaving it', () => {
  stage.add(filled('#404040'));
  const light = stage.add(new Box(), { blendMode: 'add' }).add(filled('#800000'));
  // 0x40 + 0x80 is 64 + 128 = 192 in red; the other channels gain nothing.
  expect(pixelAt(5, 5)).toEqual([192, 64, 64]);
  stage.addChild(light);
  expect(pixelAt(5, 5)).toEqual([128, 0, 0]);
});

it('draws children in the order they were sorted into', () => {
  const field = stage.add(new Box(), { ownBatch: true });
  field.add(filled('#f00'), { y: 2 });
  field.add(filled('#00f'), { y: 1 });
  expect(pixelAt(5, 5)).toEqual([0, 0, 255]);
  field.sortChildren((a, b) => a.y - b.y);
  expect(pixelAt(5, 5)).toEqual([255, 0, 0]);
});

describe('nine slices', () => {
  it('keep the borders, and stretch an axis whose middle is 0 as a whole', () => {
    stage.add(new Picture('', [10, 0, 10, 0]), { bitmap: striped(), width: 300, height: 300 });
    // The side borders stay 10 wide, so green runs from 10 to 290. Downwards the whole bitmap
    // grows tenfold, and white reaches y 100.
    expect([pixelAt(8, 200), pixelAt(11, 200), pixelAt(288, 200), pixelAt(292, 200), pixelAt(150, 90)]).toEqual([
      [255, 0, 0],
      [0, 255, 0],
      [0, 255, 0],
      [0, 0, 255],
      [255, 255, 255],
    ]);
  });

  it('shrink the borders only on the axis where they do not fit', () => {
    // Two borders of 10 do not fit a width of 10, so each shrinks to 5 and green vanishes; the
    // white top keeps its 10.
    stage.add(new Picture('', [10, 10, 10, 10]), { bitmap: striped(), width: 10, height: 100 });
    expect([pixelAt(2, 8), pixelAt(2, 12), pixelAt(7, 12)]).toEqual([
      [255, 255, 255],
      [255, 0, 0],
      [0, 0, 255],
    ]);
  });
});

it('tiles, and stays centred on its point when its bitmap changes', () => {
  const picture = stage.add(new Picture(), { bitmap: striped(), tiled: true, width: 100 });
  // 75 is 15 into the third tile, which is the green column.
  expect(pixelAt(75, 20)).toEqual([0, 255, 0]);
  picture.set({ tiled: false, width: Number.NaN, centered: true, x: 100, y: 100 });
  picture.bitmap = striped().cut(20, 10, 10, 20);
  expect(picture.getStageRect()).toMatchObject({ x: 95, y: 90, width: 10, height: 20 });
  expect(pixelAt(100, 100)).toEqual([0, 0, 255]);
  // The foot stays on 100, 100, so 30 x 30 begins at 100 - 15 and 100 - 30.
  picture.set({ pivot: Picture.FOOT, bitmap: striped() });
  expect(picture.getStageRect()).toMatchObject({ x: 85, y: 70, width: 30, height: 30 });
});
