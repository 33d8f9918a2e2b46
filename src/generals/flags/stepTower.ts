/** One floor of the step tower. */
interface Floor {
  readonly stage: number;
  /** 0 on the last floor. */
  readonly nextId: number;
  /** The step level that it asks of a general. */
  readonly stepLimit: number;
}

/** What the dungeons tell of the step tower. */
export interface StepTower {
  /** The floor at hand and the highest one passed, 0 for none; nothing before the server has told. */
  getProgress(): { currentId: number; maxId: number } | undefined;
  getBaseVoById(floorId: number): Floor | undefined;
  getMinStepLimit(): number;
}

const NO_STAGE = -1;

/** The stage of the tower that a step level qualifies for. */
export function stageFor(tower: StepTower, stepLvl: number): number {
  const progress = tower.getProgress();
  const current = progress && tower.getBaseVoById(progress.currentId);
  if (!progress || !current) return NO_STAGE;
  if (progress.maxId === 0) return stepLvl >= tower.getMinStepLimit() ? current.stage : NO_STAGE;
  const passed = tower.getBaseVoById(progress.maxId);
  const following = passed && tower.getBaseVoById(passed.nextId);
  if (!following) return NO_STAGE;
  // The last floor is offered one step early.
  const currentLimit = current.stepLimit - (current.nextId === 0 ? 1 : 0);
  const needed = progress.currentId > progress.maxId ? currentLimit : following.stepLimit;
  return stepLvl >= needed ? following.stage : NO_STAGE;
}
