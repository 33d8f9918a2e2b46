import { singleton } from '#core/lib/singleton';
import type { BasePassiveSkillExecutor } from './BasePassiveSkillExecutor';
import type { PassiveSkillActionType } from './PassiveSkillActionType';

export interface ExecutorClass {
  new (): BasePassiveSkillExecutor;
  /** The moments at which it acts. */
  readonly ActionType: readonly PassiveSkillActionType[];
}

/** Knows the executor of each kind of passive skill, and the executors that are alive. */
export class PassiveSkillManager {
  /** By a skill's `expression_id`; `installExecutors` fills it. */
  readonly classes = new Map<number, ExecutorClass>();
  /** Made and not yet reset, the oldest first. */
  readonly living = new Set<BasePassiveSkillExecutor>();

  static getInstance(): PassiveSkillManager {
    return singleton(PassiveSkillManager);
  }
}
