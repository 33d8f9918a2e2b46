import type { Matrix } from 'pixi.js';
import type { Point } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import { plainBrush } from '../render/Brush';
import { getRenderer } from '../render/renderer';
import { transformRect } from '../render/views';

/** What is cut away from the surface that is being drawn on. */
interface Cut {
  /** In the surface's device pixels, as WebGL counts them. */
  readonly scissor: Rect | null;
  /** Pixels are drawn where the stencil buffer holds this number. */
  readonly stencilDepth: number;
  /** The triangles that this cut has added to the stencil buffer. */
  readonly stamp?: { corners: readonly Point[]; matrix: Matrix };
}

const UNCUT: Cut = { scissor: null, stencilDepth: 0 };
const cuts: Cut[] = [];

const current = () => cuts.at(-1) ?? UNCUT;

/** Lets only a rectangle through until `popCut`: by the scissor, which costs nothing, unless it is turned. */
export function pushRectCut(rect: Rect, matrix: Matrix): void {
  const isUpright = Math.abs(matrix.b) + Math.abs(matrix.c) < 1e-6;
  if (!isUpright && !rect.isEmpty) {
    const [a, b, c, d] = rect.corners;
    pushStencilCut([a, b, c, a, c, d], matrix);
    return;
  }
  const { scissor, stencilDepth } = current();
  const pixels = rect.isEmpty ? new Rect() : devicePixels(rect, matrix);
  cuts.push({ scissor: scissor?.intersection(pixels) ?? pixels, stencilDepth });
  applyCut();
}

/** Lets only these triangles through until `popCut`. */
export function pushStencilCut(corners: readonly Point[], matrix: Matrix): void {
  const { scissor, stencilDepth } = current();
  const { gl, renderTarget } = getRenderer();
  renderTarget.ensureDepthStencil();
  cuts.push({ scissor, stencilDepth: stencilDepth + 1, stamp: { corners, matrix } });
  stampStencil(corners, matrix, stencilDepth, gl.INCR);
  applyCut();
}

/** Lifts all cuts until `popCut`, for drawing on another surface. */
export function pushNoCut(): void {
  cuts.push(UNCUT);
  applyCut();
}

export function popCut(): void {
  const { stamp, stencilDepth } = cuts.pop() ?? UNCUT;
  if (stamp) stampStencil(stamp.corners, stamp.matrix, stencilDepth, getRenderer().gl.DECR);
  applyCut();
}

function applyCut(): void {
  const { gl } = getRenderer();
  const { scissor, stencilDepth } = current();
  if (scissor) {
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(scissor.x, scissor.y, scissor.width, scissor.height);
  } else gl.disable(gl.SCISSOR_TEST);
  if (stencilDepth > 0) testStencil(stencilDepth, gl.KEEP);
  else gl.disable(gl.STENCIL_TEST);
}

function testStencil(depth: number, operation: GLenum): void {
  const { gl } = getRenderer();
  gl.enable(gl.STENCIL_TEST);
  gl.stencilFunc(gl.EQUAL, depth, 0xff);
  gl.stencilOp(gl.KEEP, gl.KEEP, operation);
}

function stampStencil(corners: readonly Point[], matrix: Matrix, depth: number, operation: GLenum): void {
  const { gl } = getRenderer();
  testStencil(depth, operation);
  gl.colorMask(false, false, false, false);
  plainBrush().triangles(corners, { matrix });
  gl.colorMask(true, true, true, true);
}

function devicePixels(rect: Rect, matrix: Matrix): Rect {
  const { projectionMatrix, viewport } = getRenderer().renderTarget;
  const toPixels = projectionMatrix
    .clone()
    .append(matrix)
    .translate(1, 1)
    .scale(viewport.width / 2, viewport.height / 2);
  const surface = new Rect(0, 0, viewport.width, viewport.height);
  const { x, y, right, bottom } = transformRect(rect, toPixels).intersection(surface);
  return new Rect(Math.round(x), Math.round(y), Math.round(right) - Math.round(x), Math.round(bottom) - Math.round(y));
}
