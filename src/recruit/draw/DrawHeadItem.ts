/*
 * Shows one `PubDrawVo` as a card with a back and a face, and turns it when the vo reports a
 * change of visibility. `dataChanged` puts the card at once into the state that the vo holds,
 * while `turn` plays the way there. After a turn to the face, the card checks whether it recruits
 * someone of orange quality or better, and if so emits an event through the family's manager that
 * asks the reveal to stop for the presentation.
 */
import { Image } from '#core/lib/Image';
import { Box, type Listener, stopTweens } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ColorType } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Effect } from '#ui/effect/Effect';
import { ItemTips } from '#ui/util/ItemTips';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { PubManagerBase } from '../data/PubManagerBase';
import { type DrawKind, GENERAL_DRAWS, recruitOf } from './DrawKind';
import { DrawEffect } from './drawConst';
import { PubDrawVo } from './PubDrawVo';

const MIDDLE = { x: 65, y: 56 };
const HALF_TURN_MS = 80;

/** One card of a result's grid. It lies face down until the reveal reaches it; a rare recruit asks to be presented. */
export class DrawHeadItem extends BaseItemRenderer<PubDrawVo> {
  static readonly WIDTH = 130;
  static readonly HEIGHT = 145;

  private back: Image;
  private face: Box;
  private head: MasterHeadGrid;
  private item: PropsNameGrid;
  private watch: Listener | undefined;

  protected get kind(): DrawKind {
    return GENERAL_DRAWS;
  }

  protected override configUI(): void {
    this.set({ width: DrawHeadItem.WIDTH, height: DrawHeadItem.HEIGHT });
    this.back = this.add(new Image('pubSkin_json.cellBack_png'), { ...MIDDLE, centered: true });
    // The box stands on the card's middle and its content is shifted left by 55, so that scaling
    // its width turns the face about the middle and not about its left edge.
    this.face = this.add(new Box(), { x: MIDDLE.x });
    this.head = this.face.add(new MasterHeadGrid(), { x: -55 });
    this.item = this.face.add(new PropsNameGrid(), { x: -55 });
    this.item.setScaleType(0);
  }

  protected override active(): void {
    // Data may arrive before the card is on stage, when `dataChanged` attaches no listener;
    // running it again here attaches it.
    if (this.data) this.dataChanged();
  }

  protected override dataChanged(): void {
    const { masterVo, propsVo, visible } = this.data;
    // A card that is given another vo must not go on turning for the old one.
    this.watch?.cancel();
    if (this.onStage) this.watch = this.listen(this.data, PubDrawVo.VISIBLE_CHANGE, this.turn);
    this.head.visible = masterVo !== undefined;
    this.item.visible = propsVo !== undefined;
    if (propsVo) this.item.setDataByPropVo(propsVo);
    if (masterVo) {
      this.head.show(masterVo.tid, HeadMode.KIND, false);
      this.head.showName(116);
      this.head.setCall(() => ItemTips.open('master', masterVo), true);
    }
    // A turn still under way would go on changing the scales that are set below.
    for (const side of [this.back, this.face]) stopTweens(side);
    this.back.set({ visible: !visible, scaleX: 1 });
    this.face.set({ visible, scaleX: 1 });
  }

  private turn(): void {
    // Going back to hidden is not animated.
    if (!this.data.visible) {
      this.dataChanged();
      return;
    }
    this.startTween(this.back).to({ scaleX: 0 }, HALF_TURN_MS);
    // The face waits while the back narrows to nothing, then widens: 80 ms each, 160 ms in all.
    this.startTween(this.face.set({ visible: true, scaleX: 0 }))
      .wait(HALF_TURN_MS)
      .to({ scaleX: 1 }, HALF_TURN_MS);
    this.startEffect(Effect.createEffect(DrawEffect.CARD_FLASH).set({ scale: 0.25 }), MIDDLE.x, MIDDLE.y);
    this.askForPresentation();
  }

  private askForPresentation(): void {
    const { data: pubDrawVo, kind } = this;
    const tid = recruitOf(pubDrawVo, kind);
    const color = tid === undefined ? undefined : kind.rowOf(tid)?.color;
    if (pubDrawVo.wasPresented || color === undefined || color < ColorType.ORANGE) return;
    // Marked on the vo before the event goes out, so that neither a listener nor another card with
    // the same vo can ask again.
    pubDrawVo.wasPresented = true;
    kind.family.manager.emit(PubManagerBase.UPDATE_DRAW_ANIMATE, { isStop: true, pubDrawVo });
  }
}
