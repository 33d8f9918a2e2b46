import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { WarGeneralStateVo } from '../common/WarGeneralStateVo';

export interface CityConfigVo {
  cityName: string;
  /** The food that a deployment costs. */
  grassCost: number;
}

/** The state of the country war. */
export class CountryWarManager extends Emitter {
  /** The states of the player's generals have been refreshed. */
  static readonly COUNTRY_WAR_GENERAL_LIST_STATE = eventType('COUNTRY_WAR_GENERAL_LIST_STATE');

  /** The lane battle that is being watched. */
  fightVo: { cityId: number } | undefined;
  /** How many cities the player's guild holds, and how many it has declared war on. */
  territoryCount = 0;
  declareTimes = 0;
  private readonly cityConfigs = new Map<number, CityConfigVo>();
  private readonly generalStates = new Map<number, WarGeneralStateVo>();

  static getInstance(): CountryWarManager {
    return singleton(CountryWarManager);
  }

  /** How many cities a guild of that level may hold. */
  getCanHaveCityTotalCount(_guildLevel: number): number {
    return 0;
  }

  getCityConfigVo(cityId: number): CityConfigVo | undefined {
    return this.cityConfigs.get(cityId);
  }

  /** Nothing for a general who takes no part. */
  getGeneralStateVo(generalId: number): WarGeneralStateVo | undefined {
    return this.generalStates.get(generalId);
  }
}
