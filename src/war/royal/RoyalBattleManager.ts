import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { WarGeneralStateVo } from '../common/WarGeneralStateVo';

export interface RoyalBattleCityVo {
  /** The food that a deployment costs. */
  grass_cost: number;
}

/** The state of the royal battle. */
export class RoyalBattleManager extends Emitter {
  /** The states of the player's generals have been refreshed. */
  static readonly ROYAL_BATTLE_GENERAL_LIST_STATE = eventType('ROYAL_BATTLE_GENERAL_LIST_STATE');

  /** The lane battle that is being watched. */
  fightVo: { cityId: number } | undefined;
  /** 0 while a round is being prepared, 1 while it is fought. */
  roundState = 0;
  private readonly cities = new Map<number, RoyalBattleCityVo>();
  private readonly generalStates = new Map<number, WarGeneralStateVo>();

  static getInstance(): RoyalBattleManager {
    return singleton(RoyalBattleManager);
  }

  getCityVo(cityId: number): RoyalBattleCityVo | undefined {
    return this.cities.get(cityId);
  }

  /** Its `cityId` is 0 while the general stands in no city. */
  getGeneralStateVo(generalId: number): WarGeneralStateVo | undefined {
    return this.generalStates.get(generalId);
  }
}
