// The expedition's guide from its map on: one hole, on the fight button.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { DUP_EXPED_OPEN, HORSE_STRENG } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { dupGuides } from '../guides/dupGuides';
import { word } from './expeditionTexts';

/**
 * `mapShown` and `fightTapped` each check for their own step first, so the map can call them at
 * any time; outside that step they do nothing.
 */
export const expeditionGuide = {
  mapShown(fightButton: Box): void {
    if (!dupGuides.expedition.runs(DUP_EXPED_OPEN.index_2)) return;
    dupGuides.expedition.pointAt(fightButton, { arrowDir: ArrowDir.LEFT_UP, showMsg: word('guideFight') });
  },

  fightTapped(): void {
    if (!dupGuides.expedition.runs(DUP_EXPED_OPEN.index_3)) return;
    dupGuides.expedition.closeMask();
    dupGuides.expedition.end();
  },

  // Has no check for a step, as the map uses it for its ordinary refusals too.
  refuse: (text: string) => dupGuides.expedition.refuse(text),

  armyConfirmed: () => dupGuides.expedition.closeMask(),

  /** A guide that was finished, not abandoned, hands over to that of the mounts. */
  mapLeft(): void {
    const guides = GuideManager.getInstance();
    // Without this check, each closing of the map would shut the other panels and restart the
    // guide of the mounts.
    if (!guides.checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_EXPEDITION)) return;
    PopPanelManager.getInstance().closeAll();
    // Set before the event goes out, so that its listeners already find the new step.
    guides.guideIndex = HORSE_STRENG.index_0;
    GameDispatcher.getInstance().emit(EventName.GUIDE_TO_ROLE_ICON, { showMsg: word('guideMount') });
  },
};
