/*
 * Shows a single general and moves the tutorial on at two moments: when the result appears and
 * when the panel goes away. Both run the same showGuide, which acts by whichever guide is due and
 * does nothing if neither is.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst, INDEX_6 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { StoryConst } from '#guide/story/StoryConst';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { type DrawKind, GENERAL_DRAWS } from './DrawKind';
import { OneDrawBasePanel } from './OneDrawBasePanel';

/** One drawn general. The tutorial's visit to the tavern ends here. */
export class PubOneDrawPanel extends OneDrawBasePanel {
  protected get kind(): DrawKind {
    return GENERAL_DRAWS;
  }

  protected override deActive(): void {
    super.deActive();
    this.showGuide();
  }

  protected override updateView(): void {
    // The result must be up first, since the guide's arrow points at its confirm button.
    super.updateView();
    this.showGuide();
  }

  private showGuide(): void {
    const [guide, bus] = [GuideManager.getInstance(), GameDispatcher.getInstance()];
    if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_6)) {
      // The old hint is closed in either case, but the guide is finished only at index_4 with the
      // panel still open.
      bus.emit(EventName.CLOSE_GUIDE);
      // Closed before its result, the panel has no button to point at.
      if (guide.guideIndex !== INDEX_6.index_4 || !this.isPop) return;
      GuideUtil.pointAt(this.result.gBtnConfirm, { arrowDir: ArrowDir.LEFT });
      bus.emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_6);
    } else if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_7)) {
      bus.emit(EventName.CLOSE_GUIDE);
      PopPanelManager.getInstance().closeAll();
      bus.emit(EventName.CLOSE_STORY, StoryConst.STORY_INDEX_0);
    }
  }
}
