/*
 * Draws one award tier as a row of a list and sends the player's claim. configUI builds the parts
 * once, and dataChanged fills them from the tier and its current state. A tap asks for the state
 * again, then either emits REQ_GET_AWARD on the manager with the tier's id or shows a message.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TierState } from '../map/DupTierBaseVo';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import { word } from './cutAreaTexts';
import type { DupCutAreaAwardBaseVo } from './DupCutAreaAwardBaseVo';
import { DupCutAreaManager } from './DupCutAreaManager';

const manager = () => DupCutAreaManager.getInstance();

/** One award tier: its goal, its items, and the button that claims it. */
export class DupCutAreaAwardItem extends BaseItemRenderer<DupCutAreaAwardBaseVo> {
  button: SimpleButton;
  private goalLabel: Label;
  private strip: Scroller;
  private items: NamedAwardRow;
  private claimedStamp: Image;

  /** A `TierState`. */
  get awardState(): number {
    // Asked of the manager at each read and not stored, so a tap is judged by the claims known at
    // that moment and not by what was last drawn.
    return manager().stateOfTier(this.data);
  }

  protected override configUI(): void {
    this.set({ width: 696, height: 120 });
    this.goalLabel = this.add(new Label(), { x: 8, width: 176, verticalCenter: 0, size: 22, textAlign: 'center' });
    // The awards sit inside this strip, so a row wider than 360 pixels scrolls sideways instead of
    // running under the button.
    this.strip = this.add(new Scroller(), { x: 190, y: 4, width: 360, height: 112 });
    this.items = this.strip.content.add(new NamedAwardRow(120, 0.8), { x: 14 });
    this.button = this.add(new SimpleButton(), { x: 556, y: 29 });
    this.claimedStamp = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { x: 553, y: 10 });
    this.add(new Image('lineSkin_json.line_1_png'), { x: 13, y: 118, width: 670 });
    this.onTap(this.button, this.onClaimTap);
  }

  protected override dataChanged(): void {
    const { areaId, dupNum, awardList } = this.data;
    const state = this.awardState;
    // Each chapter carries the name of its area, so the first one found is enough. An area with no
    // chapters leaves the name empty.
    this.goalLabel.htmlText = word('goal', manager().getAreaDataById(areaId).at(0)?.areaName ?? '', dupNum);
    this.items.setItems(awardList);
    this.strip.scrollH = 0;
    // A tier that is not yet earned keeps a gray button that still takes taps, and onClaimTap
    // answers them with a message. Once claimed, the stamp takes the button's place.
    this.button.source =
      state === TierState.CLAIMABLE ? 'btnTxtSkin_json.btn_rec_png' : 'btnTxtSkin_json.btn_rec_gray_png';
    this.button.visible = state !== TierState.CLAIMED;
    this.claimedStamp.visible = state === TierState.CLAIMED;
  }

  private onClaimTap(): void {
    if (this.awardState === TierState.CLAIMABLE) manager().emit(DupCutAreaManager.REQ_GET_AWARD, this.data.id);
    else Message.show(word('cannotClaim'));
  }
}
