import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the step dungeon. */
export class PreFightDupStepManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_STEP);
  }

  static getInstance(): PreFightDupStepManager {
    return singleton(PreFightDupStepManager);
  }
}
