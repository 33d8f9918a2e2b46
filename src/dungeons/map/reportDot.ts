import { DupChallengeMainManager } from '../challenge/DupChallengeMainManager';
import { isDupOpen } from '../main/dupGates';

/** Tells the challenge hub of a kind's red dot; nothing while the kind is closed. */
export function reportDot(dupType: number, isLit: boolean): void {
  if (isDupOpen(dupType)) DupChallengeMainManager.getInstance().setFlagValue(dupType, Number(isLit));
}
