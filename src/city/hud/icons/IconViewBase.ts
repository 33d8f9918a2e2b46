import { Box, Ease, stopTweens, tween } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

const FOLD_MS = 300;
const FOLD_SLIDE = 120;

/** A view of icons that can fold away. Folded, its icons keep their parent but are off the stage. */
export class IconViewBase extends BaseContainer {
  protected group: Box;
  private isUnfolded: boolean;

  hideOrShowGroup(isUnfolded: boolean): void {
    if (isUnfolded === this.isUnfolded) return;
    this.isUnfolded = isUnfolded;
    const { group } = this;
    stopTweens(group);
    group.touchable = isUnfolded;
    if (isUnfolded) tween(this.addChild(group)).to({ x: 0, alpha: 1 }, FOLD_MS, Ease.quadOut);
    else {
      tween(group)
        .to({ x: FOLD_SLIDE, alpha: 0 }, FOLD_MS, Ease.quadIn)
        .call(() => group.removeFromParent());
    }
  }

  protected override configUI(): void {
    this.isUnfolded = true;
    this.group = this.add(new Box());
  }
}
