import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a boss of the seven days. */
export class PreFightSevenBossManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_SEVEN_BOSS);
  }

  static getInstance(): PreFightSevenBossManager {
    return singleton(PreFightSevenBossManager);
  }
}
