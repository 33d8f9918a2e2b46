/*
 * Builds the frame of a skill bubble and leaves the texts to subclasses. They can add more
 * separators and use descriptionBottom to place content below the description.
 */
import { Image } from '#core/lib/Image';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Label } from '#ui/widgets/Label';

/** The bubble of a skill: a name, a separator and a description. */
export class SkillTipsBase extends RequestTipBaseView {
  protected nameLabel: Label;
  protected description: Label;

  /**
   * Depends on the description's current height, so read it after the text is set.
   */
  protected get descriptionBottom(): number {
    return this.description.y + this.description.height;
  }

  protected override configUI(): void {
    this.width = 377;
    this.nameLabel = this.add(new Label(), { x: 30, y: 30, size: 24, touchable: false });
    // addSeparator centres the line but leaves its height to the caller.
    this.addSeparator().y = 65;
    this.description = this.add(new Label(), { x: 30, y: 80, width: 317, size: 24, lineSpacing: 8 });
    this.description.set({ textColor: 0x8799b3, wordWrap: true, touchable: false });
  }

  protected addSeparator(): Image {
    const line = new Image('lineSkin_json.line_1_png', [65, 0, 1, 0]);
    return this.add(line, { horizontalCenter: 0, width: 350, height: 10, touchable: false });
  }
}
