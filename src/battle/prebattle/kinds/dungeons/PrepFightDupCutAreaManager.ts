/*
 * Ties the shared army selection to the cut-area battle type and looks up the food cost by the
 * stage id in `currCity`.
 */
import { singleton } from '#core/lib/singleton';
import { DupCutAreaManager } from '#dungeons/cutArea/DupCutAreaManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the cut-area dungeon. */
export class PrepFightDupCutAreaManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_CUTAREA);
  }

  static getInstance(): PrepFightDupCutAreaManager {
    return singleton(PrepFightDupCutAreaManager);
  }

  /**
   * Falls back to 0 when the stage is not found.
   */
  override get costFood(): number {
    return DupCutAreaManager.getInstance().getBaseListVoById(this.currCity)?.grassCost ?? 0;
  }
}
