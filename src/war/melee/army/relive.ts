/*
 * Works out what healing a general costs and, once the player agrees, sends the order as an event.
 * The question is skipped when the player has muted it, but the check for enough food runs in
 * either case.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { MoneyType } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { MeleeGeneralVo } from '../MeleeGeneralVo';
import { MeleeManager } from '../MeleeManager';
import { armyWord } from './armyTexts';

/** In food. */
function costOf({ maxHp, nowHp, maxMp, nowMp, maxSoldier, nowSoldier }: MeleeGeneralVo): number {
  // A general lacking 93 health, 5 mp and 2 soldiers costs 93 + 50 + 200 = 343.
  return maxHp - nowHp + 10 * (maxMp - nowMp) + 100 * (maxSoldier - nowSoldier);
}

/** Has a wounded general healed for food, unless the player thinks better of it. */
export function relive(general: MeleeGeneralVo): void {
  const { generalId } = general;
  const heal = () => {
    // The cost is worked out anew on confirming, since the general may have changed while the
    // question was open. With too little food no event is sent.
    if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.FOOD_GRASS, costOf(general))) return;
    GameDispatcher.getInstance().emit(EventName.SEND_MELEE_GENERAL_RELIVE, { id: generalId });
  };
  const name = MasterManager.getInstance().getMasterVoById(generalId)?.name ?? '';
  const text = armyWord('askRelive', costOf(general), name);
  // The mute is kept in the manager's field of this name, so it holds for all generals alike.
  askUnlessMuted(text, MeleeManager.getInstance(), 'reliveTodayNoTips', heal);
}
