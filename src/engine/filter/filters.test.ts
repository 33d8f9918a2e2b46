/*
 * Checks filter results by the pixels that end up on screen, and through `isLayered` whether a box
 * needed a drawing pass of its own. The cases put boxes on the shared `stage`, read single pixels
 * in stage coordinates and compare them with colours worked out by hand from the matrices. Later
 * cases cover shared filters, opacity, additive and erasing blend modes, glows and text.
 */
import { expect, it } from 'vitest';
import { Box, ColorFilter, GlowFilter, Picture, Shape, stage, TextBox } from '#engine';
import { pixelAt, testBitmap } from '#testing/screen';

/**
 * Adds 40 to red and 60 to green. Offsets match neither the grey nor a brightness matrix, so
 * `_shade` is null and a layer is forced.
 */
const FLASH = new ColorFilter([1, 0, 0, 0, 40, 0, 1, 0, 0, 60, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0]);
const HALF = ColorFilter.brightness(0.5);
/**
 * The high strength saturates the halo near the edge, so pixels there can be expected as full
 * green.
 */
const GLOW = new GlowFilter({ color: 0x00ff00, blur: 10, strength: 8 });

const RED_AND_BLUE = testBitmap(100, 50, (pen) => {
  Object.assign(pen, { fillStyle: 'red' }).fillRect(0, 0, 50, 50);
  Object.assign(pen, { fillStyle: 'blue' }).fillRect(50, 0, 50, 50);
});

const square = (fill: number, side = 100) => new Shape().rect(0, 0, side, side, { fill });
/**
 * A precision of -0.7 allows a difference below 10^0.7 / 2, about 2.5 levels, which absorbs
 * rounding in the passes.
 */
const near = (color: number[]) => color.map((value) => expect.closeTo(value, -0.7));

// The square is 200, 100, 50. Order counts: halving first gives 100 + 40 = 140 for red, halving
// last gives (200 + 40) / 2 = 120.
it.each<[string, ColorFilter[], number[], layered: boolean]>([
  ['grey', [ColorFilter.GREY], [127, 127, 127], false],
  ['brightness', [ColorFilter.brightness(1.77)], [255, 177, 89], false],
  ['grey and brightness', [ColorFilter.GREY, HALF], [63, 63, 63], false],
  ['more brightness than the batch can do', [ColorFilter.brightness(4)], [255, 255, 200], true],
  ['offsets', [FLASH], [240, 160, 50], true],
  ['brightness, then offsets', [HALF, FLASH], [140, 110, 25], true],
  ['offsets, then brightness', [FLASH, HALF], [120, 80, 25], true],
])('filters colours by %s', (_, filters, color, layered) => {
  const box = stage.add(new Box(), { x: 50, y: 50, filters });
  box.add(square(0xc86432));
  expect([pixelAt(50, 50), pixelAt(149, 149)]).toEqual([near(color), near(color)]);
  // The square covers 50 to 149, so 49 and 150 must still show the bare background.
  expect([pixelAt(49, 49), pixelAt(150, 150)]).toEqual([pixelAt(900, 9), pixelAt(900, 9)]);
  expect(box._effects.isLayered).toBe(layered);
  box.filters = null;
  expect(pixelAt(60, 60)).toEqual([200, 100, 50]);
});

it('adds and takes away a shared filter without disturbing other filters or boxes', () => {
  const [first, second] = [0, 100].map((x) => stage.add(square(0x646464), { x, filters: [FLASH] }));
  first.addFilter(HALF);
  // The second adding must have no effect, as the list below holds `HALF` once.
  first.addFilter(HALF);
  first.removeFilter(FLASH);
  expect([first.filters, second.filters]).toEqual([[HALF], [FLASH]]);
  expect([pixelAt(50, 50), pixelAt(150, 50)]).toEqual([near([50, 50, 50]), near([140, 160, 100])]);
});

