import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst as Battle, DupConst as Kind } from '#protocol';
import { openChallenge } from '../challenge/openChallenge';
import { DUP_KINDS, dupKindOf } from '../dupKinds';
import { DupGeneralManager } from '../general/DupGeneralManager';
import { DupMainManager } from '../main/DupMainManager';
import { backToEmergency } from '../sudden/backToEmergency';

const bus = () => GameDispatcher.getInstance();

/** The challenge hub, and the kind's screen over it. */
function overHub(type: number): void {
  bus().emit(EventName.OPEN_DUP_FIGHT_PANEL);
  const behind = dupKindOf(type)?.behind;
  if (behind) openChallenge(behind);
  openChallenge(type);
}

function backToChapters(stageId: number): void {
  const manager = DupGeneralManager.getInstance();
  const stage = manager.getBaseVoById(stageId);
  overHub(Kind.TYPE_GENERAL);
  if (stage) manager.emit(DupGeneralManager.OPEN_CHAPTER_PANEL, { tid: stage.generalTid });
}

/** By kind of battle: opens the screens again from which that stage was fought. */
export const WAYS_BACK: Record<number, ((stageId: number) => void) | undefined> = {
  ...Object.fromEntries(Object.values(Kind).map((type) => [DUP_KINDS[type].battleType, () => overHub(type)])),
  // These open more than the kind's screen, or another hub.
  [Battle.BATTLE_TYPE_DUP]: (stageId) =>
    bus().emit(EventName.OPEN_DUP_PANEL, DupMainManager.getInstance().getBaseVoById(stageId)?.type),
  [Battle.BATTLE_TYPE_GENERAL]: backToChapters,
  [Battle.BATTLE_TYPE_SUDDEN]: backToEmergency,
  [Battle.BATTLE_TYPE_DNF]: () => bus().emit(EventName.OPEN_DNF_PANEL),
};
