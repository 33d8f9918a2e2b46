import { type Batch, type BatchableElement, type Batcher, type BLEND_MODES, type Matrix, Texture } from 'pixi.js';
import type { Point } from '../geometry/Point';
import type { Painting } from './Painting';

const NONE: never[] = [];

/** One quad or one set of triangles of a painting, in the form that pixi's batcher takes. */
export class Piece implements BatchableElement {
  readonly batcherName = 'shade';
  readonly topology = 'triangle-list';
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

  points: readonly Point[] = NONE;
  /** The points from this index on are transparent. */
  fadeFrom = 0;
  indices: readonly number[] = NONE;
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

  constructor(private readonly painting: Painting) {}

  get transform(): Matrix {
    return this.painting.groupTransform;
  }

  get blendMode(): BLEND_MODES {
    return this.painting.groupBlendMode;
  }

  get color(): number {
    // The root of a batch fades with the whole batch.
    const inherited = this.painting.renderGroup ? 1 : this.painting.groupAlpha;
    return (((inherited * this.alpha * 255 + 0.5) | 0) << 24) | this.bgr;
  }

  /** Pixi's name for the sixteen bits that carry our shade. */
  get roundPixels(): number {
    const { shadeBits, snapsToPixels } = this.painting;
    return snapsToPixels && this.transform.a === 1 && this.transform.d === 1 ? shadeBits | 1 : shadeBits;
  }

  setColor(rgb: number, alpha: number): void {
    this.bgr = ((rgb & 0xff) << 16) | (rgb & 0xff00) | ((rgb >> 16) & 0xff);
    this.alpha = alpha;
  }
}
