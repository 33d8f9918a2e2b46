import { NOBODY } from '#protocol';
import type { BuildingVo } from '../model/BuildingVo';

/** What the panel offers for a building. */
export interface BuildingState {
  /** The caption of the main button; without one there is none. */
  main?: 'guard' | 'takeBack' | 'attack';
  canClaim: boolean;
  showsFood: boolean;
  showsOccupier: boolean;
}

type Owners = Pick<BuildingVo, 'belongId' | 'ownerId'>;

/** Of a building that is nobody's and held by nobody, the panel only says so. */
export function buildingState({ belongId, ownerId }: Owners, playerId: string): BuildingState {
  if (ownerId === playerId) return { main: 'guard', canClaim: true, showsFood: false, showsOccupier: false };
  const isHeld = ownerId !== NOBODY;
  const isVacant = belongId === NOBODY && !isHeld;
  const main = belongId === playerId ? 'takeBack' : 'attack';
  return { main: isVacant ? undefined : main, canClaim: false, showsFood: !isVacant, showsOccupier: isHeld };
}
