/*
 * Draws one line of news as right-aligned rich text, in a row whose width and height must agree
 * with the `LOG` sizes by which `DefenseSceneUI` reckons the list.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';

const SIZE = { width: 320, height: 25 };

/** A line of the event's news. */
export class DefenseLogItem extends BaseItemRenderer<string> {
  private label: Label;

  protected override configUI(): void {
    this.set(SIZE);
    this.label = this.add(new Label(), { y: 3, width: SIZE.width, size: 18, textAlign: 'right' });
  }

  protected override dataChanged(): void {
    this.label.htmlText = this.data;
  }
}
