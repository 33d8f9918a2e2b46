import type { Word } from '../cardTexts';
import { LabelGrid } from './LabelGrid';
import type { SectionStyle } from './SectionStyle';
import { TipSection } from './TipSection';

/** A section that lists names with their values. Without a list it is left out; an empty one shows the heading. */
export class ValuesSection<T> extends TipSection<T> {
  private readonly grid: LabelGrid;

  constructor(
    style: SectionStyle,
    title: Word | undefined,
    private readonly linesOf: (record: T) => readonly string[] | undefined,
  ) {
    super(style, title);
    this.grid = this.body.add(new LabelGrid(style.textSize, style.columnStep, style.textSize + 8));
  }

  protected override fill(record: T): boolean {
    const lines = this.linesOf(record);
    this.grid.showTexts(lines ?? []);
    return lines !== undefined;
  }
}
