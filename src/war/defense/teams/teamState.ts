import { GameManager } from '#core/app/GameManager';
import type { DefenseFormationInfoVo } from '../DefenseFormationInfoVo';

/** The seconds for which the team still rests; 0 or less once it may fight. */
export const restOf = ({ canFightTime }: DefenseFormationInfoVo): number =>
  canFightTime - GameManager.getInstance().clientTime;

/** Why the team may not be sent anywhere, as a word of our own; nothing if it may. */
export function teamRefusal(team: DefenseFormationInfoVo | undefined) {
  if (!team?.generalList.length) return 'isEmpty';
  return restOf(team) > 0 ? 'isResting' : undefined;
}