it('fades filters within filters once, and goes on fading when they are taken away', () => {
  stage.add(square(0));
  const outer = stage.add(new Box(), { alpha: 0.5, filters: [FLASH] });
  const inner = outer.add(square(0x000064), { filters: [FLASH] });
  // Blue 100 becomes 40, 60, 100, then 80, 120, 100 in the outer filter, and half of that over
  // black is 40, 60, 50. Fading twice would give 20, 30, 25.
  expect(pixelAt(50, 50)).toEqual(near([40, 60, 50]));
  outer.filters = inner.filters = [];
  expect(pixelAt(50, 50)).toEqual(near([0, 0, 50]));
});

it('keeps additive pixels additive', () => {
  stage.add(square(0x000080));
  stage.add(square(0xff0000), { blendMode: 'add', filters: [FLASH] });
  // Red clips at 255 and green gains 60, while the 128 of blue below survives because the filtered
  // pixels still have no opacity.
  expect(pixelAt(50, 50)).toEqual(near([255, 60, 128]));
});

it('glows around a box, as far as the box is scaled, also inside another filter and under grey', () => {
  const holder = stage.add(new Box(), { x: 100, y: 100, scale: 2 });
  holder.add(square(0xff0000, 50), { filters: [GLOW] });
  // At scale 2 the square starts at 100 and the blur of 10 reaches 20 stage pixels, to 80: 96
  // glows, 78 does not.
  expect([pixelAt(150, 150), pixelAt(96, 150), pixelAt(78, 150)]).toEqual([[255, 0, 0], [0, 255, 0], pixelAt(9, 9)]);
  holder.filters = [FLASH];
  expect(pixelAt(96, 150)).toEqual(near([40, 255, 0]));
  holder.filters = [ColorFilter.GREY];
  expect(pixelAt(96, 150)).toEqual(near([155, 155, 155]));
});

it('leaves a glow on a text to the text', () => {
  const text = stage.add(new TextBox('將'), { filters: [GLOW] });
  expect([text._glow?.color, text._effects.isLayered]).toEqual([0x00ff00, false]);
  text.removeFilter(GLOW);
  expect(text._glow).toBeNull();
});

it('shows what a filtered picture was given while it was hidden', () => {
  const [red, blue] = [0, 50].map((x) => RED_AND_BLUE.cut(x, 0, 50, 50));
  const picture = stage.add(new Picture(), { bitmap: red, filters: [FLASH] });
  stage.draw();
  picture.set({ visible: false, bitmap: blue });
  stage.draw();
  picture.visible = true;
  expect(pixelAt(20, 20)).toEqual(near([40, 60, 255]));
});

it('erases the siblings only, whatever the opacity of their parent, and lets pixel hits through the hole', () => {
  const below = stage.add(square(0xffffff));
  const veil = stage.add(new Box(), { alpha: 0.5 });
  veil.add(square(0));
  const hole = veil.add(square(0, 20), { x: 40, y: 40, blendMode: 'erase' });
  expect([pixelAt(50, 50), pixelAt(20, 20)]).toEqual([[255, 255, 255], near([128, 128, 128])]);
  // Only the pixel test sees the hole; without it the box's area counts.
  expect([veil.hitTestPoint(50, 50, true), veil.hitTestPoint(20, 20, true), veil.hitTestPoint(50, 50)]).toEqual([
    false,
    true,
    true,
  ]);
  below.addChild(hole);
  expect([veil._effects.isLayered, below._effects.isLayered]).toEqual([false, true]);
});

it('keeps a text as sharp in a layer as outside it', () => {
  const text = stage.add(new TextBox('王'), { x: 20.3, y: 20.4, size: 24 });
  const column = () => Array.from({ length: 12 }, (_, i) => pixelAt(28, 20 + i));
  const sharp = column();
  // An offset of 1 on red forces a layer yet stays within the tolerance of `near`.
  text.filters = [new ColorFilter([1, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0])];
  // Makes sure the column crosses a bright stroke, since blank pixels would match whatever the
  // sharpness.
  expect(Math.max(...sharp.flat())).toBeGreaterThan(150);
  expect(column()).toEqual(sharp.map(near));
});
