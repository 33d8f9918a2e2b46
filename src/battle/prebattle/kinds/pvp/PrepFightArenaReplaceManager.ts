import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for the arena; `currCity` is the opponent's rank, or 0 for the player's own defence team. */
export class PrepFightArenaReplaceManager extends PrepFightBaseManager {
  /** The opponent. */
  playerId = '';

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_ARENA);
  }

  static getInstance(): PrepFightArenaReplaceManager {
    return singleton(PrepFightArenaReplaceManager);
  }
}
