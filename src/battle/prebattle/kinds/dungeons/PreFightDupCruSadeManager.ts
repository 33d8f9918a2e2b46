/*
 * Ties the shared army selection to the crusade's battle type and reads the food cost from the
 * stage whose id is in `currCity`.
 */
import { singleton } from '#core/lib/singleton';
import { DupCruSadeManager } from '#dungeons/crusade/DupCruSadeManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the crusade. */
export class PreFightDupCruSadeManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_CRUSADE);
  }

  static getInstance(): PreFightDupCruSadeManager {
    return singleton(PreFightDupCruSadeManager);
  }

  /**
   * A stage that is not found costs 0.
   */
  override get costFood(): number {
    return DupCruSadeManager.getInstance().getBaseListVoById(this.currCity)?.grassCost ?? 0;
  }
}
