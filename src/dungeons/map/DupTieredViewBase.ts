/*
 * Adds to the base map what the tiered kinds have in common: a ranking strip and two ranking
 * buttons. The buttons open nothing themselves but emit an event on the manager. Once active, the
 * view calls the subclass's `updateAward` at each `UPDATE_INFO`, which the manager emits when the
 * claimed tiers are replaced.
 */
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupRankStrip } from '../rank/DupRankStrip';
import type { DupMapChapterBaseVo } from './DupMapChapterBaseVo';
import { DupMapViewBase } from './DupMapViewBase';
import { DupTieredManagerBase } from './DupTieredManagerBase';

const NO_BOTTOM_PICTURE = -1;

/** The map of the crusade and the cut-area, which have a ranking and award tiers. */
export abstract class DupTieredViewBase<Chapter extends DupMapChapterBaseVo> extends DupMapViewBase<Chapter> {
  /**
   * Filled by `configUI`, so not to be read before that has run.
   */
  rankButton: SimpleButton;
  rankAwardButton: SimpleButton;

  constructor(title: string) {
    super(title, 670, NO_BOTTOM_PICTURE);
  }

  abstract updateAward(): void;

  /** `configUI` reads it, so it may use no field. */
  protected abstract get manager(): DupTieredManagerBase<Chapter>;

  protected override configUI(): void {
    super.configUI();
    this.add(new DupRankStrip(this.manager), { x: 0, y: 452 });
    this.rankButton = this.add(new SimpleButton('dupSkin_json.rank_btn_png'), { x: 240, y: 570 });
    this.rankAwardButton = this.add(new SimpleButton('dupSkin_json.rank_award_png'), { x: 326, y: 570 });
    this.onTap(this.rankButton, () => this.manager.emit(DupTieredManagerBase.OPEN_RANK_PANEL));
    this.onTap(this.rankAwardButton, () => this.manager.emit(DupTieredManagerBase.OPEN_RANK_AWARD_PANEL));
  }

  protected override active(): void {
    super.active();
    // Brings later changes only; this line does not draw the first state.
    this.listen(this.manager, DupTieredManagerBase.UPDATE_INFO, this.updateAward);
  }
}
