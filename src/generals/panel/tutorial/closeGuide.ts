import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { DUP_CRUSADE_OPEN, DUP_STEP_OPEN, GuideConst, INDEX_9 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { isMainAt, runs } from './guideSteps';

const { FUNOPEN_JINJIE, FUNOPEN_ADVISER, FUNOPEN_MASTER_TUPO, FUNOPEN_DUP_STEP, FUNOPEN_DUP_CRUSADE } =
  FunctionOpenConst;

/** The special guides that end with the panel, and the one that follows each; 0 for none. */
const SUCCESSORS = new Map<number, number>([
  [GuideConst.GUIDE_HUAXIONG_STEP_1, 0],
  [GuideConst.GUIDE_HUAXIONG_STEP_2, 0],
  [GuideConst.GUIDE_HUAXIONG_EQUIP, 0],
  [GuideConst.GUIDE_ZHAOYUN_UP, GuideConst.GUIDE_PRE_FIGHT],
  [GuideConst.GUIDE_MACHAO_UP, 0],
]);

/** Ends, or hands on, the tutorials that were at the general panel when it closed. */
export function closeGuide(): void {
  const [guide, bus] = [GuideManager.getInstance(), GameDispatcher.getInstance()];
  // Step 8 may have been finished inside the panel; the campaign map waits for this to begin step 9.
  if (isMainAt(GuideConst.GUIDE_INDEX_9, INDEX_9.index_0)) bus.emit(EventName.CLOSE_GUIDE, GuideConst.GUIDE_INDEX_8);
  for (const step of [GuideConst.GUIDE_INDEX_8, GuideConst.GUIDE_INDEX_11]) {
    if (!guide.checkNeedGuide(step)) continue;
    bus.emit(EventName.FINISH_GUIDE, step);
    bus.emit(EventName.CLOSE_GUIDE, step);
  }
  if ([FUNOPEN_JINJIE, FUNOPEN_ADVISER, FUNOPEN_MASTER_TUPO].some((funId) => guide.checkGuideByFunId(funId))) {
    bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }
  // A success panel would have moved these on; left here, they would wait for ever.
  const isLeftEarly =
    [DUP_STEP_OPEN.index_6, DUP_STEP_OPEN.index_7, DUP_STEP_OPEN.index_8].some((at) => runs(FUNOPEN_DUP_STEP, at)) ||
    [DUP_CRUSADE_OPEN.index_7, DUP_CRUSADE_OPEN.index_8, DUP_CRUSADE_OPEN.index_9].some((at) =>
      runs(FUNOPEN_DUP_CRUSADE, at),
    );
  if (isLeftEarly) bus.emit(EventName.SEND_NOMAL_GUIDE_ID, { finishId: 0 });
  const goesOnOutside =
    (guide.checkGuideByFunId(FUNOPEN_DUP_STEP) && guide.guideIndex === DUP_STEP_OPEN.index_9) ||
    (guide.checkGuideByFunId(FUNOPEN_DUP_CRUSADE) && guide.guideIndex === DUP_CRUSADE_OPEN.index_10);
  if (goesOnOutside) {
    // The hole over the close button; on some maps no other follows it.
    bus.emit(EventName.CLOSE_GUIDE);
    guide.emit(GuideManager.NOMAL_GUIDE_CHANGE);
  }
  const successor = SUCCESSORS.get(guide.specialGuideId);
  // At its first sub-step it still waits outside, for the guide that has led here.
  if (successor === undefined || guide.specialIndex === 0) return;
  bus.emit(EventName.CLOSE_GUIDE);
  guide.setSpecialGuide(successor);
}
