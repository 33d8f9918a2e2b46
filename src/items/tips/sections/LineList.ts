import { Box } from '#engine';

/** Shows one line for each entry of a list, and keeps the lines it has made for the next list. */
export class LineList<Line extends Box> extends Box {
  private readonly lines: Line[] = [];

  constructor(private readonly makeLine: () => Line) {
    super();
  }

  /** `draw` fills a line and places it. */
  show<Entry>(entries: readonly Entry[], draw: (line: Line, entry: Entry, index: number) => void): void {
    for (const line of this.lines.slice(entries.length)) line.removeFromParent();
    for (const [index, entry] of entries.entries()) {
      this.lines[index] ??= this.makeLine();
      const line = this.lines[index];
      if (!line.parent) this.addChild(line);
      draw(line, entry, index);
    }
  }
}
