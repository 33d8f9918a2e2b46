import { BufferImageSource, Texture } from 'pixi.js';
import type { Box } from '../display/Box';
import { Bitmap } from '../picture/Bitmap';
import { getRenderer, prepareDraw } from '../render/renderer';
import { createTarget, drawBox, type SnapshotOptions } from './drawBox';

/**
 * A box as it looks now, on the stage or off it, without its own position, scale and rotation.
 * The pixels are read back, so the bitmap is like a loaded one; that is too slow for every frame (see `LivePicture`).
 */
export function snapshot(box: Box, options: SnapshotOptions = {}): Bitmap {
  prepareDraw();
  const { rect = box.getBounds(), scale = 1 } = options;
  const target = createTarget(rect, scale, 1);
  const parts = withEffects(box);
  for (const part of parts) part._effects.countViewer(1);
  drawBox(box, rect, scale, target);
  for (const part of parts) part._effects.countViewer(-1);
  const { pixels, width, height } = getRenderer().texture.getPixels(target);
  target.destroy(true);
  const source = new BufferImageSource({
    resource: new Uint8Array(pixels.buffer),
    width,
    height,
    format: 'rgba8unorm',
    alphaMode: 'premultiplied-alpha',
    autoGarbageCollect: true,
  });
  return new Bitmap(new Texture({ source }));
}

/** The box and the layers in it, which off the stage have no batch of their own to fade with. */
function withEffects(box: Box): Box[] {
  const inner = (parent: Box): Box[] =>
    parent._children.flatMap((child) => (child._ownEffects?.isLayered ? [child, ...inner(child)] : inner(child)));
  return [box, ...inner(box)];
}
