import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the military dungeon. */
export class PreFightDupMilitaryManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_MILITARY);
  }

  static getInstance(): PreFightDupMilitaryManager {
    return singleton(PreFightDupMilitaryManager);
  }
}
