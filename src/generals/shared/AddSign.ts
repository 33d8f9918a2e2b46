/*
 * Shows or hides a plus sign, and starts its looping fade only when it is shown while on the
 * stage.
 */
import { Image } from '#core/lib/Image';
import { stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

const PULSE_MS = 700;

/** The pulsing "+" of an empty slot that can be filled; hidden at first. */
export class AddSign extends BaseContainer {
  show(isShown: boolean): void {
    this.visible = isShown;
    stopTweens(this);
    this.alpha = isShown ? 0.5 : 1;
    if (!isShown || !this.onStage) return;
    this.startTween(this, { loop: true }).to({ alpha: 1.5 }, PULSE_MS).to({ alpha: 0.5 }, PULSE_MS);
  }

  protected override configUI(): void {
    this.touchable = this.visible = false;
    this.add(new Image('btnSkin_json.btn_add_1_png'));
  }

  protected override active(): void {
    // `show(true)` off the stage starts no tween, so running it again here sets the pulse going.
    this.show(this.visible);
  }
}
