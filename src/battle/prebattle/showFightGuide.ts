import type { Box } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';

/** One sub-step of a guide: only the control takes taps, and the counter moves on. */
export function showFightGuide(control: Box, arrowDir = ArrowDir.DOWN, showMsg?: string): void {
  GuideUtil.pointAt(control, { arrowDir, showMsg });
  GuideManager.getInstance().guideIndex++;
}
