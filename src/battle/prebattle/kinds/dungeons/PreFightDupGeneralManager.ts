import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the general dungeon. */
export class PreFightDupGeneralManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_GENERAL);
  }

  static getInstance(): PreFightDupGeneralManager {
    return singleton(PreFightDupGeneralManager);
  }
}
