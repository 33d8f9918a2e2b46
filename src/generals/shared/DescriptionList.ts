import { Scroller } from '#engine';
import { Label } from '#ui/widgets/Label';

const LINE_SPACING = 5;

/** A scrolling text with one effect in each line. */
export class DescriptionList extends Scroller {
  private readonly label: Label;

  constructor(width: number, height: number, size = 22, textColor = 0x8799b4) {
    super();
    this.set<Scroller>({ width, height, scrollPolicyH: 'off' });
    this.label = this.content.add(new Label(), { width, size, textColor, lineSpacing: LINE_SPACING });
  }

  /** Shows marked-up lines, scrolled so that the end of the first `reached` of them is in view. */
  show(lines: readonly string[], reached = 0): void {
    const { label } = this;
    label.htmlText = lines.slice(0, reached).join('\n');
    const kept = reached < lines.length ? 2 * label.size + LINE_SPACING : 0;
    const position = reached > 0 ? label.textHeight - kept : 0;
    this.showAt(lines, position);
  }

  /** Shows marked-up lines, with that of index `first` at the top as far as the text reaches. */
  showFrom(lines: readonly string[], first: number): void {
    this.label.htmlText = lines.slice(0, Math.max(first, 0)).join('\n');
    this.showAt(lines, first > 0 ? this.label.textHeight + LINE_SPACING : 0);
  }

  private showAt(lines: readonly string[], position: number): void {
    this.label.htmlText = lines.join('\n');
    this.stopAnimation();
    this.scrollV = Math.max(Math.min(position, this.maxScrollV), 0);
  }
}
