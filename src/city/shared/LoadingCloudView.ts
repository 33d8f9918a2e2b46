/*
 * Covers a change of scene with two clouds and blocks touches meanwhile. `show` locks touches and
 * slides the clouds in, `onClosed` then either waits with a spinner or opens at once, and `open`
 * ends in `reset`, which takes the view off and frees the touches. `isClosing` and `opensEarly`
 * carry a `remove` that comes too soon over to the end of the closing. Taking the view off by
 * other means also leads to `reset`.
 */
import { LayerManager } from '#core/app/LayerManager';
import { TouchLock } from '#core/app/TouchLock';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, Stage, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';

const word = languageTexts({ loading: 100096 });

const LEFT_OUT = -900;
const RIGHT_OUT = 1280;
const MEETING_X = 190;
/** How far each bank slides on into the other. */
const OVERLAP = 150;
const OPEN_MS = 300;
const SPINNER_FADE_MS = 200;

/** Two banks of cloud that close over a change of scene and keep all touches away until they have opened again. */
export class LoadingCloudView extends BaseContainer {
  /** Holds the clouds in design pixels and stretches them over the stage. */
  private banks: Box;
  private leftCloud: Image;
  private rightCloud: Image;
  private spinner: Image;
  private caption: Label;
  /**
   * True from `show` until the clouds have met; in that time `remove` only leaves a note.
   */
  private isClosing: boolean;
  private opensEarly: boolean;

  static getInstance(): LoadingCloudView {
    return singleton(LoadingCloudView);
  }

  static show(): void {
    LoadingCloudView.getInstance().show();
  }

  static remove(): void {
    LoadingCloudView.getInstance().remove();
  }

  /** Closes the clouds, from the start in any state. One later `remove` answers every call. */
  show(): void {
    LayerManager.mapLoadingLayer.addChild(this);
    // Also drops the callback of an opening still under way, which would otherwise reset the view
    // in the middle of the new closing.
    this.stopParts();
    TouchLock.getInstance().lock(this);
    this.isClosing = true;
    this.opensEarly = false;
    this.slideIn(this.rightCloud, RIGHT_OUT, MEETING_X - OVERLAP);
    // Both clouds need 350 + 450 = 800 ms, so one callback is enough for the pair.
    this.slideIn(this.leftCloud, LEFT_OUT, MEETING_X + OVERLAP).call(this.onClosed, this);
  }

  /** Opens the clouds; if they are still closing, as soon as they have closed. */
  remove(): void {
    // While the view is idle neither branch applies, so a stray call has no effect on the next
    // `show`.
    if (this.isClosing) this.opensEarly = true;
    else if (this.onStage) this.open();
  }

  /**
   * Taking the view off leads through `deActive` back into this method, so every step must bear
   * being run twice.
   */
  reset(): void {
    this.removeFromParent();
    this.stopParts();
    this.isClosing = this.opensEarly = false;
    TouchLock.getInstance().unlock(this);
  }

  protected override configUI(): void {
    const cloud = () => new Image(UrlManager.getLoadingCloudUrl(1)).set({ scale: 1.5 });
    this.banks = this.add(new Box());
    this.leftCloud = this.banks.add(cloud(), { x: LEFT_OUT });
    this.rightCloud = this.banks.add(cloud(), { x: RIGHT_OUT });
    this.spinner = new Image('cloud_loading_png').set({ anchorOffsetX: 60, anchorOffsetY: 60 });
    this.caption = new Label().set({ width: 200, size: 24, textColor: 0xffffff, stroke: 2, textAlign: 'center' });
    this.isClosing = this.opensEarly = false;
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  protected override deActive(): void {
    this.reset();
  }

  private fitStage(): void {
    const { width, height } = stage;
    // Only the clouds are stretched. The spinner and caption lie outside `banks` and keep their
    // size and shape.
    this.banks.set({ scaleX: width / Stage.DESIGN_WIDTH, scaleY: height / Stage.DESIGN_HEIGHT });
    this.spinner.move(Math.floor(width / 2), Math.floor(height / 2));
    this.caption.move(this.spinner.x - this.caption.width / 2, this.spinner.y - this.caption.size / 2);
  }

  /**
   * The left cloud goes from -900 to 190 and on to 340, the right one from 1280 to 190 and on to
   * 40. The tween is returned so that a callback can be added.
   */
  private slideIn(cloud: Image, from: number, to: number) {
    return this.startTween(cloud).set({ x: from, alpha: 0.7 }).to({ x: MEETING_X }, 350).to({ x: to }, 450);
  }

  private onClosed(): void {
    this.isClosing = false;
    if (this.opensEarly) this.open();
    else this.showWaiting();
  }

  private showWaiting(): void {
    // Rotation and alpha are set back, as an earlier round leaves them changed.
    this.add(this.spinner, { rotation: 0, alpha: 0 });
    this.add(this.caption, { text: word('loading') });
    this.startTween(this.spinner).to({ alpha: 1 }, SPINNER_FADE_MS);
    // This loop never ends by itself; `stopMotion` has to stop it.
    this.startTween(this.spinner, { loop: true }).to({ rotation: -360 }, 1000);
  }

  private open(): void {
    this.stopMotion();
    this.caption.removeFromParent();
    // A half-visible spinner, at alpha 0.5, fades in 100 ms, so the speed stays the same.
    if (this.spinner.parent) this.startTween(this.spinner).to({ alpha: 0 }, SPINNER_FADE_MS * this.spinner.alpha);
    this.startTween(this.rightCloud).to({ x: LEFT_OUT, alpha: 0 }, OPEN_MS);
    // Each cloud leaves on the far side. The 300 ms outlast the spinner's fade of at most 200, so
    // `reset` cuts nothing short.
    this.startTween(this.leftCloud).to({ x: RIGHT_OUT, alpha: 0 }, OPEN_MS).call(this.reset, this);
  }

  private stopMotion(): void {
    for (const part of [this.leftCloud, this.rightCloud, this.spinner]) stopTweens(part);
  }

  private stopParts(): void {
    this.stopMotion();
    this.spinner.removeFromParent();
    this.caption.removeFromParent();
  }
}
