import { Image } from '#core/lib/Image';
import { Box, Ease, stopTweens } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';

const RAYS_EFFECT = 10005;
const ENTER_MS = 350;
/** The icon sets off by itself after this time, so that a player who only waits is never held. */
const STAY_MS = 2500;

/** Presents a new icon in the middle of the dimmed stage, until a tap or a short wait sends it off. */
export abstract class IconShowBase extends BaseContainer {
  protected icon: Image;
  /** Everything but the icon. */
  protected setting: Box;
  private iconHolder: Box;
  private centre: Box;
  private rays: Box;
  private caption: Label;
  private canLeave: boolean;

  protected override configUI(): void {
    const middle = { width: 0, height: 0, horizontalCenter: 0, verticalCenter: -20 };
    this.percentWidth = this.percentHeight = 100;
    this.touchChildren = false;
    this.setting = this.add(new Box(), { percentWidth: 100, percentHeight: 100 });
    this.setting.add(new Backdrop(0.6));
    this.centre = this.setting.add(new Box(), middle);
    this.centre.add(new Image('functionOpenSkin_json.openBand_png'), { x: -450, y: -130 });
    this.rays = this.centre.add(new Box());
    this.centre.add(new Image('functionOpenSkin_json.openTitle_png'), { x: -200, y: -168 });
    this.caption = this.centre.add(new Label(), { x: -350, y: 96, width: 700, size: 28, textAlign: 'center' });
    this.caption.set({ textColor: ColorUtil.ORANGE_NUM, stroke: 2 });
    this.iconHolder = this.add(new Box(), middle);
    this.onFastTap(this, this.leave);
  }

  /** The icon is to fly now. */
  protected abstract onLeave(): void;

  protected present(layer: Box, iconSource: string, captionHtml: string): void {
    this.removeFromParent();
    this.iconHolder.removeChildren();
    // A new one each time: the last has been given away to its flight.
    this.icon = this.iconHolder.add(new Image(iconSource), { horizontalCenter: 0, verticalCenter: 0 });
    this.caption.htmlText = captionHtml;
    this.alpha = this.setting.alpha = 1;
    layer.addChild(this);
  }

  protected override active(): void {
    // The tap that closed whatever came before must not skip the show.
    this.canLeave = false;
    this.startTween(this.centre.set({ scaleY: 0 })).to({ scaleY: 1 }, ENTER_MS / 2, Ease.quadOut);
    this.startTween(this.iconHolder.set({ scaleX: 0, scaleY: 0 }))
      .to({ scaleX: 1, scaleY: 1 }, ENTER_MS, Ease.backOut)
      .call(() => {
        this.canLeave = true;
      })
      .wait(STAY_MS)
      .call(this.leave, this);
    this.startEffect(Effect.createEffect(RAYS_EFFECT), 0, 0, this.rays);
  }

  private leave(): void {
    if (!this.canLeave) return;
    this.canLeave = false;
    stopTweens(this.iconHolder);
    this.onLeave();
  }
}
