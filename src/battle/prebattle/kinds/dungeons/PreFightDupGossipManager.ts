import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the gossip dungeon. */
export class PreFightDupGossipManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_GOSSIP);
  }

  static getInstance(): PreFightDupGossipManager {
    return singleton(PreFightDupGossipManager);
  }
}
