import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst, GuideType, INDEX_14, INDEX_15, INDEX_16, INDEX_17 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import type { TaskMainPanel } from './TaskMainPanel';
import { TaskManager } from './TaskManager';
import { word } from './taskTexts';

/** A claim ends with its reply. An attack goes on in the city's panel, and ends with the won battle. */
const STEPS = [
  { step: GuideConst.GUIDE_INDEX_14, startsAt: INDEX_14.index_0, says: 'guideFirstClaim', isClaim: true },
  { step: GuideConst.GUIDE_INDEX_15, startsAt: INDEX_15.index_0, says: 'guideFirstAttack', isClaim: false },
  { step: GuideConst.GUIDE_INDEX_16, startsAt: INDEX_16.index_0, says: 'guideSecondClaim', isClaim: true },
  { step: GuideConst.GUIDE_INDEX_17, startsAt: INDEX_17.index_0, says: 'guideSecondAttack', isClaim: false },
] as const;

/** The tutorial on the task tracker: claim, attack, claim, attack; and afterwards a light pointer. */
export class TrackerGuide {
  private readonly bus = GameDispatcher.getInstance();
  private readonly guide = GuideManager.getInstance();
  private readonly tasks = TaskManager.getInstance();
  /** A check has found the tracker off the HUD. */
  private isWaiting = false;

  constructor(private readonly views: { tracker: TaskMainPanel | undefined }) {}

  /** Shows the mask of the step that is due, once for each start of that step. */
  showGuide(): void {
    const { tracker } = this.views;
    const { due, guide } = this;
    this.isWaiting = due !== undefined && tracker?.onStage === false;
    if (!due || !tracker?.onStage || this.waitsForSlotShow) return;
    const task = this.tasks.firstMainTask;
    if (due.isClaim) this.bus.emit(EventName.CLOSE_GUIDE);
    if (due.isClaim && task?.isInProgress) {
      this.bus.emit(EventName.FINISH_GUIDE, due.step);
      this.showGuide();
    } else if (task && guide.guideIndex === due.startsAt) {
      GuideUtil.pointAt(tracker.strip, { arrowDir: ArrowDir.LEFT_UP, showMsg: word(due.says) });
      guide.guideIndex++;
    }
  }

  nomalGuide(): void {
    const { tracker } = this.views;
    if (!tracker?.onStage || !this.tasks.firstMainTask) return;
    if (!CityMapManager.getInstance().isGuideCity || this.guide.guideType !== GuideType.NoGuide) return;
    GuideUtil.pointAt(tracker.strip, { lockView: false, usePixelHit: false, thisParent: tracker });
  }

  onTrackerShown(): void {
    if (this.isWaiting) this.showGuide();
  }

  /** An attack that is still due was lost or left, and starts anew. */
  onBattleOver(): void {
    if (this.due?.isClaim === false) this.showGuide();
  }

  /** Takes the mask off for the awards of a claim. True when the check is to follow their closing. */
  onClaimed(): boolean {
    const { due } = this;
    if (due?.isClaim) {
      this.bus.emit(EventName.CLOSE_GUIDE, due.step);
      this.bus.emit(EventName.FINISH_GUIDE, due.step);
    } else if (due) {
      this.bus.emit(EventName.CLOSE_GUIDE);
      this.guide.guideIndex = due.startsAt;
    }
    return due !== undefined;
  }

  private get due(): (typeof STEPS)[number] | undefined {
    return STEPS.find(({ step }) => this.guide.checkNeedGuide(step));
  }

  /** The second claim is due from the won battle on, but starts when the show of the new slot closes. */
  private get waitsForSlotShow(): boolean {
    const { screenHolders } = FunctionOpenManager.getInstance();
    return this.guide.checkNeedGuide(GuideConst.GUIDE_INDEX_16) && screenHolders.some((isUp) => isUp());
  }
}
