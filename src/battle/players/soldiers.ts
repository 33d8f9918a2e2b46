import { FightUtil } from '../FightUtil';
import type { Livething } from '../field/Livething';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneItemManager } from '../field/SceneItemManager';
import { soldiersOf } from '../simulation/sides';

export const living = (units: readonly LivethingVo[]) => units.filter(({ isDead }) => !isDead);

export const idsOf = (units: readonly LivethingVo[]) => units.map(({ id }) => id);

export function bodyOf(unit: LivethingVo | undefined): Livething | undefined {
  return unit && SceneItemManager.getInstance().getLivethingById(unit.id);
}

/** The living soldiers of a side in a seeded order. The dead are shuffled too: they count for the draws. */
export function shuffledLiving(isAttacker: boolean): LivethingVo[] {
  const soldiers = [...soldiersOf(isAttacker)];
  FightUtil.randomArray(soldiers);
  return living(soldiers);
}
