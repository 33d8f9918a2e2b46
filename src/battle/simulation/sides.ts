/*
 * Finds a side's general, soldiers or head count through the scene's army of that side, asking
 * anew at each call, so that callers need only the side's flag.
 */
import type { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';

export function generalOf(isAttacker: boolean): LivethingVo | undefined {
  return SceneManager.getInstance().getArmy(isAttacker).master;
}

/** The live list, the fallen included. */
export function soldiersOf(isAttacker: boolean): readonly LivethingVo[] {
  return SceneManager.getInstance().getArmy(isAttacker).soldiers;
}

/** Of the living. */
export function soldierCountOf(isAttacker: boolean): number {
  return SceneManager.getInstance().getArmy(isAttacker).soldierNum;
}
