/*
 * Offers a list of war tasks whose awards can be claimed once each, and halves the food price of
 * country war armies while the activity runs. activityRule ties the parts together: start makes a
 * player's set of claimed ids, push shows the tasks with that set, and the claim request changes
 * it. foodShare stands apart from the claims and depends only on the running time and the gates.
 */
import * as msg from '#protocol';
import { WAR_BONUS_COPIES } from '#protocol/activityCopies';
import { WAR_TASKS } from '../../../content/activities/warBonus';
import { on } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { isFunctionOpen } from '../functions';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

type Copy = (typeof WAR_BONUS_COPIES)[1];

/**
 * One open gate is enough for the half price; several open ones don't lower it further.
 */
const GATES = [
  msg.FunctionId.FUNOPEN_KAIFU_COUNTRYWAR,
  msg.FunctionId.FUNOPEN_KAIFU_COUNTRYWAR_2,
  msg.FunctionId.FUNOPEN_KAIFU_COUNTRYWAR_3,
];

/** What an army of the country war pays of its food. */
export const foodShare = (player: Player) =>
  areRunning(player) && GATES.some((gate) => isFunctionOpen(player, gate)) ? 0.5 : 1;

function push(player: Player, { info }: Copy, claimed: Set<number>): void {
  player.send(
    info.of({
      endTime: endOf(player),
      kaifuWarCfg: WAR_TASKS.map(({ id, target, title, award }) => ({
        id,
        num: target,
        title,
        award: awardList(award),
      })),
      kaifuWarState: WAR_TASKS.map(({ id, kills }) => ({ id, state: Number(claimed.has(id)), num: kills })),
    }),
  );
}

/** Gives what a met task is worth, once. */
function claim(player: Player, claimed: Set<number>, wanted: number): boolean {
  // The kills come from the task table, not from the player. An unknown id, an unmet target and a
  // repeated claim all end in the same refusal.
  const task = WAR_TASKS.find(({ id, target, kills }) => id === wanted && kills >= target && !claimed.has(id));
  // The giving stands last, so nothing is handed out when another check fails. The id is noted
  // only afterwards, which lets a player whose award was refused claim again.
  if (!task || !areRunning(player) || !give(player, task.award)) return false;
  claimed.add(wanted);
  return true;
}

export const warBonusRules = activityRule({
  name: 'war-bonus',
  copies: Object.values<Copy>(WAR_BONUS_COPIES),
  // Builds a new set for each call, already holding the tasks that the table marks as claimed.
  start: () => new Set(WAR_TASKS.filter(({ isClaimed }) => isClaimed).map(({ id }) => id)),
  push,
  requests: (copy, claimedBy) => [
    on(copy.claim, (player, { id }) => {
      const claimed = claimedBy(player);
      const isGranted = claim(player, claimed, id.value);
      // The reply goes out for refusals too, with result 0; the task list follows only when a
      // claim has changed it.
      player.send(copy.reply.of({ id, result: Number(isGranted) }));
      if (isGranted) push(player, copy, claimed);
    }),
  ],
});
