/*
 * Covers the stage with a mask and shows one card in the middle with rays and a short swell. The
 * owner calls present with an id; once the tip appears, a tap on the mask takes the view off and
 * emits DONE, which tells the owner to go on. Removal from outside emits nothing.
 */
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, eventType, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { centredCard } from './centredCard';
import type { DrawCard, DrawKind } from './DrawKind';
import { CARD_CENTRE, DrawEffect } from './drawConst';

const MIDDLE = { x: Stage.DESIGN_WIDTH / 2, y: Stage.DESIGN_HEIGHT / 2 };
const ADMIRE_MS = 1000;

/** Presents one rare card over the whole stage, until the player taps. */
export class SpecialCardView extends BaseContainer {
  /** It has taken itself off after the player's tap. */
  static readonly DONE = eventType('DONE');

  private gImgMask: Image;
  private gGroupHead: Box;
  private gImgClickTip: Image;
  private readonly card: DrawCard;

  constructor(private readonly kind: DrawKind) {
    super();
    // The card is added here and not in configUI, which has already built gGroupHead during
    // super(), when the kind was not yet assigned.
    this.card = this.gGroupHead.add(centredCard(kind.makeSpecialCard()), { x: 0, y: 0, scale: 1 });
  }

  present(tid: number, parent: Box): void {
    this.removeFromParent();
    this.card.show(tid);
    parent.addChild(this);
  }

  protected override configUI(): void {
    this.inLayout = false;
    this.gImgMask = this.add(new Image('bgSkin_json.bg_17_png'));
    this.gGroupHead = this.add(new Box(), { ...CARD_CENTRE, touchable: false });
    this.gImgClickTip = this.add(new Image('bgSkin_json.bg_txt_png'), { centered: true, touchable: false });
    this.gImgClickTip.move(MIDDLE.x, 650);
    this.onFastTap(this.gImgMask, () => {
      // The visible tip doubles as the permission to close: a tap within the first 100 + 100 +
      // 1000 ms does nothing, so quick tapping cannot skip the card.
      if (!this.gImgClickTip.visible) return;
      this.removeFromParent();
      this.emit(SpecialCardView.DONE);
    });
  }

  protected override active(): void {
    SoundUtil.playEffectSound('general_get');
    this.coverStage();
    this.listen(stage, Stage.RESIZE, this.coverStage);
    const effect = (id: number, scale: number) => Effect.createEffect(id).set({ needPlay: true, scale });
    this.startEffect(effect(DrawEffect.SPECIAL_RAYS, 7.5), 0, 0, this.gGroupHead, 0);
    if (this.kind.hasSpecialGlow) this.startEffect(effect(DrawEffect.CARD_GLOW, 1.25), 0, 0, this.gGroupHead);
    this.gImgClickTip.visible = false;
    // The scale is set back to 1 because a presentation cut short may have left the group
    // enlarged.
    this.startTween(this.gGroupHead.set({ scale: 1 }))
      .to({ scaleX: 1.5, scaleY: 1.5 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 100)
      .wait(ADMIRE_MS)
      .call(() => this.gImgClickTip.set({ visible: true }));
  }

  private coverStage(): void {
    const { width, height } = stage;
    // Rounding down moves the mask up to a pixel left and up; the two extra pixels below make sure
    // that the right and bottom edges stay covered.
    this.gImgMask.set({ x: Math.floor(MIDDLE.x - width / 2), y: Math.floor(MIDDLE.y - height / 2) });
    this.gImgMask.set({ width: width + 2, height: height + 2 });
  }
}
