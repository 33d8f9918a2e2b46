import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { ArenaManager } from '#pvp/arena/ArenaManager';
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

  /** Takes the team that defends the player's rank, without those who have left the roster. */
  takeDefenceTeam(): void {
    const { defMasterIdList, defAdviserId } = ArenaManager.getInstance();
    const isOwned = (id: number) => MasterManager.getInstance().getMasterVoById(id) !== undefined;
    this.setDefaultTeam(defMasterIdList.filter(isOwned), isOwned(defAdviserId) ? defAdviserId : 0);
  }
}
