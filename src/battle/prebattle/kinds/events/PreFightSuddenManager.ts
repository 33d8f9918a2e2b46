/*
 * Binds the base manager to the battle type of emergencies and shares one instance, so the army
 * has a single owner.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of an emergency. */
export class PreFightSuddenManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_SUDDEN);
  }

  static getInstance(): PreFightSuddenManager {
    return singleton(PreFightSuddenManager);
  }
}
