/*
 * Builds a dimmed screen with an icon, a text and a hint, and plays the icon's entrance whenever
 * it becomes active. Taps count only after the entrance has run out; closing then takes the view
 * off its parent and tells the listeners.
 */
import { Image } from '#core/lib/Image';
import { Box, eventType } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { prepWord } from '../prepTexts';

const LIGHT_EFFECT = 10016;
const STARS_EFFECT = 10031;
/**
 * Where the icon comes to rest within the group, and where both effects play.
 */
const REST = { x: 220, y: 150 };

/** Tells the player that one more general may go into battle. It plays as it comes onto the stage. */
export class ExpeOpenView extends BaseContainer {
  static readonly CLOSE = eventType('CLOSE');

  private group: Box;
  private icon: Image;
  private canClose: boolean;

  close(): void {
    // Taken off first, so that listeners to CLOSE already find the view gone from the stage.
    this.removeFromParent();
    this.emit(ExpeOpenView.CLOSE);
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100 });
    this.add(new Backdrop(0.8));
    this.group = this.add(new Box(), { width: 440, height: 450, horizontalCenter: 0, verticalCenter: 0 });
    this.group.add(new Image('guideSkin_json.guide_23_png'), { x: 93 });
    this.group.add(new Label(prepWord('slotOpened')), {
      y: 280,
      width: 440,
      size: 24,
      lineSpacing: 2,
      textAlign: 'center',
    });
    this.icon = this.group.add(new Image('prepFightSkin_json.prepFight_6_png'), {
      anchorOffsetX: 54,
      anchorOffsetY: 55,
      ...REST,
    });
    this.add(new Image('bgSkin_json.bg_txt_png'), { horizontalCenter: 0, verticalCenter: 284 });
    this.onTap(this, () => this.canClose && this.close());
  }

  protected override active(): void {
    // The controller shows the same view again for later slots, so the last showing's permission
    // must be withdrawn.
    this.canClose = false;
    this.startEffect(Effect.createEffect(LIGHT_EFFECT), REST.x, REST.y, this.group, 0);
    this.startEffect(Effect.createEffect(STARS_EFFECT), REST.x, REST.y, this.group);
    // The icon slides from x 400 to 220 at triple size in 1000 ms, then shrinks to normal in 700
    // ms, so a tap closes the view after 1.7 seconds at the earliest.
    this.startTween(this.icon.set({ x: 400, scale: 3 }))
      .to({ x: REST.x }, 1000)
      .to({ scaleX: 1, scaleY: 1 }, 700)
      .call(() => {
        this.canClose = true;
      });
  }
}
