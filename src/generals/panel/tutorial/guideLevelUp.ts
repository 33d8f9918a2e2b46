/*
 * Takes the player through using one experience item in the level-up view, for whichever of three
 * guides is due. `currentLesson` reduces that guide to a counter, a sub-step and an ending.
 * `guideLevelUp` then moves the counter in the shared GuideManager and points at the first row's
 * button. A tap there calls `guideLevelUp` again, and this second pass finds the counter one
 * further and ends the lesson.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst, INDEX_8, INDEX_MACHAO_UP, INDEX_ZHAOYUN_UP } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { BagManager } from '#items/BagManager';
import { heldExpItemTids } from '../info/expItems';
import type { MasterLvlUpSubView } from '../info/MasterLvlUpSubView';

interface Lesson {
  counter: 'guideIndex' | 'specialIndex';
  /** The sub-step that uses an item; the next one ends the lesson. */
  useStep: number;
  finish(): void;
}

function currentLesson(): Lesson | undefined {
  const [guide, bus] = [GuideManager.getInstance(), GameDispatcher.getInstance()];
  // The main step goes first: while step 8 is due, a special guide is not looked at.
  if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_8)) {
    const finish = () => bus.emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_8);
    return { counter: 'guideIndex', useStep: INDEX_8.index_3, finish };
  }
  if (guide.specialGuideId === GuideConst.GUIDE_ZHAOYUN_UP) {
    const finish = () => bus.emit(EventName.GUIDE_FIRST_GET_ZHAOYUN);
    return { counter: 'specialIndex', useStep: INDEX_ZHAOYUN_UP.index_2, finish };
  }
  if (guide.specialGuideId !== GuideConst.GUIDE_MACHAO_UP) return undefined;
  const finish = () => bus.emit(EventName.GUIDE_FIRST_GET_MACHAO);
  return { counter: 'specialIndex', useStep: INDEX_MACHAO_UP.index_2, finish };
}

/** The tutorial's steps in the level-up view, which has just been shown: use one item, and go on. */
export function guideLevelUp(view: MasterLvlUpSubView, masterId: number): void {
  const lesson = currentLesson();
  if (!lesson) return;
  const [guide, bus] = [GuideManager.getInstance(), GameDispatcher.getInstance()];
  bus.emit(EventName.CLOSE_GUIDE);
  if (guide[lesson.counter] === lesson.useStep + 1) lesson.finish();
  else if (guide[lesson.counter] === lesson.useStep) {
    // Moved on before the tap, so that the call from `touchCB` finds `useStep + 1` and finishes;
    // unmoved, it would point at the button again.
    guide[lesson.counter]++;
    const item = BagManager.getInstance().getPropsVoByTid(heldExpItemTids()[0]);
    // Without an item there is no button to point at.
    if (!item) {
      lesson.finish();
      return;
    }
    const touchCB = () => {
      guideLevelUp(view, masterId);
      bus.emit(EventName.USE_PROP_BY_ID, { id: item.id, userId: masterId, count: 1, isJumpView: false });
      view.removeFromParent();
    };
    GuideUtil.pointAt(view.rows[0].useButton, { arrowDir: ArrowDir.UP, touchCB });
  }
}
