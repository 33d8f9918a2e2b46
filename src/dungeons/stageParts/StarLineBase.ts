import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { DIM_BLUE, SMALL_STAR } from './looks';

/** The line of one star condition: a star and its words, both dim until it is earned. */
export abstract class StarLineBase extends BaseContainer {
  /** From line to line. */
  static readonly STEP = 35;

  protected star: Image;
  protected description: Label;

  updateState(isEarned: boolean): void {
    this.description.textColor = isEarned ? ColorUtil.WHITE_NUM : DIM_BLUE;
    this.drawStar(isEarned);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.star = this.add(new Image(SMALL_STAR));
    this.description = this.add(new Label(), { x: 36, y: 6, size: 20 });
  }

  protected drawStar(isEarned: boolean): void {
    ColorUtil.setGray(this.star, !isEarned);
  }
}
