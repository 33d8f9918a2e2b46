import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideConst, INDEX_MACHAO_UP } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { isSpecialAt, runs } from '../panel/tutorial/guideSteps';

const { index_9, index_10, index_11, index_12, index_13, index_14 } = INDEX_MACHAO_UP;

const bus = GameDispatcher.getInstance;
const runsFetterGuide = () => runs(FunctionOpenConst.FUNOPEN_MASTER_FETTER);
const isAt = (...steps: number[]) => steps.some((step) => isSpecialAt(GuideConst.GUIDE_MACHAO_UP, step));

/** On the tab: points at the fetter to open. */
export const guideToFetter = (findCell: () => Box | undefined) => pointAt(findCell, index_9, index_12);

/** On the panel: points at the button that activates or raises. */
export const guideToButton = (button: Box | undefined) => pointAt(() => button, index_10, index_13);

/** The button was tapped. */
export function closeFetterGuide(): void {
  if (runsFetterGuide()) bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
  if (isAt(index_11, index_14)) bus().emit(EventName.CLOSE_GUIDE);
  if (isAt(index_14)) GuideManager.getInstance().setSpecialGuide(0);
}

/** With nothing to point at the guide ends, or its last mask would lock the player in. */
function pointAt(findControl: () => Box | undefined, ...specialSteps: number[]): void {
  const [isNormal, isSpecial] = [runsFetterGuide(), isAt(...specialSteps)];
  if (!isNormal && !isSpecial) return;
  const [guide, control] = [GuideManager.getInstance(), findControl()];
  if (control) {
    GuideUtil.pointAt(control);
    if (isSpecial) guide.specialIndex++;
    return;
  }
  if (isSpecial) guide.setSpecialGuide(0);
  bus().emit(EventName.CLOSE_GUIDE);
  if (isNormal) bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
}
