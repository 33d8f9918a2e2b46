/** Every phone's graphics chip takes textures this wide. */
const MAX_WIDTH = 2048;
/** Around each picture, filled with its edge pixels: a stretched nine-slice then samples no neighbour. */
const PADDING = 2;

/** One drawing and its size. */
export interface Piece {
  name: string;
  width: number;
  height: number;
  draw: () => string;
}

export interface PlacedPiece extends Piece {
  x: number;
  y: number;
}

/** The plan of one PNG file. */
export interface Atlas {
  width: number;
  height: number;
  padding: number;
  pieces: PlacedPiece[];
}

const inWholePixels = (piece: Piece): Piece => ({
  ...piece,
  width: Math.ceil(piece.width),
  height: Math.ceil(piece.height),
});

/** A file that holds just this piece. */
export function alone(piece: Piece): Atlas {
  const whole = inWholePixels(piece);
  return { width: whole.width, height: whole.height, padding: 0, pieces: [{ ...whole, x: 0, y: 0 }] };
}

/** Lays pieces on shelves, the tallest first, into a roughly square file. */
export function pack(pieces: readonly Piece[]): Atlas {
  const sorted = pieces.map(inWholePixels).sort((a, b) => b.height - a.height || b.width - a.width);
  const padded = (length: number) => length + 2 * PADDING;
  const tooWide = sorted.find((piece) => padded(piece.width) > MAX_WIDTH);
  if (tooWide) throw new Error(`${tooWide.name} is too wide for a sheet: give it a path of its own.`);

  const area = sorted.reduce((sum, piece) => sum + padded(piece.width) * padded(piece.height), 0);
  const shelfWidth = Math.min(MAX_WIDTH, Math.max(Math.sqrt(area) * 1.2, ...sorted.map(({ width }) => padded(width))));
  const atlas: Atlas = { width: 0, height: 0, padding: PADDING, pieces: [] };
  let left = 0;
  let top = 0;
  for (const piece of sorted) {
    if (left + padded(piece.width) > shelfWidth) [left, top] = [0, atlas.height];
    atlas.pieces.push({ ...piece, x: left + PADDING, y: top + PADDING });
    left += padded(piece.width);
    atlas.width = Math.max(atlas.width, left);
    atlas.height = Math.max(atlas.height, top + padded(piece.height));
  }
  return atlas;
}

/** Where each piece lies, in the form that sheets and clips share. */
export function rectangles(atlas: Atlas): Record<string, { x: number; y: number; w: number; h: number }> {
  return Object.fromEntries(atlas.pieces.map(({ name, x, y, width, height }) => [name, { x, y, w: width, h: height }]));
}
