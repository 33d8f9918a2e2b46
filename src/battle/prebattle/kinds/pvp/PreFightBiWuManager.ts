import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { BiWuManager } from '#pvp/biwu/BiWuManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The team for the attacking side of a contest fight. */
export class PreFightBiWuManager extends PrepFightBaseManager {
  /** The choice is confirmed. */
  static readonly SELECT_MASTER_FINISH = eventType('SELECT_MASTER_FINISH');

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_BI_WU);
  }

  static getInstance(): PreFightBiWuManager {
    return singleton(PreFightBiWuManager);
  }

  /** Takes the generals and the adviser of the fight at hand. */
  updateDefualMaster(): void {
    const { attArmyList, attAdviser } = BiWuManager.getInstance().fightVo;
    const rows = attArmyList.map(({ masterId }) => masterId);
    this.setDefaultTeam(
      rows.filter((id) => id > 0),
      attAdviser,
    );
  }
}
