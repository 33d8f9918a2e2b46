/*
 * Decides what a tap on an expedition stage does: the current stage is emitted for the defence
 * panel, and the others only bring up a notice. Whatever is neither `current` nor `passed` is
 * treated as locked.
 */
import { Message } from '#ui/base/Message';
import type { StageState } from '../main/DupVo';
import { word as mapWord } from '../map/mapTexts';
import type { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';
import { DupExpeditionManager } from './DupExpeditionManager';
import { word } from './expeditionTexts';

/** The march goes one way: only the current stage opens. */
export function tapStage(stage: DupExpeditionListBaseVo, state: StageState): void {
  if (state === 'current') DupExpeditionManager.getInstance().emit(DupExpeditionManager.OPEN_DEFENSE_PANEL, stage);
  else Message.show(state === 'passed' ? word('alreadyBeaten') : mapWord('locked'));
}
