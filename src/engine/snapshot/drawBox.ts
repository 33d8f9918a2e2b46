import { Matrix, RenderTexture } from 'pixi.js';
import type { Box } from '../display/Box';
import type { Rect } from '../geometry/Rect';
import { getRenderer } from '../render/renderer';

/** Which part of a box goes into a picture. */
export interface SnapshotOptions {
  /** In the box's own space; by default its bounds. */
  rect?: Rect;
  /** Pixels of the picture for one of the box; 1 by default. */
  scale?: number;
}

/** The pixels that a side of the rectangle takes in the picture. */
export function scaledSide(length: number, scale: number): number {
  return Math.max(Math.ceil(length * scale - 1e-6) || 0, 1);
}

export function createTarget(rect: Rect, scale: number, resolution: number): RenderTexture {
  return RenderTexture.create({
    width: scaledSide(rect.width, scale),
    height: scaledSide(rect.height, scale),
    resolution,
  });
}

/** Draws a rectangle of a box, hidden or not, without the box's own position, scale and rotation. */
export function drawBox(box: Box, rect: Rect, scale: number, target: RenderTexture): void {
  const { _view: view, visible } = box;
  const transform = new Matrix().translate(-rect.x, -rect.y).scale(scale, scale);
  view.visible = true;
  getRenderer().render({ container: view, target, transform, clear: true, clearColor: [0, 0, 0, 0] });
  view.visible = visible;
}
