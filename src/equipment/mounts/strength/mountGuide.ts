// The two ends of the mount's guide. Between them the general panel leads to the mount, and its card to the window.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { HORSE_STRENG } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { word } from '../horseTexts';

export function startMountGuide(): void {
  const guide = GuideManager.getInstance();
  if (!guide.checkGuideByFunId(FunctionOpenConst.FUNOPEN_HORSE_STRENG)) return;
  PopPanelManager.getInstance().closeAll();
  guide.guideIndex = HORSE_STRENG.index_0;
  GameDispatcher.getInstance().emit(EventName.GUIDE_TO_ROLE_ICON, { showMsg: word('guideToGeneral') });
  guide.guideIndex++;
}

/** When the page comes, and after each tap on its button: a refused one ends the guide too. */
export function guideStrengthButton(button: Box): void {
  const guide = GuideManager.getInstance();
  if (!guide.isGuidingMount) return;
  if (guide.guideIndex === HORSE_STRENG.index_6) {
    GuideUtil.pointAt(button, { arrowDir: ArrowDir.LEFT_UP, showMsg: word('guideToStrengthen') });
    guide.guideIndex++;
  } else if (guide.guideIndex === HORSE_STRENG.index_7)
    GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID);
}
