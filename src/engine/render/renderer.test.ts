/*
 * Puts boxes on the stage and reads single pixels back, to check that batches and textures follow
 * changes to the tree and survive a lost context. The pixel at 900, 9 stands for the empty
 * background.
 */
import { expect, it } from 'vitest';
import { Box, GlowFilter, LivePicture, Picture, Shape, snapshot, stage } from '#engine';
import { pixelAt, testBitmap } from '#testing/screen';
import { getRenderer } from './renderer';

const RED = [255, 0, 0];
const BLUE = [0, 0, 255];
const picture = (color: string) => new Picture().set({ bitmap: testBitmap(50, 50, color) });

// Half red over black gives about 128; fading both the piece and its batch would leave about 64.
it('draws a picture that is a batch of its own in its place and with its opacity once', () => {
  stage.add(picture('black'), { x: 100 });
  stage.add(picture('red'), { x: 100, alpha: 0.5, ownBatch: true });
  expect(Math.abs(pixelAt(120, 20)[0] - 128)).toBeLessThan(2);
});

it('shows what changed while a picture was hidden, off the stage or on its way to another batch', () => {
  const [left, right] = [0, 100].map((x) => stage.add(new Box(), { x, ownBatch: true }));
  const neighbour = left.add(picture('red'), { y: 100 });
  const moved = left.add(picture('red'));
  stage.draw();
  moved.set({ visible: false, bitmap: testBitmap(50, 50, 'blue') });
  stage.draw();
  moved.visible = true;
  expect(pixelAt(20, 20)).toEqual(BLUE);
  // The picture changes batch and bitmap at once; its old place must turn empty while the
  // neighbour stays.
  right.add(moved.set({ bitmap: neighbour.bitmap, y: 200 }));
  expect([pixelAt(120, 220), pixelAt(20, 120), pixelAt(20, 20)]).toEqual([RED, RED, pixelAt(900, 9)]);
  right.removeFromParent();
  expect(right._view.isRenderGroup).toBe(false);
  // Changed while `right` is off the stage and has given its batch back, so the change must show
  // on return.
  moved.set({ y: 0, bitmap: testBitmap(50, 50, 'blue') });
  stage.addChild(right);
  expect([pixelAt(120, 20), right._view.isRenderGroup]).toEqual([BLUE, true]);
});

it('draws everything again after the graphics context was lost', async () => {
  const red = stage.add(picture('red'));
  stage.add(new Picture(), { x: 100, bitmap: snapshot(red) });
  stage.add(new LivePicture(red), { x: 200 });
  stage.add(picture('red'), { x: 300, filters: [new GlowFilter({ color: 0 })] });
  stage.add(picture('red'), { x: 400, mask: new Shape().circle(420, 20, 10, { fill: 0 }) });
  const crowd = Array.from({ length: 40 }, (_, i) => i * 30);
  for (const x of crowd) stage.add(picture('red'), { x, y: 100 });
  stage.draw();
  const context = getRenderer().gl.getExtension('WEBGL_lose_context');
  // The timer lets the event's other listeners finish first, such as the one that resets the
  // texture state.
  const heard = (type: string) =>
    new Promise((resolve) => stage.canvas.addEventListener(type, () => setTimeout(resolve), { once: true }));
  context?.loseContext();
  await heard('webglcontextlost');
  // Added and drawn while the context is gone; it must still show at 520 afterwards.
  stage.add(new Shape().rect(500, 0, 50, 50, { fill: 0xff0000 }));
  stage.draw();
  context?.restoreContext();
  await heard('webglcontextrestored');
  for (const x of [20, 120, 220, 320, 420, 520]) expect(pixelAt(x, 20), `at ${x}`).toEqual(RED);
  // Inside the masked picture but outside the circle of radius 10 around 420, 20, so the mask must
  // still cut here.
  expect(pixelAt(440, 40)).toEqual(pixelAt(900, 9));
  expect(crowd.filter((x) => `${pixelAt(x + 9, 120)}` !== `${RED}`)).toEqual([]);
});
