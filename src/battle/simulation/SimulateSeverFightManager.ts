import { singleton } from '#core/lib/singleton';

/** One hit request: all its targets share the skill and the chance. */
export interface RequestMark {
  skillId: number;
  chance: number;
}

/** What passive skills remember until the battle ends. */
export class SimulateSeverFightManager {
  /** By unit id: the first of its requests that did damage. */
  readonly firstHits = new Map<number, RequestMark>();
  private readonly usedOnce = new Set<string>();
  private readonly counts = new Map<string, number>();

  static getInstance(): SimulateSeverFightManager {
    return singleton(SimulateSeverFightManager);
  }

  useOncePassiveSkill(skillId: number, unitId: number): void {
    this.usedOnce.add(`${skillId}:${unitId}`);
  }

  hasUseOncePassiveSkill(skillId: number, unitId: number): boolean {
    return this.usedOnce.has(`${skillId}:${unitId}`);
  }

  /** Counts one use of a kind of passive skill by a unit; false, and not counted, once it has had `limit`. */
  countUse(expressionId: number, unitId: number, limit: number): boolean {
    const key = `${expressionId}:${unitId}`;
    const count = this.counts.get(key) ?? 0;
    if (count >= limit) return false;
    this.counts.set(key, count + 1);
    return true;
  }

  reset(): void {
    this.firstHits.clear();
    this.usedOnce.clear();
    this.counts.clear();
  }
}
