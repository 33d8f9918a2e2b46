/*
 * Holds the task table and the player's tasks, and applies the server's three task messages to
 * them. The table has to be parsed before a task list, since tasks without a row are left out. A
 * list replaces all tasks, while the two updates change the records in place. Each message ends in
 * rebuildFlags, whose event tells the views to redraw.
 */
import { mapTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_TASK_INFO_UPDATE, M_TASK_LIST, M_TASK_STATE_UPDATE } from '#protocol';
import { TaskBaseVo } from './TaskBaseVo';
import { TaskConst } from './TaskConst';
import { TaskVo } from './TaskVo';

/** The task table, the player's current tasks, and for each kind whether an award waits. */
export class TaskManager extends Emitter {
  static readonly EVENT_TASK_LIST = eventType('EVENT_TASK_LIST');
  static readonly EVENT_TASK_STATE_UPDATE = eventType('EVENT_TASK_STATE_UPDATE');
  /** Ends every task message: the time to redraw, from records fetched anew. */
  static readonly EVENT_TASK_FLAG_UPDATE = eventType('EVENT_TASK_FLAG_UPDATE');

  private rows = new Map<number, TaskBaseVo>();
  private readonly tasks = new Map<number, TaskVo>();
  private flags: Partial<Record<number, number>> = {};

  static getInstance(): TaskManager {
    return singleton(TaskManager);
  }

  /** By kind: 1 while a task can be claimed, else 0. A kind without tasks has no entry. */
  get taskFlagDic(): Readonly<Partial<Record<number, number>>> {
    return this.flags;
  }

  /** The task that the tracker shows. */
  get firstMainTask(): TaskVo | undefined {
    return this.getTaskListByType(TaskConst.TASK_TYPE_MAIN).at(0);
  }

  parseConfigData(table: unknown): void {
    this.rows = mapTable(table, (id, row) => new TaskBaseVo().parseConfigData(id, row));
  }

  parseTaskListMsg({ taskList }: M_TASK_LIST): void {
    // The list is complete, not an addition. It also makes new TaskVo objects, so whoever
    // remembers a task across lists has to compare ids.
    this.tasks.clear();
    for (const info of taskList) {
      if (this.rows.has(info.id)) this.tasks.set(info.id, new TaskVo().setInfoData(info));
      else log.warn(`Task ${info.id} has no row and is left out`);
    }
    // Sent before the flags are rebuilt: a listener here sees the new tasks but still the old
    // taskFlagDic.
    this.emit(TaskManager.EVENT_TASK_LIST);
    this.rebuildFlags();
  }

  parseTaskInfoUpdateMsg({ taskList }: M_TASK_INFO_UPDATE): void {
    for (const { id, count, state } of taskList) {
      const task = this.tasks.get(id);
      if (!task) continue;
      task.currCount = count;
      task.state = state.value;
    }
    this.rebuildFlags();
  }

  parseTaskStateUpdateMsg({ id, state }: M_TASK_STATE_UPDATE): void {
    const task = this.tasks.get(id);
    if (task) task.state = state.value;
    // This message brings no count, so a task that turns claimable is set to its full amount, as 7
    // of 10 to 10 of 10.
    if (task?.isClaimable) task.currCount = task.amount;
    // Claimed tasks go before the flags are rebuilt. For an unknown id the deletion does nothing,
    // and both events are still sent.
    if (state.value === TaskConst.TASK_STATE_2) this.tasks.delete(id);
    this.emit(TaskManager.EVENT_TASK_STATE_UPDATE);
    this.rebuildFlags();
  }

  /** Those that are done come first. */
  getTaskListByType(type: number): TaskVo[] {
    const ofType = [...this.tasks.values()].filter((task) => task.type === type);
    // The higher state comes first, and equal states go by ascending id, so the order does not
    // hang on the server's list. firstMainTask takes the head of it.
    return ofType.sort((a, b) => b.state - a.state || a.id - b.id);
  }

  getTaskVoById(id: number): TaskVo | undefined {
    return this.tasks.get(id);
  }

  getTaskBaseVoById(id: number): TaskBaseVo | undefined {
    return this.rows.get(id);
  }

  private rebuildFlags(): void {
    // Started afresh so that a kind whose last task is gone loses its entry.
    this.flags = {};
    // A 0 gives way to a later 1, but a 1 stays: tasks giving 0, 1, 0 leave the kind at 1.
    for (const task of this.tasks.values()) this.flags[task.type] ||= Number(task.isClaimable);
    this.emit(TaskManager.EVENT_TASK_FLAG_UPDATE);
  }
}
