/*
 * Keeps the task list: which tasks are open, how far each has come, and which have been claimed.
 * `currentTasks` works this out afresh from the tables and the player's progress, so pushes,
 * claims and updates all agree. `told` holds the counts last sent, and `update` compares against
 * it to send just the differences. Claiming a task can open its successor, so a claim ends with a
 * new list.
 */
import { C_GAIN_AWARD, M_GAIN_AWARD, M_TASK_INFO_UPDATE, M_TASK_LIST, M_TASK_STATE_UPDATE, TaskConst } from '#protocol';
import { TASK_TYPE, taskRows } from '../../../content/welfare/tasks/tables';
import { daily, on, type Rules, slice } from '../../feature';
import { awardList } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { claimOnce, progressOf } from './goals';

const { TASK_STATE_0: IN_PROGRESS, TASK_STATE_1: DONE, TASK_STATE_2: CLAIMED } = TaskConst;
/**
 * Integer-like keys come out in ascending order, and the slice in `claimedEver` relies on it to
 * mean the first tasks.
 */
const TASK_IDS = Object.keys(taskRows).map(Number);
/** The tutorial steps in which the first tasks are claimed. */
const CLAIM_STEPS = [14, 16];
/** The next is that of the last region which `rich` has conquered. */
const RICH_CLAIMED = 5;

const claimedEver = slice(({ isRich, account: { startSteps } }) => {
  // Steps that include 14 but not 16 give 1, so just the first task starts as claimed.
  const byTutorial = CLAIM_STEPS.filter((step) => startSteps?.includes(step)).length;
  return new Set(TASK_IDS.slice(0, isRich && !startSteps ? RICH_CLAIMED : byTutorial));
});
const claimedToday = daily(() => new Set<number>());
/** The counts that the client knows. */
const told = slice(() => new Map<number, number>());

const isDaily = (id: number) => taskRows[id]?.type === TASK_TYPE.daily;
/**
 * An id without a row counts as not daily and is looked up in `claimedEver`.
 */
const claimedLike = (player: Player, id: number) => (isDaily(id) ? claimedToday : claimedEver)(player);

function currentTasks(player: Player) {
  const isClaimed = (id: number) => claimedLike(player, id).has(id);
  return TASK_IDS.flatMap((id) => {
    const row = taskRows[id];
    // A task is hidden once claimed, below its level, or while its predecessor is unclaimed. The
    // predecessor is looked up in the set of its own type, not of this task's.
    if (isClaimed(id) || row.open_level > levelOf(player) || (row.prev_id && !isClaimed(row.prev_id))) return [];
    const count = progressOf(player, row, isDaily(id));
    return { id, count, state: count < row.amount ? IN_PROGRESS : DONE };
  });
}

function pushList(player: Player): void {
  const taskList = currentTasks(player);
  for (const { id, count } of taskList) told(player).set(id, count);
  player.send(M_TASK_LIST.of({ taskList }));
}

function claim(player: Player, taskId: number): void {
  // Looking in the current list also turns down ids that are unknown, locked or already claimed.
  const isDone = currentTasks(player).some(({ id, state }) => id === taskId && state === DONE);
  if (!claimOnce(player, claimedLike(player, taskId), taskId, isDone ? taskRows[taskId].award : undefined)) return;
  player.send(M_GAIN_AWARD.of({ taskId, awardList: awardList(taskRows[taskId].award) }));
  player.send(M_TASK_STATE_UPDATE.of({ id: taskId, state: CLAIMED }));
  pushList(player);
}

export const taskRules: Rules = {
  name: 'tasks',
  login: pushList,
  midnight: pushList,
  update(player) {
    for (const task of currentTasks(player)) {
      if (told(player).get(task.id) === task.count) continue;
      // An id not told before means that a task has opened, which needs the whole list. That push
      // also records all the counts, so the loop can end.
      if (!told(player).has(task.id)) return pushList(player);
      told(player).set(task.id, task.count);
      // For an amount of 10, going from 3 to 4 sends the new count, and reaching 10 sends the
      // state.
      player.send(task.state === DONE ? M_TASK_STATE_UPDATE.of(task) : M_TASK_INFO_UPDATE.of({ taskList: [task] }));
    }
  },
  requests: [on(C_GAIN_AWARD, (player, { taskId }) => claim(player, taskId))],
};
