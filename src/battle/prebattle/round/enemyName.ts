import { FightKindManager } from '../../FightKindManager';
import { roundWord } from './roundTexts';

/** What the round panel calls the other side. */
export const enemyName = (battleType: number, targetId: number): string =>
  FightKindManager.getInstance().getKind(battleType).enemyName?.(targetId) || roundWord('enemy');
