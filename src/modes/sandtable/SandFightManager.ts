import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

const FOOD_PER_STEP = 10;

/** The state of the sand table. */
export class SandFightManager extends Emitter {
  private readonly guardsByBuilding = new Map<number, number[]>();

  static getInstance(): SandFightManager {
    return singleton(SandFightManager);
  }

  /** The food that a march costs: its start and its end are free. */
  getFoodGrass(path: readonly unknown[]): number {
    return FOOD_PER_STEP * Math.max(0, path.length - 2);
  }

  getMasterIsGuard(generalId: number): boolean {
    return [...this.guardsByBuilding.values()].some((guards) => guards.includes(generalId));
  }

  getDefMasterList(buildId: number): readonly number[] {
    return this.guardsByBuilding.get(buildId) ?? [];
  }
}
