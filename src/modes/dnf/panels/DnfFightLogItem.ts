/*
 * Wraps one HTML text and takes its height from the result plus a gap, so that lines of unequal
 * length stack without overlapping.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';

const GAP = 10;

/** One line of a quick fight's log. */
export class DnfFightLogItem extends BaseContainer {
  private label: Label;

  setData(html: string): void {
    this.label.htmlText = html;
    this.height = this.label.height + GAP;
  }

  protected override configUI(): void {
    this.label = this.add(new Label(), { width: 668, size: 22, lineSpacing: 6, wordWrap: true });
  }
}
