/*
 * Shows the strengthening page and turns its two buttons into events on the bus, where the
 * requests are taken up. Opening the page and each one-key tap also run `showGuide`, which moves
 * at most one of three guides on by a step. The step counters live in the shared `GuideManager`,
 * so the page picks up a guide wherever other code has left it.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { DUP_PASS_STRENG, GuideConst, HUAXIONG_EQUIP, INDEX_11 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { BuildFireGrid } from '../../shared/forge/BuildFireGrid';
import { StrengthViewBase } from '../../shared/forge/StrengthViewBase';
import { BuildManager } from '../BuildManager';

/** So many one-key taps end the guide that follows the silver dungeon. */
const GUIDED_TAPS = 3;

const bus = () => GameDispatcher.getInstance();
const isAfterSilverDungeon = () => GuideManager.getInstance().checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_MONEY);

/** The strengthening page of the generals' forge, with its steps of the tutorial. */
export class BuildStrengthView extends StrengthViewBase {
  private guidedTapsLeft: number;

  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  /**
   * The first guide that applies wins. Each branch names the step at which to point, the step at
   * which to end, and what ending means.
   */
  showGuide(): void {
    const guide = GuideManager.getInstance();
    if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_11)) {
      this.lead('guideIndex', INDEX_11.index_3, INDEX_11.index_8, () =>
        bus().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_11),
      );
    } else if (isAfterSilverDungeon()) {
      this.lead('guideIndex', DUP_PASS_STRENG.index_3, DUP_PASS_STRENG.index_4, () =>
        bus().emit(EventName.SEND_NOMAL_GUIDE_ID),
      );
    } else if (guide.specialGuideId === GuideConst.GUIDE_HUAXIONG_EQUIP) {
      this.lead('specialIndex', HUAXIONG_EQUIP.index_11, HUAXIONG_EQUIP.index_12, () => {
        bus().emit(EventName.CLOSE_GUIDE);
        // Both are cleared, so the next call no longer finds this guide and does not end it twice.
        guide.specialGuideId = guide.specialIndex = 0;
      });
    }
  }

  guideBuild(): void {
    GuideUtil.pointAt(this.keyButton, { arrowDir: ArrowDir.LEFT });
  }

  protected override buildPage(): void {
    super.buildPage();
    this.guidedTapsLeft = GUIDED_TAPS;
  }

  protected override createGrid(): BuildFireGrid {
    return new BuildFireGrid();
  }

  protected override active(): void {
    super.active();
    this.showGuide();
  }

  protected override requestOnce(): void {
    bus().emit(EventName.BUILD_STRENGTH);
  }

  protected override requestByKey(): void {
    bus().emit(EventName.BUILD_STRENGTH_KEY);
    // Runs after the request, so a tap on the button that was pointed at can end the guide.
    this.showGuide();
    this.guidedTapsLeft--;
    // With three taps to start from, the first two return here and the third goes on, provided the
    // silver dungeon's guide has just ended.
    if (this.guidedTapsLeft > 0 || !isAfterSilverDungeon()) return;
    bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
    GuideManager.getInstance().finishNomalGuideId = 0;
  }

  /** Points at the one-key button at one sub-step of a guide, and ends that guide at another. */
  private lead(counter: 'guideIndex' | 'specialIndex', pointAt: number, endAt: number, end: () => void): void {
    const guide = GuideManager.getInstance();
    bus().emit(EventName.CLOSE_GUIDE);
    if (guide[counter] === pointAt) {
      this.guideBuild();
      // Moving on keeps the next call from pointing again. Where the ending step follows directly,
      // that next call ends the guide.
      guide[counter]++;
    } else if (guide[counter] === endAt) end();
  }
}
