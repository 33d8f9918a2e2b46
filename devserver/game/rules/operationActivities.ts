import { M_OPENING_YUNYING_ACTIVITY, OperationActivityBaseConst } from '#protocol';
import type { Rules } from '../feature';
import type { Player } from '../Player';

const WEEK = 7 * 86_400;

/** The ids of the operating activities that run. */
const RUNNING = [OperationActivityBaseConst.DailyPay];

/** They never end: there is always a week to go. */
export const activityEndOf = (player: Player) => player.clock.startOfDay + WEEK;

function pushList(player: Player): void {
  const times = { startTime: player.clock.startOfDay, endTime: activityEndOf(player) };
  const yunyingActivityList = RUNNING.map((activityId) => ({ activityId, ...times, openLevel: 1 }));
  player.send(M_OPENING_YUNYING_ACTIVITY.of({ yunyingActivityList }));
}

export const operationActivityRules: Rules = { name: 'operationActivities', login: pushList, midnight: pushList };
