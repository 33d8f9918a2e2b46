import { Rect } from '../geometry/Rect';
import { advanceOf, BASELINE } from './font';
import { charactersOf, mayBreak } from './lineBreaks';
import type { TextRun } from './markup';
import { ROOM_BEFORE, type TextFormat } from './TextFormat';

/** Sums of fractions must not push out a character that fits exactly. */
const SLACK = 0.01;

/** One character or picture of a line. */
export interface Cell {
  /** Empty for a picture. */
  readonly char: string;
  readonly run: TextRun;
  readonly size: number;
  readonly width: number;
  readonly height: number;
  /** The letter spacing that follows it. */
  readonly gap: number;
  /** From the start of its line. */
  x: number;
}

/** The measures of one line of a text. */
export interface TextLine {
  readonly text: string;
  /** From the top of the text. */
  readonly y: number;
  readonly width: number;
  /** Its largest size or picture, without the line spacing. */
  readonly height: number;
}

export interface Line extends TextLine {
  readonly cells: readonly Cell[];
  /** From the top of the line. */
  readonly baseline: number;
}

/** Runs broken into lines no wider than `room`. An empty text has no lines. */
export class TextLayout {
  readonly lines: Line[] = [];
  width = 0;
  height = 0;
  private nextY = 0;

  constructor(
    runs: readonly TextRun[],
    private readonly format: Readonly<TextFormat>,
    readonly room: number,
  ) {
    let cells: Cell[] = [];
    for (const run of runs) {
      for (const char of run.picture ? [''] : charactersOf(run.text)) {
        if (char === '\n' && format.multiline) {
          this.addParagraph(cells, run);
          cells = [];
        } else if (char !== '\r') cells.push(this.cellOf(char === '\n' || char === '\t' ? ' ' : char, run));
      }
    }
    if (cells.length > 0 || this.lines.length > 0) this.addParagraph(cells, runs[runs.length - 1]);
  }

  /** Where a line lies in a box of that size. Text that is too large for the box starts at its corner. */
  place(line: Line, boxWidth: number, boxHeight: number): Rect {
    const align = line.cells[0]?.run.style.align ?? this.format.textAlign;
    const x = Math.max(boxWidth - line.width, 0) * ROOM_BEFORE[align];
    const top = Math.max(boxHeight - this.height, 0) * ROOM_BEFORE[this.format.verticalAlign];
    return new Rect(x, top + line.y, line.width, line.height);
  }

  /** The character or picture at a point of a box of that size. */
  cellAt(x: number, y: number, boxWidth: number, boxHeight: number): Cell | undefined {
    for (const line of this.lines) {
      const rect = this.place(line, boxWidth, boxHeight);
      if (rect.contains(x, y)) return line.cells.findLast((cell) => rect.x + cell.x <= x);
    }
    return undefined;
  }

  private cellOf(char: string, run: TextRun): Cell {
    const { style, picture } = run;
    const size = style.size ?? this.format.size;
    const side = (length?: number) => Math.round(length === undefined ? size : length * (picture?.inSizes ? size : 1));
    const width = picture ? side(picture.width) + 2 * picture.hspace : advanceOf(char) * size;
    const height = picture ? side(picture.height) + 2 * picture.vspace : size;
    return { char, run, size, width, height, gap: style.letterSpacing ?? this.format.letterSpacing, x: 0 };
  }

  private addParagraph(cells: Cell[], lastRun: TextRun): void {
    let start = 0;
    do {
      const next = this.endOfLine(cells, start);
      let end = next;
      // The blanks at which a line is broken take no room.
      while (next < cells.length && end > start && cells[end - 1].char === ' ') end--;
      this.addLine(cells.slice(start, end), lastRun);
      start = next;
    } while (start < cells.length);
  }

  /** The index of the next line's first cell. A line takes at least one, and cuts a word that fills it alone. */
  private endOfLine(cells: Cell[], start: number): number {
    let x = 0;
    for (let i = start; i < cells.length; i++) {
      const { char, width, gap } = cells[i];
      if (i > start && char !== ' ' && x + width > this.room + SLACK) {
        for (let end = i; end > start; end--) if (mayBreak(cells[end - 1].char, cells[end].char)) return end;
        return i;
      }
      x += width + gap;
    }
    return cells.length;
  }

  /** `lastRun` gives an empty line its height. */
  private addLine(cells: Cell[], lastRun: TextRun): void {
    let size = cells.length > 0 ? 0 : (lastRun.style.size ?? this.format.size);
    let leading = cells.length > 0 ? undefined : lastRun.style.leading;
    let [x, width, height, text] = [0, 0, size, ''];
    for (const cell of cells) {
      cell.x = x;
      width = x + cell.width;
      x = width + cell.gap;
      size = Math.max(size, cell.size);
      height = Math.max(height, cell.height);
      leading ??= cell.run.style.leading;
      text += cell.char;
    }
    // All sizes share a baseline; beside a taller picture the characters stand in the middle.
    const baseline = (height - size) / 2 + size * BASELINE;
    width = Math.max(Math.ceil(width - SLACK), 0);
    this.lines.push({ cells, text, y: this.nextY, width, height, baseline });
    this.width = Math.max(this.width, width);
    this.height = this.nextY + height;
    this.nextY = this.height + (leading ?? this.format.lineSpacing);
  }
}
