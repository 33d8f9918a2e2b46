import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the trial dungeon. */
export class PrepFightDupTrialManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_TRIAL);
  }

  static getInstance(): PrepFightDupTrialManager {
    return singleton(PrepFightDupTrialManager);
  }
}
