/*
 * Fades the auto-fight picture down to 0.35 and back in an endless loop of 1.6 seconds, started
 * whenever the view becomes active; taps pass it by.
 */
import { Image } from '#core/lib/Image';
import { Ease } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

const PULSE_MS = 800;

/** The pulsing words over a fight that plays itself. */
export class AutoFightImage extends BaseContainer {
  protected override configUI(): void {
    this.touchable = false;
    this.add(new Image('fightUI_json.auto_fight_png'));
  }

  protected override active(): void {
    this.startTween(this, { loop: true })
      .set({ alpha: 1 })
      .to({ alpha: 0.35 }, PULSE_MS, Ease.quadInOut)
      .to({ alpha: 1 }, PULSE_MS, Ease.quadInOut);
  }
}
