/*
 * Checks both ways of picturing a box: `snapshot`, which reads the pixels back once into a bitmap,
 * and `LivePicture`, which draws its subject again as frames are drawn. The tests move or change
 * the subject afterwards and compare pixels on the stage, so they also show that picturing a box
 * leaves it working.
 */
import { expect, it } from 'vitest';
import { Box, LivePicture, Picture, Rect, Shape, snapshot, stage } from '#engine';
import { pixelAt } from '#testing/screen';

const RED = [255, 0, 0];
const BLUE = [0, 0, 255];

/** Red above blue, from -20, -20 to 80, 80. */
function flag(): Shape {
  return new Shape().rect(-20, -20, 100, 50, { fill: 0xff0000 }).rect(-20, 30, 100, 50, { fill: 0x0000ff });
}

it('takes the bounds of a box, or a rectangle at a scale, wherever the box is and hidden or not', () => {
  const subject = flag().set({ x: 500, rotation: 40, scale: 3, visible: false });
  const whole = stage.add(new Picture(), { bitmap: snapshot(subject) });
  const part = stage.add(new Picture(), {
    x: 200,
    bitmap: snapshot(subject, { rect: new Rect(0, 20, 40, 60), scale: 0.5 }),
  });
  expect([whole.width, whole.height, part.width, part.height, subject.visible]).toEqual([100, 100, 20, 30, false]);
  // The colours meet at y 30 in the box, which is (30 - 20) * 0.5 = 5 in the part: row 4 is red,
  // row 5 blue.
  expect([pixelAt(0, 0), pixelAt(99, 99), pixelAt(210, 4), pixelAt(210, 5)]).toEqual([RED, BLUE, RED, BLUE]);
});

it('leaves its subject drawn as before, and free to change or to come onto the stage later', () => {
  const [shown, later] = [stage.add(new Box(), { x: 100, y: 100 }), new Box().set({ x: 300, y: 100 })];
  const flags = [shown.add(flag()), later.add(flag())];
  stage.draw();
  snapshot(shown);
  snapshot(later);
  stage.add(flag(), { x: 600, y: 100, ownBatch: true });
  stage.draw();
  for (const it of flags) it.y = -40;
  // Moved up by 40, the flag shows its own y 40 here, which is blue; a stale drawing would still
  // be red.
  expect([pixelAt(100, 100), pixelAt(600, 100)]).toEqual([BLUE, RED]);
  stage.addChild(later);
  expect(pixelAt(300, 100)).toEqual(BLUE);
});

it('makes a nearly invisible veil whose erased hole lets touches through', () => {
  const control = stage.add(new Box(), { width: 1280, height: 720 });
  const veil = new Box();
  veil.add(new Shape().rect(0, 0, 1280, 720, { fill: 0, alpha: 0.01 }));
  veil.add(new Shape().rect(100, 50, 80, 40, { fill: 0 }), { blendMode: 'erase' });
  const picture = stage.add(new Picture(), { bitmap: snapshot(veil), pixelHitTest: true });
  // The hole begins at 100, 50, so 99 still meets the veil. The last point would fall into the
  // hole if the pixels were upside down, since 720 - 650 = 70.
  const targets = [stage.fingers.targetAt(100, 50), stage.fingers.targetAt(99, 50), stage.fingers.targetAt(120, 650)];
  expect(targets.map((target) => [control, picture].indexOf(target))).toEqual([0, 1, 1]);
});

it('gives an empty box one clear pixel', () => {
  // Each side of a picture is at least one pixel, even where the bounds have no size.
  const bitmap = snapshot(new Box());
  expect([bitmap.width, bitmap.height, bitmap.alphaAt(0, 0)]).toEqual([1, 1, 0]);
});

it('follows its subject and its rectangle live, until it is paused or leaves the stage', () => {
  const field = stage.add(new Box(), { x: 600, y: 300 });
  const subject = field.add(flag());
  const live = stage.add(new LivePicture(field, { rect: new Rect(0, 0, 40, 20), scale: 0.5 }));
  expect([live.width, live.height, pixelAt(5, 5), pixelAt(610, 310)]).toEqual([20, 10, RED, RED]);
  subject.y = -40;
  expect([pixelAt(5, 5), pixelAt(610, 310)]).toEqual([BLUE, BLUE]);
  live.rect = new Rect(0, -50, 80, 20);
  // Pixel 35, 5 now shows about 71, -39 of the field, just inside the flag's red.
  expect([pixelAt(35, 5), live.width]).toEqual([RED, 40]);
  live.paused = true;
  subject.y = -100;
  expect(pixelAt(5, 5)).toEqual(RED);
  live.removeFromParent();
  expect([live._target, field._view.isRenderGroup]).toEqual([null, false]);
  stage.addChild(live);
  // Still paused, but leaving the stage dropped the target, so one new picture is drawn and then
  // kept.
  expect(pixelAt(5, 5)).toEqual(BLUE);
});

it('can show the stage that it lies on', () => {
  stage.add(flag());
  stage.add(new LivePicture(stage, { rect: new Rect(0, 0, 400, 100) }), { x: 200 });
  stage.draw();
  // The picture hides itself while the stage is drawn into it, so its own place, from 200 on,
  // comes out empty.
  expect([pixelAt(210, 10), pixelAt(410, 10)]).toEqual([RED, pixelAt(900, 600)]);
});
