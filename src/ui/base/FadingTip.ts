import { GameTouch, stopTweens } from '#engine';
import { Backdrop } from './Backdrop';
import { BaseContainer } from './BaseContainer';

const FADE_MS = 300;

/** What cards and text tips share: they fade in, and out again as soon as a finger comes down beside them. */
export class FadingTip extends BaseContainer {
  protected readonly gMask: Backdrop;
  private isFadingOut: boolean;

  constructor(skinName: string, backdropOpacity: number) {
    super(skinName);
    this.gMask = new Backdrop(backdropOpacity);
    this.gMask.addEventListener(GameTouch.BEGIN, () => this.isSettled && this.tweenClose(), this);
  }

  /** Fades in from the present opacity, also in the middle of fading out. */
  tweenOpen(): void {
    this.addChildAt(this.gMask, 0);
    this.isFadingOut = false;
    this.unsettle();
    stopTweens(this);
    this.startTween(this).to({ alpha: 1 }, FADE_MS);
  }

  tweenClose(): void {
    if (this.isFadingOut || !this.onStage) return;
    this.isFadingOut = true;
    stopTweens(this);
    this.startTween(this).to({ alpha: 0 }, FADE_MS).call(this.close, this);
  }

  /** Closes at once. */
  close(): void {
    this.removeFromParent();
  }
}
