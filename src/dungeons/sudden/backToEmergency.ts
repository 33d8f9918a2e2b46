import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SuddenManager } from './SuddenManager';

/** Opens the stages of the emergency that has this one over the list, unless it has ended. */
export function backToEmergency(stageId: number): void {
  const emergency = SuddenManager.getInstance().getSuddenVoByStage(stageId);
  if (!emergency) return;
  GameDispatcher.getInstance().emit(EventName.OPEN_SUDDEN_PANEL);
  GameDispatcher.getInstance().emit(EventName.OPEN_SUDDEN_DUP_PANEL, { type: emergency.type });
}
