/*
 * Sends the player the list of open activities at login and again at midnight, since its start
 * times, and the end of `DailyPay`, are counted from the start of the current day.
 */
import { M_OPENING_YUNYING_ACTIVITY, OperationActivityBaseConst } from '#protocol';
import type { Rules } from '../feature';
import type { Player } from '../Player';
import { areRunning, endOf } from './activities/running';

const WEEK = 7 * 86_400;

/**
 * Naming these four keeps them out of `timed`; of them, the list gets `DailyPay` alone.
 */
const { DailyPay, DailyConsume, ActivityPay, ActivityPayShop, ...timed } = OperationActivityBaseConst;

/** The daily pay never ends: there is always a week to go. */
export const activityEndOf = (player: Player) => player.clock.startOfDay + WEEK;

function pushList(player: Player): void {
  const entry = (activityId: number, endTime: number) => ({
    activityId,
    startTime: player.clock.startOfDay,
    endTime,
    openLevel: 1,
  });
  // While nothing is running this is empty, and the list holds just the daily pay.
  const others = areRunning(player) ? Object.values(timed).map((id) => entry(id, endOf(player))) : [];
  const yunyingActivityList = [entry(DailyPay, activityEndOf(player)), ...others];
  player.send(M_OPENING_YUNYING_ACTIVITY.of({ yunyingActivityList }));
}

export const operationActivityRules: Rules = { name: 'operationActivities', login: pushList, midnight: pushList };
