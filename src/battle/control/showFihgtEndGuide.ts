/*
 * Moves the tutorial on after a battle, choosing what to do by the battle's kind. A normal battle
 * first settles the main steps and may then open the conquest target panel. The dungeon kinds act
 * only where `checkGuideByFunId` confirms the guide of their function. Progress is made through
 * events on the dispatcher or by setting `guideIndex`; nothing is remembered here, and a kind
 * without a case changes nothing.
 */
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ConquerTargetManager } from '#guide/conquest/ConquerTargetManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { DUP_CRUSADE_OPEN, DUP_STEP_OPEN, GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideDupExpeditionView } from '#guide/shared/GuideDupExpeditionView';
import { StoryConst } from '#guide/story/StoryConst';
import { PrepFightBattleConst } from '#protocol';

/** The main steps that open with a story. */
const OPENING_STORIES = new Map<number, number>([
  [GuideConst.GUIDE_INDEX_3, StoryConst.STORY_INDEX_3],
  [GuideConst.GUIDE_INDEX_6, StoryConst.STORY_INDEX_6],
  [GuideConst.GUIDE_INDEX_8, StoryConst.STORY_INDEX_4],
]);
const MATERIAL_DUNGEONS = [
  FunctionOpenConst.FUNOPEN_DUP_EXP,
  FunctionOpenConst.FUNOPEN_DUP_MONEY,
  FunctionOpenConst.FUNOPEN_DUP_DAN,
];

const guide = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const runs = (funId: number) => guide().checkGuideByFunId(funId);

/** Leads the tutorial on when a battle's result has closed. The kind is 0 for a battle that ended without one. */
export function showFihgtEndGuide(cityType: number): void {
  switch (cityType) {
    case PrepFightBattleConst.BATTLE_TYPE_NOMAL:
      // This goes first, so that the finish of `GUIDE_INDEX_18` has been sent before
      // `offerGuideAward` asks whether that step is still ahead.
      leadMainStepOn();
      offerGuideAward();
      break;
    case PrepFightBattleConst.BATTLE_TYPE_DUP:
      // `some` stops at the first dungeon whose guide applies, so the event goes out once at most.
      if (MATERIAL_DUNGEONS.some(runs)) bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
      break;
    case PrepFightBattleConst.BATTLE_TYPE_DUP_STEP:
      if (runs(FunctionOpenConst.FUNOPEN_DUP_STEP)) guide().guideIndex = DUP_STEP_OPEN.index_5;
      break;
    case PrepFightBattleConst.BATTLE_TYPE_DUP_EXPEDITION:
      if (!runs(FunctionOpenConst.FUNOPEN_DUP_EXPEDITION)) break;
      bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
      GuideDupExpeditionView.show();
      break;
    case PrepFightBattleConst.BATTLE_TYPE_DUP_CRUSADE:
      if (runs(FunctionOpenConst.FUNOPEN_DUP_CRUSADE)) guide().guideIndex = DUP_CRUSADE_OPEN.index_6;
  }
}

function leadMainStepOn(): void {
  for (const [step, index] of OPENING_STORIES) {
    if (guide().checkNeedGuide(step)) bus().emit(EventName.SHOW_STORY, { index });
  }
  // Step 10 alone decides for both: when it is due, 10 and then 11 are finished and closed,
  // without asking whether 11 is due.
  if (guide().checkNeedGuide(GuideConst.GUIDE_INDEX_10)) {
    for (const step of [GuideConst.GUIDE_INDEX_10, GuideConst.GUIDE_INDEX_11]) {
      bus().emit(EventName.FINISH_GUIDE, step);
      bus().emit(EventName.CLOSE_GUIDE, step);
    }
  }
  if (guide().checkNeedGuide(GuideConst.GUIDE_INDEX_18)) bus().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_18);
}

function offerGuideAward(): void {
  const targets = ConquerTargetManager.getInstance();
  // An id of 0 or less leaves `needOpen` as it was. Past this line the flag is cleared even if
  // `addLv` is above 0 and no panel opens.
  if (guide().needToGuide(GuideConst.GUIDE_INDEX_18) || targets.id <= 0) return;
  targets.needOpen = false;
  if (MainUIManager.getInstance().addLv <= 0) bus().emit(EventName.OPEN_CONQUER_TARGET_PANEL);
}
