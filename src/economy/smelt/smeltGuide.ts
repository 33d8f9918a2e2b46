// The smelting guide from start to end. Each step does nothing unless the guide runs. The last one, the purchase, is
// pointed out by the store, which then ends the guide.
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SmeltConst } from './SmeltConst';

/** The guide's award is a general's fragment. */
export const GUIDED_PAGE = SmeltConst.PAGE_MASTER_DEBRIS;

const bus = () => GameDispatcher.getInstance();

export const isSmeltGuideRunning = () => GuideManager.getInstance().checkGuideByFunId(FunctionOpenConst.FUNOPEN_SMELT);

export function finishSmeltGuide(): void {
  if (isSmeltGuideRunning()) bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
}

export function guideToIcon(): void {
  if (!isSmeltGuideRunning()) return;
  PopPanelManager.getInstance().closeAll();
  bus().emit(EventName.GUIDE_TO_SHORT_ICON, { cusIcon: ActivityIconConst.ICON_SMELT });
}

export function guideToTab(tab: Box): void {
  if (isSmeltGuideRunning()) GuideUtil.pointAt(tab, { arrowDir: ArrowDir.LEFT });
}

export function guideToQuickSelect(button: Box): void {
  if (isSmeltGuideRunning()) GuideUtil.pointAt(button);
}

/** With nothing to smelt the guide cannot go on. */
export function guideToSmeltButton(button: Box, hasSelection: boolean): void {
  if (!hasSelection) finishSmeltGuide();
  else if (isSmeltGuideRunning()) GuideUtil.pointAt(button);
}

/** The smelt or its question has begun: the mask would lie over what follows. */
export function liftGuideMask(): void {
  if (isSmeltGuideRunning()) bus().emit(EventName.CLOSE_GUIDE);
}

export function guideToShopButton(button: Box): void {
  if (!isSmeltGuideRunning()) return;
  bus().emit(EventName.OPEN_SMELT_PANEL, { index: GUIDED_PAGE });
  GuideUtil.pointAt(button);
}
