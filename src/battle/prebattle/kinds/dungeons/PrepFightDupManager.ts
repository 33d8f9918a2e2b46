import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of a material dungeon. */
export class PrepFightDupManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP);
  }

  static getInstance(): PrepFightDupManager {
    return singleton(PrepFightDupManager);
  }
}
