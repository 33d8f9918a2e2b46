/*
 * Answers the deployment questions for the royal battle from the live state of
 * `RoyalBattleManager`, storing nothing itself.
 */
import { singleton } from '#core/lib/singleton';
import type { WarGeneralStateVo } from '#war/common/WarGeneralStateVo';
import { RoyalBattleManager } from '#war/royal/RoyalBattleManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';
import { DeploymentManager } from './DeploymentManager';

/** The army for a city of the royal battle. */
export class PrepFightRoyalBattleManager extends DeploymentManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_ROYAL_BATTLE_ATTR, PrepFightBattleConst.BATTLE_TYPE_ROYAL_BATTLE_DEFEN);
  }

  static getInstance(): PrepFightRoyalBattleManager {
    return singleton(PrepFightRoyalBattleManager);
  }

  /**
   * Priced by the city of the current fight; 0 when that city is not found.
   */
  override get costFood(): number {
    return RoyalBattleManager.getInstance().getCityVo(this.watchedCity)?.grass_cost ?? 0;
  }

  protected get watchedCity(): number {
    return RoyalBattleManager.getInstance().fightVo?.cityId ?? 0;
  }

  /**
   * A record with `cityId` 0 comes back as undefined, exactly like a missing one, so `standingOf`
   * treats both generals alike.
   */
  protected recordOf(generalId: number): WarGeneralStateVo | undefined {
    const record = RoyalBattleManager.getInstance().getGeneralStateVo(generalId);
    // Here also a general who stands in no city has a record.
    return record?.cityId ? record : undefined;
  }
}
