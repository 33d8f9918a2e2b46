import { ExtensionType, type InstructionSet, type Renderer } from 'pixi.js';
import type { Painting } from './Painting';

const SHOWN = 0b111;

/** Hands the pieces of paintings to pixi's batcher, and updates them in place while they fit. */
export class PaintingPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'painting' };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(painting: Painting, instructions: InstructionSet): void {
    if (painting.evicted) painting.refill?.();
    const { batch } = this.renderer.renderPipes;
    for (let i = 0; i < painting.count; i++) batch.addToBatch(painting.pieces[i], instructions);
    painting.batchedCount = painting.count;
  }

  updateRenderable(painting: Painting): void {
    for (let i = 0; i < painting.batchedCount; i++) {
      const piece = painting.pieces[i];
      piece._batcher.updateElement(piece);
    }
  }

  /** True when the batch has to be built again. */
  validateRenderable(painting: Painting): boolean {
    if (painting.batchedCount !== painting.count) return true;
    // Pixi skips the update of what is hidden, and showing the root of a batch does not rebuild that batch.
    if (painting.renderGroup && painting.globalDisplayStatus !== SHOWN) return true;
    for (let i = 0; i < painting.count; i++) {
      const piece = painting.pieces[i];
      if (!piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true;
    }
    return false;
  }

  destroy(): void {}
}
