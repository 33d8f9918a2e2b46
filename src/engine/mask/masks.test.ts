/*
 * Draws boxes under rectangle, shape and picture masks and compares single pixels of the screen,
 * mostly for full green. The first suite runs each mask in each of the surroundings, which all
 * leave the visible square at 280 to 320 by 180 to 220 on the stage, so the same probe points
 * serve every case. The tests after it change a mask in place, share one between boxes, and use a
 * half-opaque one.
 */
import { describe, expect, it } from 'vitest';
import { Box, ColorFilter, Picture, Rect, Shape, snapshot, stage } from '#engine';
import { pixelAt, testBitmap } from '#testing/screen';

/**
 * Leaves green as it is, so the probes hold with the filter too.
 */
const SWAP_RED_AND_BLUE = new ColorFilter([0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0]);
const green = () => new Shape().rect(-100, -100, 300, 300, { fill: 0x00ff00 });
const isGreen = (x: number, y: number) => pixelAt(x, y)[1] === 255;

/** Each lets through the square from -20 to 20 of the box. */
const MASKS = {
  rect: () => new Rect(-20, -20, 40, 40),
  // Alpha 0, as a shape cuts by its outline and not by its paint.
  shape: (box: Box) => box.add(new Shape().rect(-20, -20, 40, 40, { fill: 0xff0000, alpha: 0 })),
  picture: (box: Box) => {
    const bitmap = testBitmap(80, 80, (pen) => pen.fillRect(20, 20, 40, 40));
    return box.add(new Picture(), { bitmap, x: -40, y: -40 });
  },
};

const SURROUNDINGS: Record<string, (outer: Box, box: Box) => void> = {
  alone: () => {},
  'in a batch of its own': (outer, box) => Object.assign(outer, { ownBatch: true }).add(box, { ownBatch: true }),
  'inside a filter': (outer) => outer.addFilter(SWAP_RED_AND_BLUE),
  'around a filter': (_, box) => box.children[0].addFilter(SWAP_RED_AND_BLUE),
  mirrored: (outer) => outer.set({ scaleX: -1 }),
  turned: (outer) => outer.set({ rotation: 90 }),
  'turned inside a filter': (outer) => outer.set({ rotation: 90, filters: [SWAP_RED_AND_BLUE] }),
  'in a snapshot': (outer) => {
    outer.removeFromParent();
    // The snapshot starts at -50, -60 of `outer`, so at 250, 140 its origin is back on 300, 200.
    stage.add(new Picture(), { bitmap: snapshot(outer, { rect: new Rect(-50, -60, 100, 100) }), x: 250, y: 140 });
  },
};

describe.each(Object.entries(MASKS))('a %s as mask', (_, makeMask) => {
  function masked() {
    const outer = stage.add(new Box(), { x: 300, y: 200 });
    const box = outer.add(new Box());
    box.add(green());
    box.mask = makeMask(box);
    return { outer, box };
  }

  it.each(Object.entries(SURROUNDINGS))('cuts its box and nothing after it, %s', (_, surround) => {
    const { outer, box } = masked();
    surround(outer, box);
    // Drawn last and far from the mask: it would be missing if the cut outlived its box.
    stage.add(green(), { x: 700, y: 200 });
    expect([isGreen(280, 180), isGreen(319, 219), isGreen(700, 200)]).toEqual([true, true, true]);
    expect([isGreen(279, 200), isGreen(320, 200), isGreen(300, 179), isGreen(300, 220)]).not.toContain(true);
  });

  it.each([1, 0.7])('adds up with an outer mask on a screen of zoom %d', (zoom) => {
    stage.fit(1280 * zoom, 720 * zoom);
    const { outer } = masked();
    // Without a parent the shape counts as a sibling of `outer`, so it spans 300 to 400 in stage
    // coordinates. The inner mask ends at 320, which leaves 300 to 320 for both.
    outer.mask = new Shape().rect(300, 100, 100, 200, { fill: 0 });
    outer.add(green(), { y: 140 });
    expect([isGreen(290, 200), isGreen(310, 200), isGreen(330, 200)]).toEqual([false, true, false]);
    // The second green box begins at y 240 and obeys the outer mask alone, so it shows at 330.
    expect([isGreen(290, 260), isGreen(330, 260)]).toEqual([false, true]);
  });

  it('cuts touches and bounds, and gives all back when it is taken away', () => {
    const { box } = masked();
    expect([box._targetAt(10, 10), box._targetAt(30, 10)]).toEqual([box.children[0], null]);
    // 40 and not 20, because a picture's bounds count its clear margin: it reaches from -40 to 40.
    expect(box.getBounds().right).toBeLessThanOrEqual(40);
    expect(isGreen(360, 200)).toBe(false);
    box.mask = null;
    expect([isGreen(360, 200), box.hitTestPoint(360, 200), box.getBounds().right]).toEqual([true, true, 200]);
  });
});

it('follows a rectangle that is changed in place, down to nothing', () => {
  const mask = new Rect(0, 0, 10, 10);
  stage.add(green(), { mask });
  expect(isGreen(30, 5)).toBe(false);
  mask.width = 40;
  expect(isGreen(30, 5)).toBe(true);
  // The right edge is now 0. A negative width counts as empty, not as the span from 0 to 40.
  Object.assign(mask, { x: 40, width: -40 });
  expect(isGreen(30, 5)).toBe(false);
});

it('follows a shape elsewhere in the tree, which shows only once nobody uses it', () => {
  const mask = stage.add(new Box(), { x: 100 }).add(new Shape().circle(0, 50, 20, { fill: 0xff0000 }));
  const [first, second] = [stage.add(green(), { mask }), stage.add(new Box(), { mask })];
  expect([isGreen(100, 50), isGreen(150, 50)]).toEqual([true, false]);
  mask.clear().sector(50, 50, 20, 0, 180, { fill: 0xff0000 });
  expect([isGreen(100, 50), isGreen(150, 60), isGreen(150, 40)]).toEqual([false, true, false]);
  // The second box draws nothing, yet its use alone must keep the shape unseen and out of reach of
  // touches.
  first.set({ mask: null, visible: false });
  expect([pixelAt(150, 60)[0] === 255, stage.hitTestPoint(150, 60, true)]).toEqual([false, false]);
  second.mask = null;
  expect(pixelAt(150, 60)).toEqual([255, 0, 0]);
});

it('lets through as much as a picture is opaque', () => {
  stage.add(new Shape().rect(0, 0, 50, 50, { fill: 0 }));
  // Alpha 0x80 is 128 of 255, so 128 of the green is left over black.
  stage.add(green(), { mask: new Picture().set({ bitmap: testBitmap(50, 50, '#00000080') }) });
  expect(Math.abs(pixelAt(20, 20)[1] - 128)).toBeLessThan(2);
});
