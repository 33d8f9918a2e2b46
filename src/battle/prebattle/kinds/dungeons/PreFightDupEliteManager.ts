import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the elite dungeon. */
export class PreFightDupEliteManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_ELITE);
  }

  static getInstance(): PreFightDupEliteManager {
    return singleton(PreFightDupEliteManager);
  }
}
