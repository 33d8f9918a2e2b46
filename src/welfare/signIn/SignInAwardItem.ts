/*
 * Draws one tier's chest and answers taps with a claim or a tip, depending on the state that
 * `SignInManager` works out. A claim goes over the bus to `SignInController`; once the reply is
 * in, the manager emits the tier's `times`, and the chest with that number plays its flash. Only
 * then is the award shown and the sign-in data announced as changed. Chests come from a pool, so
 * `setData` has to run before one is put on the stage.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { type GameTouch, stopTweens } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Effect } from '#ui/effect/Effect';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { word } from '../window/welfareTexts';
import type { SignInAwardConfigVo } from './SignInAwardConfigVo';
import { SignAwardState } from './SignInConst';
import { SignInManager } from './SignInManager';

const GLOW_EFFECT = 10019;
const OPENING_EFFECT = 10022;
const MIDDLE = { x: 60, y: 67 };
const TIP_WIDTH = 270;

/** The chest for a number of signed days: it wobbles while it can be claimed, and opens with a flash. */
export class SignInAwardItem extends BaseContainer {
  private tier: SignInAwardConfigVo;
  private chest: Image;
  private caption: Label;
  private seal: Image;
  private glow: Effect | undefined;
  /** Plays between the reply to a claim and the showing of its award. */
  private opening: Effect | undefined;

  /** Call `setData` before it comes onto the stage. */
  static getSignInAwardItem(): SignInAwardItem {
    return CellPools.of(SignInAwardItem).take();
  }

  /**
   * Worked out at each read from the manager's count and claims, so the drawing is only as fresh
   * as the last `drawState`.
   */
  get state(): SignAwardState {
    return SignInManager.getInstance().getTierState(this.tier);
  }

  /** `position` in the strip counts from 1. */
  setData(position: number, tier: SignInAwardConfigVo): void {
    this.tier = tier;
    this.chest.source = `signIn_json.itemAward_${position}_png`;
    this.caption.text = word('tierDays', tier.times);
    this.drawState();
  }

  getData(): SignInAwardConfigVo {
    return this.tier;
  }

  override dispose(): void {
    this.removeFromParent();
    CellPools.release(this);
  }

  protected override configUI(): void {
    // The parts take no touches, so a tap anywhere on them counts as one on the chest.
    this.set({ width: 120, height: 143, touchChildren: false });
    this.chest = this.add(new Image(), { ...MIDDLE, centered: true });
    this.caption = this.add(new Label(), { y: 118, size: 22, horizontalCenter: 0 });
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { ...MIDDLE, centered: true });
    this.seal.set({ scale: 0.8, rotation: -25 });
    this.onTap(this, this.onTapped);
  }

  protected override active(): void {
    // Each chest on the stage hears each reply. One for 7 days opens the chest of tier 7 and
    // leaves those of 3 and 14 alone.
    this.listenBus(EventName.UPDATE_SIGNIN_AWARD_RESULT, ({ data }) => data.times === this.tier.times && this.open());
    // `setData` ran off the stage and could draw only the seal; glow and wobble start here.
    this.drawState();
  }

  /** The page has closed or is built anew: the award must not go with the flash. */
  protected override deActive(): void {
    this.showPendingAward();
  }

  private drawState(): void {
    // Old glow and tween go first, or every redraw would lay another pair over them.
    this.standStill();
    const { state } = this;
    this.seal.visible = state === SignAwardState.HasRec;
    // Off the stage no endless effect is started; `active` draws again.
    if (state !== SignAwardState.CanRec || !this.onStage) return;
    this.glow = this.startEffect(Effect.createEffect(GLOW_EFFECT), MIDDLE.x, MIDDLE.y, this, 0);
    this.startTween(this.chest, { loop: true })
      .to({ rotation: 25 }, 80)
      .to({ rotation: -35 }, 130)
      .to({ rotation: 25 }, 100)
      .to({ rotation: 0 }, 80)
      .wait(2000);
  }

  private standStill(): void {
    this.glow?.reset();
    stopTweens(this.chest);
    // A stopped tween leaves the chest at whatever angle it had, somewhere between 25 and -35.
    this.chest.rotation = 0;
  }

  private onTapped(touch: GameTouch): void {
    touch.stopPropagation();
    const { times } = this.tier;
    if (this.state === SignAwardState.CanRec) {
      GameDispatcher.getInstance().emit(EventName.REQ_SIGNIN_AWARD, { signAwardTimes: times });
      return;
    }
    const lines = this.tier.awardList.map(({ colorName, count }) => `\n${colorName}x${count}`);
    const { x, y } = this.localToStage(50, 40);
    RequestTipBaseView.setContent(word('tierTip', times) + lines.join(''), x, y, TIP_WIDTH, AlignType.Bottom);
  }

  private open(): void {
    // A second reply during the flash must not start another one, as `opening` holds just one
    // effect.
    if (this.opening) return;
    this.standStill();
    this.opening = Effect.createEffect(OPENING_EFFECT).set({ needPlay: true });
    // Listening begins before the effect plays, so its end cannot be missed.
    this.opening.addEventListener(Effect.EFFECT_PLAY_END, this.onOpened, this);
    this.opening.showEffect(MIDDLE.x, MIDDLE.y, this);
  }

  private onOpened(): void {
    this.showPendingAward();
    // The manager noted the claim before the flash began. Listeners hear of it here only after the
    // flash, so a redraw does not cut it short.
    GameDispatcher.getInstance().emit(EventName.UPDATE_SIGNIN_DATA);
  }

  private showPendingAward(): void {
    const { opening } = this;
    if (!opening) return;
    // Both the end of the flash and `deActive` lead here. Clearing the field first lets whichever
    // comes second return early, so the award is shown once.
    this.opening = undefined;
    opening.removeEventListener(Effect.EFFECT_PLAY_END, this.onOpened, this);
    opening.reset();
    ShowRewardPropPanel.showByPropsList(SignInManager.getInstance().getAwardListByTimes(this.tier.times));
  }
}
