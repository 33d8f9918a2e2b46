import { Label } from '#ui/widgets/Label';
import type { Word } from '../cardTexts';
import type { SectionStyle } from './SectionStyle';
import { TipSection } from './TipSection';

/** A section whose body is one wrapped, marked-up text; it is left out without one. */
export class TextSection<T> extends TipSection<T> {
  private readonly label: Label;

  constructor(
    style: SectionStyle,
    title: Word,
    private readonly textOf: (record: T) => string | undefined,
  ) {
    super(style, title);
    this.label = this.body.add(new Label(), { width: this.textWidth, size: style.textSize, lineSpacing: 8 });
    this.label.wordWrap = true;
  }

  protected override fill(record: T): boolean {
    const text = this.textOf(record);
    this.label.htmlText = text;
    return text !== undefined;
  }
}
