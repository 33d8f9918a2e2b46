/*
 * Shows one box with its target, a seal once it is claimed and a glow while it can be claimed. The
 * strip passes the general and the box to `setData`; the state is worked out from both whenever it
 * is drawn. A tap sends a claim through the manager or opens a tip, depending on that state.
 */
import { Image } from '#core/lib/Image';
import { ReceiveState } from '#protocol';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import type { DrawCopy } from '../DrawRow';
import { ownWord } from '../drawTexts';
import { FamousPubBaseManager } from '../FamousPubBaseManager';
import type { FamousPubBoxAwardVo } from '../FamousPubBoxAwardVo';
import type { FamousPubVo } from '../FamousPubVo';

const GLOW_EFFECT = 10019;
const MIDDLE = { x: 35, y: 32 };

/** A box on the bar of a draw card, around its own `x`. A tap claims it, or tells what it holds. */
export class FamousPubAwardItem extends BaseContainer {
  static readonly WIDTH = 70;

  /**
   * Set on the class by `forCopy`; it leads to the manager that receives the claim.
   */
  declare readonly copy: DrawCopy;
  private general: FamousPubVo;
  private box: FamousPubBoxAwardVo;
  private target: Label;
  private seal: Image;
  /**
   * Undefined while no effect runs; `drawState` relies on this to tell whether one has to start or
   * stop.
   */
  private glow: Effect | undefined;

  setData(general: FamousPubVo, box: FamousPubBoxAwardVo): void {
    this.general = general;
    this.box = box;
    this.target.text = String(box.targetDrawCount);
    this.drawState();
  }

  protected override configUI(): void {
    // The anchor is half of the width, 35 of 70, which puts the middle of the box at its `x`. With
    // the children untouchable, a tap on the picture or the number counts for the box itself.
    this.set({ width: FamousPubAwardItem.WIDTH, height: 100, anchorOffsetX: MIDDLE.x, touchChildren: false });
    this.add(new Image('famousPub_json.box_png'), { ...MIDDLE, centered: true });
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { ...MIDDLE, centered: true, scale: 0.55 });
    this.target = this.add(new Label(), { y: 77, size: 20, horizontalCenter: 0 }).set(Label.OUTLINED);
    this.onTap(this, this.onTapped);
  }

  /**
   * Data may have been set off the stage, where no glow starts, so the state is drawn again here.
   */
  protected override active(): void {
    this.drawState();
  }

  protected override deActive(): void {
    // Otherwise `drawState` would take the old effect for a running one when the box returns, and
    // start none.
    this.glow = undefined;
  }

  private drawState(): void {
    const state = this.box.getState(this.general);
    const glows = this.onStage && state === ReceiveState.CanReceive;
    this.seal.visible = state === ReceiveState.HasReceive;
    // The strip sets the data anew at every update; a glow that is already right goes on without a
    // restart.
    if (glows === Boolean(this.glow)) return;
    this.glow?.reset();
    this.glow = glows ? this.startEffect(Effect.createEffect(GLOW_EFFECT), MIDDLE.x, MIDDLE.y, this, 0) : undefined;
  }

  private onTapped(): void {
    const { masterId } = this.general;
    const { id, targetDrawCount, awardList } = this.box;
    if (this.box.getState(this.general) === ReceiveState.CanReceive) {
      // Nothing changes on the box yet: seal and glow follow when the state is next drawn.
      this.copy.Manager.getInstance().emit(FamousPubBaseManager.REQ_REC_BOX_AWARD, { masterId, id });
      return;
    }
    const lines = [ownWord('boxGives', targetDrawCount), ...awardList.map((it) => `${it.colorName}x${it.count}`)];
    const { x, y } = this.localToStage(MIDDLE.x, 0);
    RequestTipBaseView.setContent(lines.join('\n'), x, y, 300, AlignType.Bottom);
  }
}
