import { Emitter, eventType } from '#engine';
import type { TaskInfoSocketVo } from '#protocol';
import { TaskBaseVo } from './TaskBaseVo';
import { TaskConst } from './TaskConst';
import type { TaskItemBaseVo } from './TaskItemBaseVo';
import { TaskManager } from './TaskManager';

/** One current task: the fields of its row, which `TaskBaseVo` explains, with the server's state and progress. */
export class TaskVo extends Emitter {
  /** `currCount` was set, also to the same value. Setting `state` raises nothing. */
  static readonly COUNT_UPDATE = eventType('COUNT_UPDATE');

  id: number;
  name: string;
  des: string;
  type: number;
  showType: number;
  event: number | string;
  target_id: number;
  amount: number;
  open_level: number;
  prev_id: number;
  next_id: number;
  ui_code: number;
  award: readonly TaskItemBaseVo[];
  state: number = TaskConst.TASK_STATE_0;
  private count = 0;

  get currCount(): number {
    return this.count;
  }

  set currCount(value: number) {
    this.count = value;
    this.emit(TaskVo.COUNT_UPDATE);
  }

  get isInProgress(): boolean {
    return this.state === TaskConst.TASK_STATE_0;
  }

  get isClaimable(): boolean {
    return this.state === TaskConst.TASK_STATE_1;
  }

  setConfigData(row: TaskBaseVo): void {
    Object.assign(this, row);
  }

  setInfoData({ id, count, state }: TaskInfoSocketVo): this {
    this.setConfigData(TaskManager.getInstance().getTaskBaseVoById(id) ?? new TaskBaseVo());
    this.state = state.value;
    this.currCount = count;
    return this;
  }
}
