import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst as Battle, DupConst as Kind } from '#protocol';
import { openChallenge } from '../challenge/openChallenge';
import { DupGeneralManager } from '../general/DupGeneralManager';
import { DupMainManager } from '../main/DupMainManager';
import { backToEmergency } from '../sudden/backToEmergency';

const bus = () => GameDispatcher.getInstance();

/** The challenge hub, and these kinds' screens over it. */
function overHub(...types: number[]): void {
  bus().emit(EventName.OPEN_DUP_FIGHT_PANEL);
  for (const type of types) openChallenge(type);
}

function backToChapters(stageId: number): void {
  const manager = DupGeneralManager.getInstance();
  const stage = manager.getBaseVoById(stageId);
  overHub(Kind.TYPE_GENERAL);
  if (stage) manager.emit(DupGeneralManager.OPEN_CHAPTER_PANEL, { tid: stage.generalTid });
}

/** By kind of battle: opens the screens again from which that stage was fought. */
export const WAYS_BACK: Record<number, ((stageId: number) => void) | undefined> = {
  [Battle.BATTLE_TYPE_DUP]: (stageId) =>
    bus().emit(EventName.OPEN_DUP_PANEL, DupMainManager.getInstance().getBaseVoById(stageId)?.type),
  [Battle.BATTLE_TYPE_DUP_EXPEDITION]: () => overHub(Kind.TYPE_EXPEDITION),
  [Battle.BATTLE_TYPE_GENERAL]: backToChapters,
  [Battle.BATTLE_TYPE_HERO]: () => overHub(Kind.TYPE_HERO),
  [Battle.BATTLE_TYPE_DUP_STEP]: () => overHub(Kind.TYPE_STEP),
  [Battle.BATTLE_TYPE_DUP_CRUSADE]: () => overHub(Kind.TYPE_CRUSADE),
  [Battle.BATTLE_TYPE_SUDDEN]: backToEmergency,
  [Battle.BATTLE_TYPE_DUP_COMPETITION]: () => overHub(Kind.TYPE_COMPETITION),
  [Battle.BATTLE_TYPE_DUP_ELITE]: () => overHub(Kind.TYPE_STEP, Kind.TYPE_ELITE),
  [Battle.BATTLE_TYPE_DUP_MILITARY]: () => overHub(Kind.TYPE_MILITARY),
  [Battle.BATTLE_TYPE_DUP_GOSSIP]: () => overHub(Kind.TYPE_GOSSIP),
  [Battle.BATTLE_TYPE_DUP_CUTAREA]: () => overHub(Kind.TYPE_CUTAREA),
  [Battle.BATTLE_TYPE_DUP_TRIAL]: () => overHub(Kind.TYPE_TRIAL),
  [Battle.BATTLE_TYPE_DNF]: () => bus().emit(EventName.OPEN_DNF_PANEL),
};
