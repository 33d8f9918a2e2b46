import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The fight against an army in the underground dungeon; `currCity` is its tile. */
export class PreFightDnfArmyManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DNF);
  }

  static getInstance(): PreFightDnfArmyManager {
    return singleton(PreFightDnfArmyManager);
  }
}
