import { type Container, type Matrix, type RenderGroup, type Texture, TexturePool } from 'pixi.js';
import { Rect } from '../geometry/Rect';
import { popCut, pushNoCut } from '../mask/cuts';
import { type Brush, plainBrush } from '../render/Brush';
import { getRenderer } from '../render/renderer';
import { surfaceMatrix, transformRect } from '../render/views';
import type { Filter } from './Filter';

const OPAQUE = 0xffffffff;

/** A part drawn apart from the rest, for one frame: made before the part is drawn, then worked on, then laid down. */
export class Layer {
  /** From the part's own space to the layer's. */
  readonly matrix: Matrix;
  /** Where it lies on the surface below. */
  private readonly area: Rect;
  private readonly resolution: number;
  private readonly alpha: number;
  /** Pixels of the layer for one of the part. */
  private readonly zoom: number;
  private texture: Texture;
  /** How the texture is to be drawn next: the last filter needs no texture of its own. */
  private pending: Filter | null = null;

  /** `bounds` are those of the part's pixels; its filters look `reach` pixels around. */
  constructor(view: Container, bounds: Rect, reach: number) {
    const { renderTarget, globalUniforms } = getRenderer();
    const { offset, worldColor } = globalUniforms.globalUniformData;
    const matrix = surfaceMatrix(view);
    this.resolution = renderTarget.renderTarget.resolution;
    this.alpha = (worldColor >>> 24) / 255;
    this.zoom = Math.sqrt(Math.abs(matrix.a * matrix.d - matrix.b * matrix.c));
    this.area = visibleArea(transformRect(bounds, matrix), reach * this.zoom, this.resolution);
    this.matrix = matrix.translate(-this.area.x, -this.area.y);
    this.texture = this.newTexture();
    if (view.renderGroup) restartOpacity(view.renderGroup, 1);
    pushNoCut();
    // The whole of the pooled texture, since text finds its whole pixels by the size of that.
    renderTarget.push({ target: this.texture.source, clear: true });
    globalUniforms.push({ offset: { x: offset.x + this.area.x, y: offset.y + this.area.y }, worldColor: OPAQUE });
  }

  filter(filter: Filter): void {
    this.applyPending();
    this.pending = filter;
  }

  /** Keeps of the layer as much as `erase` takes away from an opaque surface. */
  keepErased(erase: () => void): void {
    const { renderTarget } = getRenderer();
    this.applyPending();
    const outside = this.newTexture();
    renderTarget.push({ target: outside.source, clear: true, clearColor: [1, 1, 1, 1] });
    erase();
    renderTarget.pop();
    plainBrush().quad(this.ownArea, usedPart(outside), { texture: outside, erase: true });
    TexturePool.returnTexture(outside);
  }

  /** Draws the layer onto the surface below. */
  finish(): void {
    const { renderTarget, globalUniforms } = getRenderer();
    const { texture, alpha } = this;
    renderTarget.pop();
    globalUniforms.pop();
    popCut();
    this.brush().quad(this.area, usedPart(texture), { texture, alpha });
    TexturePool.returnTexture(texture);
  }

  private get ownArea(): Rect {
    return new Rect(0, 0, this.area.width, this.area.height);
  }

  private applyPending(): void {
    if (!this.pending) return;
    const { renderTarget } = getRenderer();
    const { texture } = this;
    const result = this.newTexture();
    renderTarget.pop();
    renderTarget.push({ target: result.source, clear: true });
    this.brush().quad(this.ownArea, usedPart(texture), { texture });
    TexturePool.returnTexture(texture);
    this.texture = result;
    this.pending = null;
  }

  private brush(): Brush {
    const { width, height } = this.texture.source;
    return this.pending?._brush({ width: this.zoom / width, height: this.zoom / height }) ?? plainBrush();
  }

  private newTexture(): Texture {
    const { width, height } = this.area;
    return TexturePool.getOptimalTexture({ width, height, resolution: this.resolution });
  }
}

/** What of `rect` can show on the current surface, on whole device pixels and with a free one all round. */
function visibleArea(rect: Rect, reach: number, resolution: number): Rect {
  const { viewport } = getRenderer().renderTarget;
  const surface = new Rect(0, 0, viewport.width / resolution, viewport.height / resolution);
  const { x, y, right, bottom } = rect.intersection(surface.grown(reach)).grown(1 / resolution);
  const [left, top] = [x, y].map((edge) => Math.floor(edge * resolution) / resolution);
  const [width, height] = [right - left, bottom - top].map((side) => Math.ceil(side * resolution) / resolution);
  return new Rect(left, top, width, height);
}

/** Pooled textures are larger than asked for. */
function usedPart({ frame, source }: Texture): Rect {
  return new Rect(0, 0, frame.width / source.width, frame.height / source.height);
}

/** The layer fades as a whole, so batches inside it must not take over the opacity from outside as well. */
function restartOpacity(group: RenderGroup, alpha: number): void {
  for (const inner of group.renderGroupChildren) {
    const innerAlpha = alpha * inner.root.groupAlpha;
    inner.worldColorAlpha = 0xffffff + (Math.round(innerAlpha * 255) << 24);
    restartOpacity(inner, innerAlpha);
  }
}
