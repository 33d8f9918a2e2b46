import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { renderAsync } from '@resvg/resvg-js';
import { svg } from '../art/svg';
import type { Atlas, PlacedPiece } from './atlas';
import { cached, hashOf } from './cache';
import { encodePng } from './png';

/** Raise it when the same drawings should give other pixels: a change to this file, another renderer. */
const RECIPE_VERSION = 1;

/** The PNG of an atlas, from the cache when its drawings and their places are unchanged. */
export async function drawAtlas(atlas: Atlas, cacheFolder: string): Promise<Uint8Array> {
  // Each piece is a document of its own: its ids meet no others, and nothing spills over its edge.
  const documents: string[] = [];
  for (const { width, height, draw } of atlas.pieces) {
    documents.push(svg(width, height, draw()));
    await setImmediate();
  }
  const hash = hashOf([JSON.stringify([RECIPE_VERSION, atlas]), ...documents]);
  return cached(join(cacheFolder, `${hash}.png`), async () => {
    const pixels = new Uint8ClampedArray(atlas.width * atlas.height * 4);
    // One at a time, for the renderer shares its few threads with the server's file reads.
    for (const [index, piece] of atlas.pieces.entries()) {
      paste(await render(piece.name, documents[index]), piece, pixels, atlas);
    }
    return encodePng(atlas.width, atlas.height, new Uint8Array(pixels.buffer));
  });
}

async function render(name: string, document: string): Promise<Uint8Array> {
  try {
    return (await renderAsync(document, { font: { loadSystemFonts: false } })).pixels;
  } catch (error) {
    throw new Error(`Cannot draw ${name}: ${error}`);
  }
}

/** Copies premultiplied pixels as straight ones, and repeats those at the edges across the padding. */
function paste(source: Uint8Array, piece: PlacedPiece, target: Uint8ClampedArray, atlas: Atlas): void {
  const { width, height } = piece;
  const { padding } = atlas;
  for (let y = -padding; y < height + padding; y++) {
    const sourceRow = Math.min(Math.max(y, 0), height - 1) * width;
    const targetRow = (piece.y + y) * atlas.width + piece.x;
    for (let x = -padding; x < width + padding; x++) {
      const from = (sourceRow + Math.min(Math.max(x, 0), width - 1)) * 4;
      const to = (targetRow + x) * 4;
      const alpha = source[from + 3];
      if (alpha === 0) continue;
      for (let channel = 0; channel < 3; channel++) target[to + channel] = (source[from + channel] * 255) / alpha;
      target[to + 3] = alpha;
    }
  }
}
