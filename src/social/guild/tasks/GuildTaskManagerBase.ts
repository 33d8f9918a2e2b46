import { Emitter, eventType } from '#engine';
import { type GuildTaskSocketVo, GuildTaskState, type M_GUILD_TASK_PANEL_INFO } from '#protocol';

/** The half of `GuildManager` that keeps the guild tasks: the board, and the generals chosen for one of them. */
export class GuildTaskManagerBase extends Emitter {
  /** One of the guild's red dots may have changed. */
  static readonly FLAG_VALUE_CHANGE = eventType('FLAG_VALUE_CHANGE');
  static readonly TASK_INFO_COMPLETE = eventType('TASK_INFO_COMPLETE');
  static readonly TASK_REFRESH_CLICK = eventType('TASK_REFRESH_CLICK');
  /** Send the chosen generals out on the selected task. */
  static readonly TASK_FIGHT = eventType('TASK_FIGHT');
  /** Claim the award of this task. */
  static readonly TASK_GET = eventType<GuildTaskSocketVo>('TASK_GET');

  /** How many tasks can still be started, and how many refreshes are free. */
  taskFightNum = 0;
  taskFreshNum = 0;
  /** The server second at which the board is renewed by itself. */
  taskFreshTime = 0;
  /** The price of a refresh that is not free. */
  buyGold = 0;
  taskList: readonly GuildTaskSocketVo[] = [];
  /** The generals that are out on tasks. */
  taskIngIdList: readonly number[] = [];
  /** The task being prepared, and the generals chosen for it. */
  selectedTaskVo: GuildTaskSocketVo | undefined;
  selectedTaskMasterList: number[] = [];

  checkTaskHasGet(): boolean {
    return this.taskList.some(({ state }) => state.value === GuildTaskState.CLAIMABLE);
  }

  addTaskSelectId(id: number): void {
    if (!this.selectedTaskMasterList.includes(id)) this.selectedTaskMasterList.push(id);
  }

  deleteTaskSelectId(id: number): void {
    this.selectedTaskMasterList = this.selectedTaskMasterList.filter((chosen) => chosen !== id);
  }

  parseMsgTaskInfo(message: M_GUILD_TASK_PANEL_INFO): void {
    this.taskFightNum = message.leftChallengeTimes.value;
    this.taskFreshNum = message.leftFreeRefresh.value;
    this.taskFreshTime = message.endTime;
    this.buyGold = message.buyGold.value;
    this.taskIngIdList = [...message.generalList];
    this.taskList = [...message.guildTask];
    this.emit(GuildTaskManagerBase.TASK_INFO_COMPLETE);
    this.emit(GuildTaskManagerBase.FLAG_VALUE_CHANGE);
  }

  /** The player has left the guild that offered them. */
  protected forgetTasks(): void {
    this.taskList = [];
    this.taskIngIdList = [];
    this.selectedTaskVo = undefined;
    this.selectedTaskMasterList = [];
  }
}
