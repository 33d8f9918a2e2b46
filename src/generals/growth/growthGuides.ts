// The tutorials of the growth tabs, each from the tab's first hole to its success panel.

import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import {
  DUP_CRUSADE_OPEN,
  DUP_STEP_OPEN,
  GuideConst,
  HUAXIONG_STEP_1,
  HUAXIONG_STEP_2,
  INDEX_10,
  INDEX_MACHAO_UP,
} from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { hasEnded, isMainAt, runs } from '../panel/tutorial/guideSteps';

const { GUIDE_INDEX_10, GUIDE_ZHAOYUN_UP, GUIDE_MACHAO_UP } = GuideConst;
/** The guides of both new generals count alike: two step-ups, each a tap and a success panel. */
const {
  index_4: FIRST_STEP,
  index_5: FIRST_SUCCESS,
  index_6: SECOND_STEP,
  index_7: SECOND_SUCCESS,
  index_8: STEPS_DONE,
} = INDEX_MACHAO_UP;

/** The sub-steps at which a special guide points at the step-up button. */
const STEP_UP_HOLES = new Map<number, number[]>([
  [GuideConst.GUIDE_HUAXIONG_STEP_1, [HUAXIONG_STEP_1.index_2]],
  [GuideConst.GUIDE_HUAXIONG_STEP_2, [HUAXIONG_STEP_2.index_2]],
  [GUIDE_ZHAOYUN_UP, [FIRST_STEP, SECOND_STEP]],
  [GUIDE_MACHAO_UP, [FIRST_STEP, SECOND_STEP]],
]);

const bus = GameDispatcher.getInstance;
const guide = GuideManager.getInstance;
const closeMask = () => bus().emit(EventName.CLOSE_GUIDE);
const finishNormalGuide = () => bus().emit(EventName.SEND_NOMAL_GUIDE_ID);

function giveUp(): void {
  closeMask();
  guide().abandonGuides();
}

/** Without the button the guide ends, or its mask would lock the player in. */
function pointAt(button: Box | undefined, arrowDir: ArrowDir): boolean {
  if (button) GuideUtil.pointAt(button, { arrowDir });
  else giveUp();
  return button !== undefined;
}

/** A dungeon's guide goes on in the city, once the general panel is closed. */
function leadOut(): void {
  guide().guideIndex++;
  const panel = PopPanelManager.getInstance().openPanels.findLast(({ gIsSubPanel }) => !gIsSubPanel);
  if (panel?.gBtnClose) GuideUtil.pointAt(panel.gBtnClose, { arrowDir: ArrowDir.UP });
}

export const stepUpGuide = {
  show(button: Box | undefined): void {
    const holes = STEP_UP_HOLES.get(guide().specialGuideId);
    const isDue =
      isMainAt(GUIDE_INDEX_10, INDEX_10.index_2) ||
      runs(Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_8) ||
      holes?.includes(guide().specialIndex);
    if (!isDue || !pointAt(button, ArrowDir.LEFT)) return;
    guide().guideIndex++;
    if (holes) guide().specialIndex++;
  },

  tapped(): void {
    if (guide().checkNeedGuide(GUIDE_INDEX_10)) {
      bus().emit(EventName.FINISH_GUIDE, GUIDE_INDEX_10);
      bus().emit(EventName.CLOSE_GUIDE, GUIDE_INDEX_10);
    }
    const isSpecial = STEP_UP_HOLES.has(guide().specialGuideId);
    if (runs(Fun.FUNOPEN_JINJIE) || runs(Fun.FUNOPEN_DUP_CRUSADE) || isSpecial) closeMask();
  },

  refused: finishNormalGuide,

  successClosed(canStepAgain: boolean): void {
    const { specialGuideId, specialIndex } = guide();
    if (specialGuideId === GUIDE_ZHAOYUN_UP || specialGuideId === GUIDE_MACHAO_UP) {
      if (specialIndex === FIRST_SUCCESS) guide().specialIndex = canStepAgain ? SECOND_STEP : STEPS_DONE;
      else if (specialIndex === SECOND_SUCCESS) guide().specialIndex = STEPS_DONE;
    }
    if (runs(Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_9)) leadOut();
  },
};

const ifAwakening = (action: () => void) => () => {
  if (runs(Fun.FUNOPEN_AWAKEN)) action();
};

export const awakenGuide = {
  show(button: Box | undefined): void {
    if (runs(Fun.FUNOPEN_AWAKEN)) pointAt(button, ArrowDir.LEFT);
  },

  /** A question may follow, whose buttons lie outside the hole. */
  tapped: ifAwakening(closeMask),
  refused: ifAwakening(giveUp),
  sent: ifAwakening(finishNormalGuide),
};

const guidesBreakThrough = () => runs(Fun.FUNOPEN_MASTER_TUPO) || runs(Fun.FUNOPEN_DUP_STEP);

export const breakThroughGuide = {
  show(button: Box | undefined): void {
    const isDue = runs(Fun.FUNOPEN_MASTER_TUPO) || runs(Fun.FUNOPEN_DUP_STEP, DUP_STEP_OPEN.index_7);
    if (isDue && pointAt(button, ArrowDir.DOWN)) guide().guideIndex++;
  },

  tapped(): void {
    if (guidesBreakThrough()) closeMask();
  },

  refused(): void {
    if (guidesBreakThrough()) finishNormalGuide();
  },

  successClosed(): void {
    if (runs(Fun.FUNOPEN_DUP_STEP, DUP_STEP_OPEN.index_8)) leadOut();
  },
};

const guidesTraining = () => runs(Fun.FUNOPEN_XIULIAN) || hasEnded(Fun.FUNOPEN_DUP_GENERAL);

/** Train, turn to the next attribute, train again. After the generals' dungeon it is one training only. */
export const trainingGuide = {
  /** The retreat's guide only wanted the tab to be seen. */
  entered(): void {
    if (guide().ashramRoleGuide === 0) return;
    closeMask();
    bus().emit(EventName.GUIDE_ASHRAM_ROLE_STORY);
  },

  show(button: Box | undefined): void {
    if (guidesTraining()) pointAt(button, ArrowDir.RIGHT);
  },

  refused(): void {
    if (guidesTraining()) giveUp();
  },

  sent(nextCell: Box | undefined): void {
    if (!guidesTraining()) return;
    // The guide's own id as the last finished one marks that the first training is done.
    const { nomalGuideId, finishNomalGuideId } = guide();
    if (nomalGuideId === 0 || finishNomalGuideId === nomalGuideId) {
      guide().finishNomalGuideId = 0;
      finishNormalGuide();
      return;
    }
    if (nextCell) GuideUtil.pointAt(nextCell, { arrowDir: ArrowDir.RIGHT });
    guide().finishNomalGuideId = nomalGuideId;
  },
};
