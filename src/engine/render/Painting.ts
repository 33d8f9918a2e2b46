import { Texture, ViewContainer } from 'pixi.js';
import type { Point } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import type { Bitmap } from '../picture/Bitmap';
import { Piece } from './Piece';
import { PLAIN, packShade, type Shade } from './Shade';

/**
 * The pixi object behind everything that has pixels of its own: a list of quads and triangles.
 * Fill it with `begin`, any number of `quad` and `triangles`, and `end`.
 */
export class Painting extends ViewContainer {
  override readonly renderPipeId = 'painting';
  override batched = true;
  readonly pieces: Piece[] = [];
  count = 0;
  shadeBits = packShade(PLAIN);
  /** How many pieces have a place in the batch; -1 when their places no longer fit. */
  batchedCount = -1;
  /** Whether its corners go to whole device pixels while it is neither scaled nor turned. */
  snapsToPixels = false;
  /** Fills it again after `evict`. */
  refill: (() => void) | undefined;
  evicted = false;

  constructor() {
    super({ autoGarbageCollect: false });
    this.allowChildren = true;
  }

  /** Around all that is painted. */
  get rect(): Rect {
    const { x, y, width, height } = this.bounds;
    return new Rect(x, y, width, height);
  }

  begin(): void {
    this.count = 0;
    this.evicted = false;
  }

  /** Lets go of all pieces and their textures until it is next drawn, on the stage or into a picture. */
  evict(): void {
    this.count = this.pieces.length = 0;
    this.batchedCount = -1;
    this.evicted = true;
    this.onViewUpdate();
  }

  /** A whole bitmap, stretched over a rectangle and multiplied by a colour. */
  quad(bitmap: Bitmap, x: number, y: number, width: number, height: number, color = 0xffffff, alpha = 1): Piece {
    const piece = this.next();
    if (!piece.packAsQuad) this.reshape(piece, true, 4, 6);
    piece.texture = bitmap._texture;
    piece.x0 = x;
    piece.y0 = y;
    piece.x1 = x + width;
    piece.y1 = y + height;
    piece.u0 = bitmap._u0;
    piece.v0 = bitmap._v0;
    piece.u1 = bitmap._u1;
    piece.v1 = bitmap._v1;
    piece.setColor(color, alpha);
    return piece;
  }

  /** Triangles of one colour. The points from `fadeFrom` on are transparent, which makes a soft edge. */
  triangles(points: readonly Point[], indices: number[], color: number, alpha: number, fadeFrom = points.length): void {
    const piece = this.next();
    const fits = !piece.packAsQuad && piece.attributeSize === points.length && piece.indexSize === indices.length;
    // Points can be changed in their place in the batch, indices cannot.
    if (!fits || indices.some((index, i) => index !== piece.indices[i])) {
      this.reshape(piece, false, points.length, indices.length);
    }
    piece.texture = Texture.WHITE;
    piece.points = points;
    piece.indices = indices;
    piece.fadeFrom = fadeFrom;
    piece.setColor(color, alpha);
  }

  /** Pads the list with empty quads to a multiple of `step`, so that a small change keeps its place in the batch. */
  end(step = 1): void {
    while (this.count % step !== 0) {
      const { texture } = this.pieces[this.count - 1];
      const piece = this.next();
      if (!piece.packAsQuad) this.reshape(piece, true, 4, 6);
      piece.texture = texture;
      piece.x0 = piece.x1 = this.pieces[0].x0;
      piece.y0 = piece.y1 = this.pieces[0].y0;
    }
    this.onViewUpdate();
  }

  setShade(shade: Shade): void {
    this.shadeBits = packShade(shade);
    this.onViewUpdate();
  }

  protected override updateBounds(): void {
    const bounds = this._bounds.clear();
    for (let i = 0; i < this.count; i++) {
      const { packAsQuad, x0, y0, x1, y1, points } = this.pieces[i];
      if (packAsQuad) bounds.addFrame(x0, y0, x1, y1);
      else for (const { x, y } of points) bounds.addFrame(x, y, x, y);
    }
    if (this.count === 0) bounds.set(0, 0, 0, 0);
  }

  private next(): Piece {
    if (this.count === this.pieces.length) this.pieces.push(new Piece(this));
    return this.pieces[this.count++];
  }

  private reshape(piece: Piece, isQuad: boolean, vertices: number, indices: number): void {
    piece.packAsQuad = isQuad;
    piece.attributeSize = vertices;
    piece.indexSize = indices;
    this.batchedCount = -1;
  }
}
