import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** One of the player's generals in the melee. */
export interface MeleeGeneralVo {
  generalId: number;
  /** A `MeleeGeneralState`. */
  state: number;
  nowHp: number;
  maxHp: number;
  sourceCity: number;
}

export interface MeleeCityVo {
  cityName: string;
  country: number;
}

/** The state of the melee. */
export class MeleeManager extends Emitter {
  generalList: readonly MeleeGeneralVo[] = [];
  private readonly cities = new Map<number, MeleeCityVo>();

  static getInstance(): MeleeManager {
    return singleton(MeleeManager);
  }

  getGeneralVoById(generalId: number): MeleeGeneralVo | undefined {
    return this.generalList.find((general) => general.generalId === generalId);
  }

  getCityVo(cityId: number): MeleeCityVo | undefined {
    return this.cities.get(cityId);
  }
}
