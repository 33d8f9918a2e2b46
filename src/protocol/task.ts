// Module 23: the player's tasks and the guild tasks.

import { Int8, Int16, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/** `count` is the progress, `state` one of `TaskConst`. */
export class TaskInfoSocketVo extends record({ id: Number, count: Number, state: Int16 }) {}

export class GuildTaskSocketVo extends record({
  taskId: Int16,
  state: Int8,
  endTime: Number,
  /** Selects the configuration row; the name and the conditions are keys of its tables. */
  taskColor: Int8,
  taskName: Int16,
  conditionFirst: Int8,
  conditionSecond: Int8,
  conditionThird: Int8,
  awardList: [PropAwardSocketVo],
}) {}

export class M_TASK_LIST extends reply(23000, { taskList: [TaskInfoSocketVo] }) {}

export class M_TASK_STATE_UPDATE extends reply(23001, { id: Number, state: Int8 }) {}

/** It never adds a task. */
export class M_TASK_INFO_UPDATE extends reply(23002, { taskList: [TaskInfoSocketVo] }) {}

export class C_GAIN_AWARD extends request(23003, { taskId: Number }) {}
export class M_GAIN_AWARD extends reply(23004, { taskId: Number, awardList: [PropAwardSocketVo] }) {}

export class M_GUILD_TASK_PANEL_INFO extends reply(23010, {
  leftFreeRefresh: Int16,
  leftChallengeTimes: Int16,
  buyGold: Int16,
  /** The generals who are out on a task. */
  generalList: [Number],
  guildTask: [GuildTaskSocketVo],
  /** When the board is renewed, in server seconds. */
  endTime: Number,
}) {}

export class C_REFRESH_GUILD_TASK extends request(23011) {}
export class M_REFRESH_GUILD_TASK extends reply(23012, { result: Int8 }) {}

export class C_CONFIRM_CHALLENGE_TASK extends request(23013, { taskId: Int16, generalList: [Number] }) {}
export class M_CONFIRM_CHALLENGE_TASK extends reply(23014, { result: Int8 }) {}

export class C_GAIN_GUILD_TASK_AWARD extends request(23015, { taskId: Int16 }) {}
export class M_GAIN_GUILD_TASK_AWARD extends reply(23016, { taskId: Int16, awardList: [PropAwardSocketVo] }) {}
