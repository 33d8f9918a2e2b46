// The adviser's guide. Its first half leads to the general panel; once that has ended, the second half goes through
// the next battle: the adviser's slot, the list, and the skill on the round panel, whose tooltip ends it.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import type { AdviserSkillGrid } from '#generals/shared/AdviserSkillGrid';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ADVISER_FIGHT, ADVISER_OPEN } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { prepWord } from '../prepTexts';
import { showFightGuide } from '../showFightGuide';

const guide = () => GuideManager.getInstance();
const isAt = (subStep: number) =>
  guide().checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_ADVISER) && guide().guideIndex === subStep;

export function startAdviserGuide(): void {
  if (!guide().checkGuideByFunId(FunctionOpenConst.FUNOPEN_ADVISER)) return;
  PopPanelManager.getInstance().closeAll();
  guide().guideIndex = ADVISER_OPEN.index_0;
  GameDispatcher.getInstance().emit(EventName.GUIDE_TO_ROLE_ICON, { showMsg: prepWord('guideToAdviser') });
  guide().guideIndex++;
}

export function guideAddAdviser(button: Box): void {
  if (isAt(ADVISER_FIGHT.index_0)) showFightGuide(button, ArrowDir.RIGHT_UP, prepWord('guideAddAdviser'));
}

/** Without a button, nobody can advise, and the player is let go. */
export function guideChooseAdviser(button: Box | undefined): void {
  if (!isAt(ADVISER_FIGHT.index_1)) return;
  if (button) showFightGuide(button, ArrowDir.LEFT_DOWN, prepWord('guideChooseAdviser'));
  else GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID);
}

export function guideAdviserChosen(): void {
  if (!isAt(ADVISER_FIGHT.index_2)) return;
  GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
  guide().guideIndex = ADVISER_FIGHT.index_4;
}

/** The round waits until the player has read the adviser's skill. */
export const isAdviserSkillGuided = () => isAt(ADVISER_FIGHT.index_4);

export function guideAdviserSkill(cell: AdviserSkillGrid): void {
  if (!isAdviserSkillGuided()) return;
  if (cell.data) GuideUtil.pointAt(cell, { arrowDir: ArrowDir.UP, touchCB: () => cell.showTip() });
  else GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID);
}
