/*
 * Answers the deployment questions for the country war by asking `CountryWarManager` on every
 * call, so no copy of the war's state can go stale here.
 */
import { singleton } from '#core/lib/singleton';
import type { WarGeneralStateVo } from '#war/common/WarGeneralStateVo';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';
import { DeploymentManager } from './DeploymentManager';

/** The army for a city of the country war. */
export class PrepFightCountryWarManager extends DeploymentManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_COUNTRY_WAR_ATTR, PrepFightBattleConst.BATTLE_TYPE_COUNTRY_WAR_DEFEN);
  }

  static getInstance(): PrepFightCountryWarManager {
    return singleton(PrepFightCountryWarManager);
  }

  /**
   * Follows the watched city, not `currCity`; a city without a config costs 0.
   */
  override get costFood(): number {
    return CountryWarManager.getInstance().getCityConfigVo(this.watchedCity)?.grassCost ?? 0;
  }

  /**
   * 0 while no fight is set.
   */
  protected get watchedCity(): number {
    return CountryWarManager.getInstance().fightVo?.cityId ?? 0;
  }

  protected recordOf(generalId: number): WarGeneralStateVo | undefined {
    return CountryWarManager.getInstance().getGeneralStateVo(generalId);
  }
}
