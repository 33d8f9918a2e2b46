/*
 * Fills the shared map from which `PassiveSkillUtil` takes the executor for a skill's
 * `expression_id`. Kinds with a rule of their own get their own class, and the rest share the one
 * that gives buffs at the start of the fight. It has to run before passive skills are looked up,
 * since a kind that is not in the map is silently passed over.
 */
import { Executor_20001 } from './executors/Executor_20001';
import { Executor_20002 } from './executors/Executor_20002';
import { Executor_20004 } from './executors/Executor_20004';
import { Executor_20021 } from './executors/Executor_20021';
import { Executor_20023 } from './executors/Executor_20023';
import { Executor_20025 } from './executors/Executor_20025';
import { Executor_20033 } from './executors/Executor_20033';
import { Executor_20036 } from './executors/Executor_20036';
import { Executor_20037 } from './executors/Executor_20037';
import { Executor_20042 } from './executors/Executor_20042';
import { Executor_20052 } from './executors/Executor_20052';
import { Executor_20055 } from './executors/Executor_20055';
import { StartBuffExecutor } from './executors/StartBuffExecutor';
import { type ExecutorClass, PassiveSkillManager } from './PassiveSkillManager';
import { Executor_20005 } from './watchers/Executor_20005';
import { Executor_20008 } from './watchers/Executor_20008';
import { Executor_20019 } from './watchers/Executor_20019';
import { Executor_20022 } from './watchers/Executor_20022';
import { Executor_20043 } from './watchers/Executor_20043';
import { Executor_20047 } from './watchers/Executor_20047';

/** By a skill's `expression_id`. */
const EXECUTORS: Record<number, ExecutorClass> = {
  20001: Executor_20001,
  20002: Executor_20002,
  20004: Executor_20004,
  20005: Executor_20005,
  20008: Executor_20008,
  20019: Executor_20019,
  20021: Executor_20021,
  20022: Executor_20022,
  20023: Executor_20023,
  20025: Executor_20025,
  20033: Executor_20033,
  20036: Executor_20036,
  20037: Executor_20037,
  20042: Executor_20042,
  20043: Executor_20043,
  20047: Executor_20047,
  20052: Executor_20052,
  20055: Executor_20055,
};

/** The kinds of passive skill that have no rule but their buffs. */
const BUFFS_ONLY = [
  15000, 20003, 20006, 20007, 20009, 20010, 20011, 20012, 20013, 20014, 20015, 20016, 20017, 20018, 20020, 20024, 20026,
  20027, 20028, 20029, 20030, 20031, 20032, 20034, 20035, 20038, 20039, 20040, 20041, 20044, 20045, 20046, 20048, 20049,
  20050, 20051, 20053, 20054, 20056, 20057,
];

/** Makes the executors known. They are not imported where they are looked up: that would close a cycle through their base. */
export function installExecutors(): void {
  const { classes } = PassiveSkillManager.getInstance();
  // The shared class goes in first, so a kind that stood in both tables would end up with its own
  // executor. Running the function again sets the same entries and adds none.
  for (const id of BUFFS_ONLY) classes.set(id, StartBuffExecutor);
  // `Object.entries` gives the keys as strings. The map compares without conversion, so a lookup
  // of 20001 would miss an entry stored under '20001'.
  for (const [id, Executor] of Object.entries(EXECUTORS)) classes.set(Number(id), Executor);
}
