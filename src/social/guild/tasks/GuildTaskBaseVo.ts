import { raw } from '#core/config/raw';
import { AttVo } from '#core/role/AttVo';
import { readAwards } from '#core/role/AwardPackageVo';

/** A task's name, and what it is about. */
export interface GuildTaskNameVo {
  name: string;
  des: string;
}

/** So many items of one template. */
export interface GuildTaskAwardVo {
  tid: number;
  num: number;
}

const readRow = raw.record({
  task_color: raw.number,
  general_limit: raw.number,
  need_time: raw.number,
  task_name: raw.byId(raw.record({ name: raw.text, des: raw.text })),
  task_award: readAwards,
  task_condition_1: raw.byId(raw.record({ item: raw.number, num: raw.number })),
  task_condition_2: raw.byId(raw.record({ type: raw.number, condition: raw.number })),
  task_condition_3: raw.byId(raw.record({ lvl: raw.number })),
});

const mapValues = <From, To>(source: ReadonlyMap<number, From>, convert: (value: From) => To) =>
  new Map([...source].map(([key, value]) => [key, convert(value)]));

/** What all tasks of one colour share, and what their names and conditions are drawn from. */
export class GuildTaskBaseVo {
  color = 0;
  /** How many generals a task takes. */
  limit = 0;
  /** How long they are away, in seconds. */
  time = 0;
  taskNameDic: ReadonlyMap<number, GuildTaskNameVo> = new Map();
  taskAwardList: readonly GuildTaskAwardVo[] = [];
  /** The kinds of the first two conditions as keys, with their values. */
  taskConditionFir: ReadonlyMap<number, AttVo> = new Map();
  taskConditionSec: ReadonlyMap<number, AttVo> = new Map();
  /** Levels. */
  taskConditionThr: ReadonlyMap<number, number> = new Map();

  parseConfigData(id: number, source: unknown): this {
    const row = readRow(source, String(id));
    this.color = row.task_color;
    this.limit = row.general_limit;
    this.time = row.need_time;
    this.taskNameDic = row.task_name;
    this.taskAwardList = row.task_award;
    this.taskConditionFir = mapValues(row.task_condition_1, ({ item, num }) => new AttVo(item, num));
    this.taskConditionSec = mapValues(row.task_condition_2, ({ type, condition }) => new AttVo(type, condition));
    this.taskConditionThr = mapValues(row.task_condition_3, ({ lvl }) => lvl);
    return this;
  }
}
