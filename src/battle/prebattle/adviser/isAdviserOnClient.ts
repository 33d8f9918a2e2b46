import { PrepFightArenaReplaceManager } from '../kinds/pvp/PrepFightArenaReplaceManager';
import { PrepFightBattleConst } from '../PrepFightBattleConst';

/** The server keeps no adviser for the team kinds, nor for the arena's defence team. */
export function isAdviserOnClient(battleType: number): boolean {
  if (battleType !== PrepFightBattleConst.BATTLE_TYPE_ARENA) return PrepFightBattleConst.isTeamKind(battleType);
  return PrepFightArenaReplaceManager.getInstance().currCity === 0;
}
