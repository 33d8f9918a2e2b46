import { mapTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { Emitter, eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { type GuildTaskSocketVo, GuildTaskState, type M_GUILD_TASK_PANEL_INFO } from '#protocol';
import { Message } from '#ui/base/Message';
import { GuildTaskBaseVo } from './GuildTaskBaseVo';
import { GuildTaskUtil, TaskCondition, type TaskDemand } from './GuildTaskUtil';
import { word } from './taskTexts';

/** A filter that lets every value pass. */
const ANY = [0];

const passes = (filter: readonly number[], value: number) => filter[0] === 0 || filter.includes(value);

/**
 * The server may give a new task the id of an old one, so its name and conditions count too. Its times do not, and its
 * award may hold one: the lifetime that an item has left.
 */
const isSameOffer = (one: GuildTaskSocketVo | undefined, other: GuildTaskSocketVo | undefined) => {
  const lasting = (task: GuildTaskSocketVo | undefined) => JSON.stringify({ ...task, endTime: 0, awardList: [] });
  return lasting(one) === lasting(other);
};

/** The half of `GuildManager` that keeps the guild tasks: the board, and the generals chosen for one of them. */
export class GuildTaskManagerBase extends Emitter {
  /** One of the guild's red dots may have changed. */
  static readonly FLAG_VALUE_CHANGE = eventType('FLAG_VALUE_CHANGE');
  static readonly TASK_INFO_COMPLETE = eventType('TASK_INFO_COMPLETE');
  /** Another task or other generals have been chosen. */
  static readonly TASK_CHOICE_CHANGE = eventType('TASK_CHOICE_CHANGE');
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
  private taskRows: ReadonlyMap<number, GuildTaskBaseVo> = new Map();

  parseTaskConfig(table: unknown): void {
    const rows = mapTable(table, (id, row) => new GuildTaskBaseVo().parseConfigData(id, row));
    this.taskRows = new Map([...rows.values()].map((row) => [row.color, row]));
  }

  getTaskBaseVo(color: number): GuildTaskBaseVo | undefined {
    return this.taskRows.get(color);
  }

  /** What a task asks for, in the order of its conditions. */
  getDemands({ taskColor, conditionFirst, conditionSecond, conditionThird }: GuildTaskSocketVo): TaskDemand[] {
    const row = this.getTaskBaseVo(taskColor.value);
    const first = row?.taskConditionFir.get(conditionFirst.value);
    const second = row?.taskConditionSec.get(conditionSecond.value);
    const level = row?.taskConditionThr.get(conditionThird.value);
    if (!first || !second || level === undefined) return [];
    return [
      { condition: TaskCondition.FIRST, kind: first.key, value: first.value },
      { condition: TaskCondition.SECOND, kind: second.key, value: second.value },
      { condition: TaskCondition.THIRD, kind: 0, value: level },
    ];
  }

  /** The generals chosen for the task, without those that the player has lost meanwhile. */
  get chosenGenerals(): MasterVo[] {
    return this.selectedTaskMasterList.flatMap((id) => MasterManager.getInstance().getMasterVoById(id) ?? []);
  }

  /** How many generals the selected task takes. */
  get taskLimit(): number {
    return this.getTaskBaseVo(this.selectedTaskVo?.taskColor.value ?? 0)?.limit ?? 0;
  }

  /** Whether generals can be chosen: a task is selected that has not begun. */
  get canChoose(): boolean {
    return this.selectedTaskVo?.state.value === GuildTaskState.OFFERED;
  }

  /** The generals that may be chosen, narrowed to some camps, types and sexes. */
  getMasterShowList(camps = ANY, types = ANY, sexes = ANY): MasterVo[] {
    const level = this.selectedTaskVo ? this.getDemands(this.selectedTaskVo).at(-1)?.value : undefined;
    return [...MasterManager.getInstance().getMasterDic().values()]
      .filter(({ camp, masterType, sex }) => passes(camps, camp) && passes(types, masterType) && passes(sexes, sex))
      .filter((general) => !this.taskIngIdList.includes(general.id) && general.level >= (level ?? 0))
      .sort(MasterManager.getInstance().sortTabListFunc);
  }

  /** Whether the chosen generals can go; if not, it says why. */
  checkTaskCanFight(): boolean {
    const task = this.selectedTaskVo;
    if (!task) return false;
    const refusal = this.refusalToStart(task);
    if (refusal) Message.show(refusal);
    return !refusal;
  }

  checkTaskHasGet(): boolean {
    return this.taskList.some(({ state }) => state.value === GuildTaskState.CLAIMABLE);
  }

  /** The chosen generals stay while it is the offer that they were chosen for. */
  selectTask(task: GuildTaskSocketVo | undefined): void {
    const staying = isSameOffer(task, this.selectedTaskVo) ? this.chosenGenerals : [];
    this.selectedTaskVo = task;
    this.selectedTaskMasterList = staying.map(({ id }) => id).filter((id) => !this.taskIngIdList.includes(id));
    this.emit(GuildTaskManagerBase.TASK_CHOICE_CHANGE);
  }

  addTaskSelectId(id: number): void {
    if (this.selectedTaskMasterList.includes(id)) return;
    this.selectedTaskMasterList.push(id);
    this.emit(GuildTaskManagerBase.TASK_CHOICE_CHANGE);
  }

  deleteTaskSelectId(id: number): void {
    this.selectedTaskMasterList = this.selectedTaskMasterList.filter((chosen) => chosen !== id);
    this.emit(GuildTaskManagerBase.TASK_CHOICE_CHANGE);
  }

  parseMsgTaskInfo(message: M_GUILD_TASK_PANEL_INFO): void {
    this.taskFightNum = message.leftChallengeTimes.value;
    this.taskFreshNum = message.leftFreeRefresh.value;
    this.taskFreshTime = message.endTime;
    this.buyGold = message.buyGold.value;
    this.taskIngIdList = [...message.generalList];
    this.taskList = message.guildTask.filter((task) => this.isKnown(task));
    this.emit(GuildTaskManagerBase.TASK_INFO_COMPLETE);
    this.emit(GuildTaskManagerBase.FLAG_VALUE_CHANGE);
  }

  /** The player has left the guild that offered them. */
  protected forgetTasks(): void {
    this.taskList = [];
    this.taskIngIdList = [];
    this.selectTask(undefined);
  }

  private refusalToStart(task: GuildTaskSocketVo): string {
    const { taskLimit: limit, chosenGenerals: generals } = this;
    if (this.taskFightNum <= 0) return word('noStartsLeft');
    if (generals.length < limit) return word('tooFewGenerals');
    const unmet = this.getDemands(task)
      .filter((demand) => !GuildTaskUtil.isMetBy(generals, demand, limit))
      .map(({ condition, kind, value }) => GuildTaskUtil.getConditionText(condition, kind, value));
    // A kind that this client does not know has no text, and is left to the server.
    return unmet.find(Boolean) ?? '';
  }

  /** The others can be neither shown nor started. */
  private isKnown(task: GuildTaskSocketVo): boolean {
    const hasName = this.getTaskBaseVo(task.taskColor.value)?.taskNameDic.has(task.taskName.value);
    const isKnown = hasName === true && this.getDemands(task).length > 0;
    if (!isKnown) log.warn(`The guild task ${task.taskId.value} is left out: the table lacks its colour or a key`);
    return isKnown;
  }
}
