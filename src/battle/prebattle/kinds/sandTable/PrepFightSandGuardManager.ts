/*
 * Holds the picks for a building's guards; of the message with the default team it uses one field
 * only.
 */
import { singleton } from '#core/lib/singleton';
import type { M_BATTLE_DEFUAL_GENERAL } from '#protocol';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The guards for one of the player's buildings on the sand table. */
export class PrepFightSandGuardManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_SAND_GUARD);
  }

  static getInstance(): PrepFightSandGuardManager {
    return singleton(PrepFightSandGuardManager);
  }

  override parseBattleDefualMasterMsg({ generalId }: M_BATTLE_DEFUAL_GENERAL): void {
    // The message fills just the adviser's place. The present picks are passed back in, so it
    // brings no other guards.
    this.setDefaultTeam(this.gSelectedList, generalId);
  }
}
