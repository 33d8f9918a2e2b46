import { type Batch, type BatchableElement, type Batcher, type BLEND_MODES, type Matrix, Texture } from 'pixi.js';
import type { Painting } from './Painting';

const NONE: number[] = [];

/** One quad or one set of triangles of a painting, in the form that pixi's batcher takes. */
export class Piece implements BatchableElement {
  readonly batcherName = 'shade';
  readonly topology = 'triangle-list';
  readonly transform: Matrix;
  texture: Texture = Texture.WHITE;
  packAsQuad = true;
  attributeSize = 4;
  indexSize = 6;

  x0 = 0;
  y0 = 0;
  x1 = 0;
  y1 = 0;
  u0 = 0;
  v0 = 0;
  u1 = 0;
  v1 = 0;

  positions = NONE;
  uvs = NONE;
  indices = NONE;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;

  /** 0xBBGGRR, the order of a vertex. */
  bgr = 0xffffff;
  alpha = 1;

  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher: Batcher;
  _batch: Batch;

  constructor(private readonly painting: Painting) {
    this.transform = painting.groupTransform;
  }

  get blendMode(): BLEND_MODES {
    return this.painting.groupBlendMode;
  }

  get color(): number {
    return (((this.painting.groupAlpha * this.alpha * 255 + 0.5) | 0) << 24) | this.bgr;
  }

  /** Pixi's name for the sixteen bits that carry our shade. */
  get roundPixels(): number {
    return this.painting.shadeBits;
  }

  setColor(rgb: number, alpha: number): void {
    this.bgr = ((rgb & 0xff) << 16) | (rgb & 0xff00) | ((rgb >> 16) & 0xff);
    this.alpha = alpha;
  }
}
