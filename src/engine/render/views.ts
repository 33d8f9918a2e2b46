import type { Container, Matrix } from 'pixi.js';
import { Rect } from '../geometry/Rect';
import { getRenderer } from './renderer';

const EVERYTHING_CHANGED = 0b1111;

/** Makes a view the root of a batch of its own, or no longer. */
export function setOwnBatch(view: Container, isOwn: boolean): void {
  if (isOwn === view.isRenderGroup) return;
  // Pixi leaves the children tied to the group that it recycles, with the opacity they had in it.
  view.renderGroup?.removeChildren(view.children);
  view.isRenderGroup = isOwn;
  view._updateFlags = EVERYTHING_CHANGED;
}

/** While a view is being drawn: from its own space to that of the surface it is drawn on. */
export function surfaceMatrix(view: Container): Matrix {
  const { worldTransformMatrix, offset } = getRenderer().globalUniforms.globalUniformData;
  return worldTransformMatrix.clone().append(view.groupTransform).translate(-offset.x, -offset.y);
}

/** The upright rectangle around a transformed one. */
export function transformRect(rect: Rect, matrix: Matrix): Rect {
  return Rect.around(rect.corners.map((corner) => matrix.apply(corner)));
}
