/*
 * Draws one tier of the score ladder and keeps it up to date while it is on stage. setData stores
 * the pub and the rung, and updateView works out from them and the manager whether the tier is
 * reached or claimed; an update of the pub's data runs updateView again. A tap emits the event
 * that opens the claim for the stored pub and tier.
 */
import { Image } from '#core/lib/Image';
import { Row } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import type { PubScoreConfigVo } from '../data/PubConfigVo';
import type { PubFamily } from '../PubFamily';
import type { Rung } from './scoreLadder';
import { TierAwardIcon } from './TierAwardIcon';

const EFFECT = { glow: 10014, marker: 10015 };
const MIDDLE_X = 88;
/**
 * The bar is centred on the same x as the effects: 88 - 10 = 78, with a width of 20.
 */
const BAR = { x: MIDDLE_X - 10, width: 20, height: 27 };

/** One tier in a pub's score column; a tap opens its claim. */
export abstract class PubScoreItemBase extends BaseContainer {
  private pubId: number;
  private rung: Rung;
  private bar: Image;
  private scoreLabel: Label;
  private seal: Image;
  private effects: Effect[];

  protected abstract get family(): PubFamily;

  setData(pubId: number, tier: PubScoreConfigVo, fill: number, isCanShowPointEffect: boolean): void {
    this.pubId = pubId;
    this.rung = { tier, fill, isCanShowPointEffect };
    this.updateView();
  }

  /**
   * Needs an earlier setData, as the tier is read from the stored rung.
   */
  getData(): PubScoreConfigVo {
    return this.rung.tier;
  }

  /**
   * Taken off its parent first, so the pool does not receive a cell that still hangs in a list.
   */
  override dispose(): void {
    this.removeFromParent();
    CellPools.release(this);
  }

  protected override configUI(): void {
    const { sheet, awardPicture } = this.family;
    this.set({ width: 185, height: 140 });
    this.effects = [];
    this.add(new Image('pubSkin_json.other_5_png'), { x: BAR.x - 2, y: -BAR.height - 3 });
    this.bar = this.add(new Image('progress_json.bar_1_png', [3, 3, 1, 1]), { x: BAR.x, width: BAR.width });
    this.add(new Image('pubSkin_json.other_4_png'), { x: MIDDLE_X - 65 });
    this.add(new TierAwardIcon(awardPicture), { x: MIDDLE_X - 49, y: 6 });
    const score = this.add(new Row(), { gap: 5, horizontalCenter: -5, y: 105 });
    score.add(new Image(`${sheet}.jars_png`));
    this.scoreLabel = score.add(new Label(), { size: 26 });
    const seal = new Image('iconSkin_json.icon_seal_ylq_png');
    this.seal = this.add(seal, { centered: true, x: 70, y: 52, rotation: -25, scale: 0.8, touchable: false });
    this.onTap(this, this.openClaim);
  }

  protected override active(): void {
    const { dispatcher, events } = this.family;
    // An update without data concerns any pub; one with data counts only for this cell's own.
    this.listen(dispatcher, events.UPDATE_PUB_DATA, ({ data }) => {
      // The page has heard it first, and may have given this cell back.
      if (this.onStage && this.rung && (!data || data.pubId === this.pubId)) this.updateView();
    });
  }

  /**
   * The tip mark is handled by a manager outside the cell, so it is hidden here before the cell
   * serves another tier.
   */
  protected override deActive(): void {
    ThingTipManager.hideTipIcon(this);
  }

  private updateView(): void {
    const { manager } = this.family;
    const { tier, fill, isCanShowPointEffect } = this.rung;
    const isReached = manager.getCurScore(this.pubId) >= tier.score;
    const isClaimed = manager.checkScoreIdIsRec(this.pubId, tier.scoreId);
    // The bar grows upwards from the cell's top edge into the gap above: a fill of 0.5 gives
    // height 13.5 and y -13.5.
    const height = BAR.height * fill;
    this.bar.set({ visible: fill > 0, y: -height, height });
    this.scoreLabel.set({ text: String(tier.score), textColor: isReached ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM });
    this.seal.visible = isClaimed;
    // Effects of the last update are reset first; otherwise they would pile up with each one.
    for (const effect of this.effects.splice(0)) effect.reset();
    // The marker sits at the upper end of the bar, and an empty bar gets none.
    if (fill > 0 && isCanShowPointEffect) this.play(EFFECT.marker, -height);
    // Glow and tip mark show just while the award can be claimed: reached, but not yet taken.
    if (isReached && !isClaimed) this.play(EFFECT.glow, 55);
    ThingTipManager.setTipIcon(this, isReached && !isClaimed, 120, 0);
  }

  private play(effectId: number, y: number): void {
    this.effects.push(this.startEffect(Effect.createEffect(effectId), MIDDLE_X, y));
  }

  private openClaim(): void {
    const { dispatcher, events } = this.family;
    dispatcher.emit(events.OPEN_PUB_AWARD_PANEL, { pubId: this.pubId, scoreId: this.rung.tier.scoreId });
  }
}
