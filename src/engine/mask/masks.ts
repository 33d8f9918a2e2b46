import { Matrix } from 'pixi.js';
import type { Box } from '../display/Box';
import type { Point } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import type { Picture } from '../picture/Picture';
import { plainBrush } from '../render/Brush';
import { surfaceMatrix, transformRect } from '../render/views';
import type { Shape } from '../shape/Shape';
import { pushRectCut, pushStencilCut } from './cuts';

/** What a box can be seen through. */
export type Mask = Rect | Shape | Picture;

/** A picture masks by its opacity, which takes a layer; the others only cut. */
export function isPictureMask(mask: Mask | null): mask is Picture {
  return mask !== null && !(mask instanceof Rect) && !('_silhouette' in mask);
}

/** Whether the mask lets a point of the box through. */
export function maskContains(box: Box, mask: Mask, x: number, y: number): boolean {
  if (mask instanceof Rect) return mask.contains(x, y);
  const point = maskMatrix(box, mask).applyInverse({ x, y });
  return mask._hitsSelf(point.x, point.y, isPictureMask(mask));
}

/** The rectangle around the mask, in the box's own space. */
export function maskBounds(box: Box, mask: Mask): Rect {
  return mask instanceof Rect ? mask : transformRect(mask._ownRect(), maskMatrix(box, mask));
}

/** Cuts away what lies outside the mask until `popCut`. */
export function pushMaskCut(box: Box, mask: Rect | Shape): void {
  const matrix = surfaceMatrix(box._view);
  if (mask instanceof Rect) pushRectCut(mask, matrix);
  else pushStencilCut(mask._silhouette(), matrix.append(maskMatrix(box, mask)));
}

/** Erases the picture from the surface, onto which `boxMatrix` maps the box. */
export function erasePicture(box: Box, mask: Picture, boxMatrix: Matrix): void {
  const matrix = boxMatrix.clone().append(maskMatrix(box, mask));
  for (const { x0, y0, x1, y1, u0, v0, u1, v1, texture } of mask._view.pieces.slice(0, mask._view.count)) {
    const uv = new Rect(u0, v0, u1 - u0, v1 - v0);
    plainBrush().quad(new Rect(x0, y0, x1 - x0, y1 - y0), uv, { matrix, texture, erase: true });
  }
}

/** From the mask's space to the box's. A mask without a parent counts as the box's sibling. */
function maskMatrix(box: Box, mask: Box): Matrix {
  const toBox = (x: number, y: number): Point => {
    const point = mask.localToStage(x, y);
    return mask.parent ? box.stageToLocal(point.x, point.y) : box._fromParent(point.x, point.y);
  };
  const [origin, right, down] = [toBox(0, 0), toBox(1, 0), toBox(0, 1)];
  return new Matrix(right.x - origin.x, right.y - origin.y, down.x - origin.x, down.y - origin.y, origin.x, origin.y);
}
