import { Debug } from '#core/app/Debug';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { M_BATTLE_ROUND_START } from '#protocol';
import { FightLogManager } from './FightLogManager';
import { FightLogType } from './FightLogType';
import { FightLogVo } from './FightLogVo';

/** A new record; none in a release build or while the log is closed. `log?.addContent(...)` then builds no line. */
export function startLog(type: FightLogType): FightLogVo | undefined {
  return Debug.IS_DEBUG && FightLogManager.getInstance().isOpen ? new FightLogVo(type) : undefined;
}

export function raiseLog(record: FightLogVo | undefined): void {
  if (record) GameDispatcher.getInstance().emit(EventName.ADD_FIGHT_LOG, record);
}

/** Drops the last round's log and opens the new one with both line-ups. */
export function logRoundStart(message: M_BATTLE_ROUND_START): void {
  FightLogManager.getInstance().clearLog();
  const record = startLog(FightLogType.FightInitAttr);
  record?.setData(message);
  raiseLog(record);
}
