/*
 * Turns laid-out lines of text into quads of one batch. The caller opens the batch, runs the
 * passes from back to front (outlines, characters, pictures) and closes it. A pass covers all
 * lines before the next begins, so an outline never lies over a neighbouring character. All passes
 * share one walk over the cells, which keeps the layers aligned.
 */
import type { Rect } from '../geometry/Rect';
import type { Bitmap } from '../picture/Bitmap';
import type { Painting } from '../render/Painting';
import { glyphAtlas } from './GlyphAtlas';
import type { TextFormat } from './TextFormat';
import type { Cell, Line } from './TextLayout';

/** A band of colour around the characters, `width` pixels wide. */
export interface Outline {
  color: number;
  alpha: number;
  width: number;
}

/** A line and where it lies in its box. */
export interface PlacedLine {
  line: Line;
  rect: Rect;
}

/** Turns placed lines into quads, layer by layer. Cells that would end beyond `right` are left out. */
export class TextPainter {
  /**
   * `right` is infinite for a plain text box; an input field gives its own width, or 0 while it is
   * edited.
   */
  constructor(
    private readonly painting: Painting,
    private readonly format: Readonly<TextFormat>,
    private readonly lines: readonly PlacedLine[],
    private readonly right: number,
  ) {}

  outline(outline: Outline): void {
    // Width 0 means a filled glyph to `glyph`, so without this test a text with no stroke would be
    // painted twice.
    if (outline.width > 0) this.eachCell((cell, x, baseline) => this.glyph(cell, x, baseline, outline));
  }

  characters(textColor: number): void {
    this.eachCell((cell, x, baseline, { line }) => {
      const { color = textColor, underline } = cell.run.style;
      this.glyph(cell, x, baseline, { color, alpha: 1, width: 0 });
      if (!underline || cell.run.picture) return;
      // The line runs on through the letter spacing to join the next cell's, but stops at the edge
      // of the last cell.
      const end = x + cell.width + (cell === line.cells.at(-1) ? 0 : cell.gap);
      // At least one device pixel: at resolution 1, size 6 gives 0.3, which would round to
      // nothing.
      const thickness = Math.max(snap(cell.size / 20), 1 / glyphAtlas.resolution);
      const y = snap(baseline + cell.size / 8);
      this.painting.quad(glyphAtlas.solid, snap(x), y, snap(end) - snap(x), thickness, color);
    });
  }

  pictures(bitmapOf: (source: string) => Bitmap | undefined): void {
    this.eachCell(({ run: { picture }, width, height }, x, _baseline, { rect }) => {
      const bitmap = picture && bitmapOf(picture.source);
      // A picture that has not loaded leaves its room empty until a later repaint.
      if (!picture || !bitmap) return;
      const { hspace, vspace } = picture;
      const y = rect.y + (rect.height - height) / 2 + vspace;
      this.painting.quad(bitmap, snap(x + hspace), snap(y), width - 2 * hspace, height - 2 * vspace);
    });
  }

  private eachCell(paint: (cell: Cell, x: number, baseline: number, placed: PlacedLine) => void): void {
    for (const placed of this.lines) {
      const { line, rect } = placed;
      const baseline = snap(snap(rect.y) + line.baseline);
      for (const cell of line.cells) {
        // Rounding down forgives a fraction: a cell that ends at 200.6 is still painted where
        // `right` is 200.
        if (Math.floor(rect.x + cell.x + cell.width) <= this.right)
          paint(cell, snap(rect.x) + cell.x, baseline, placed);
      }
    }
  }

  private glyph({ char, size, run }: Cell, x: number, baseline: number, { color, alpha, width }: Outline): void {
    const glyph = char && glyphAtlas.glyph(char, size, run.style.bold ?? this.format.bold, width);
    if (!glyph) return;
    // A glyph with colours of its own is filled with white as its tint, not the text colour; its
    // outline takes the outline's colour.
    const tint = glyph.coloured && width === 0 ? 0xffffff : color;
    this.painting.quad(glyph.bitmap, snap(x) + glyph.x, baseline + glyph.y, glyph.width, glyph.height, tint, alpha);
  }
}

/** To whole device pixels, where a glyph is sharp. */
function snap(length: number): number {
  // At resolution 2, 10.3 becomes 21 / 2 = 10.5.
  return Math.round(length * glyphAtlas.resolution) / glyphAtlas.resolution;
}
