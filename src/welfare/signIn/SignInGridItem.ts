/*
 * Shows one day's item and asks to sign when that day is due. What the day looks like follows from
 * the state that `SignInManager` computes, drawn anew when the data changes, when the cell comes
 * onto the stage and when the VIP level changes. Cells are pooled, so `dispose` hands one back for
 * another day to use.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box } from '#engine';
import { PropsStateGrid } from '#items/shared/PropsStateGrid';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Effect } from '#ui/effect/Effect';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { signInGuide } from '../window/welfareGuides';
import { word } from '../window/welfareTexts';
import type { SignInConfigVo } from './SignInConfigVo';
import { SignState } from './SignInConst';
import { SignInManager } from './SignInManager';

const GLOW_EFFECT = 10014;
const FULL_SIZE = -1;

/** One day of the sign-in: a tap signs it when it is due, and else shows its item's card. */
export class SignInGridItem extends BaseItemRenderer<SignInConfigVo> {
  static readonly WIDTH = 124;
  static readonly HEIGHT = 138;

  private cell: PropsStateGrid;
  private vipBadge: Box;
  private vipLabel: Label;
  private glow: Effect | undefined;

  /** Give it its `data` before it comes onto the stage. */
  static getSignInGridItem(): SignInGridItem {
    return CellPools.of(SignInGridItem).take();
  }

  get state(): SignState {
    return SignInManager.getInstance().getDayState(this.data);
  }

  checkTips(): void {
    this.cell.showTips();
  }

  override dispose(): void {
    this.removeFromParent();
    CellPools.release(this);
  }

  protected override configUI(): void {
    const size = { width: SignInGridItem.WIDTH, height: SignInGridItem.HEIGHT };
    // The inner cell gets no touches of its own, which is why `onTapped` has to open its tip
    // through `checkTips`.
    this.set({ ...size, touchChildren: false });
    this.add(stretched('card'), size);
    this.cell = this.add(new PropsStateGrid(), { x: 6, y: 2 });
    this.cell.setScaleType(FULL_SIZE);
    this.vipBadge = this.add(new Box(), { x: 1, y: 1 });
    this.vipBadge.add(new Image('signIn_json.vipCorner_png'));
    this.vipLabel = this.vipBadge.add(new Label(), { x: 29, y: 29, width: 90, size: 15, textAlign: 'center' });
    // The anchor of 45 is half the label's width of 90, so the text turns about its middle and
    // stays centred on the corner at 29, 29.
    this.vipLabel.set({ ...Label.OUTLINED, anchorOffsetX: 45, anchorOffsetY: 8, rotation: -45, textColor: 0xfff0cf });
    this.onTap(this, this.onTapped);
  }

  protected override active(): void {
    // A new level can make a signed day due again: with 2 days signed, a double open and day 2
    // asking for VIP 3, it goes from `HasSign` at level 2 to `CanSign` at level 3.
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_VIP_LVL, this.drawState);
    this.drawState();
  }

  protected override dataChanged(): void {
    const { award, vipLvl } = this.data;
    this.cell.setData(award.tid, award.count);
    this.vipBadge.visible = vipLvl > 0;
    this.vipLabel.text = word('vipDouble', vipLvl);
    this.drawState();
  }

  private drawState(): void {
    const { state } = this;
    // A day that is due for its double is `CanSign`, so it loses the mark although it was signed
    // once.
    this.cell.selected = state === SignState.HasSign;
    // Reset before the state is checked, so that a day no longer due loses its glow and a due one
    // never has two.
    this.glow?.reset();
    if (state !== SignState.CanSign || !this.onStage) return;
    this.glow = this.startEffect(Effect.createEffect(GLOW_EFFECT), 62, 68).set({ scaleX: 1.26, scaleY: 1.45 });
  }

  private onTapped(): void {
    if (this.state !== SignState.CanSign) {
      this.checkTips();
      return;
    }
    // No day number is sent: at most one day is `CanSign` at a time.
    GameDispatcher.getInstance().emit(EventName.REQ_SIGNIN);
    signInGuide.finish();
  }
}
