import { PrepFightBattleConst } from '#protocol';
import { FightType } from './FightType';

const PVP_KINDS: readonly number[] = [
  PrepFightBattleConst.BATTLE_TYPE_ARENA,
  PrepFightBattleConst.BATTLE_TYPE_BI_WU,
  PrepFightBattleConst.BATTLE_TYPE_MELEE,
  PrepFightBattleConst.BATTLE_TYPE_DEFENSE,
];

/** The numbers that all of the battle shares. */
export class FightConst {
  /** The effect that ends the opening. */
  static readonly START_EFFECT = 19001;
  /** A hit request carries its chance, from 0 to 1, as a whole number of this many parts. */
  static readonly PROBABILITY_SCALE = 1e8;

  static getFightType(cityType: number): FightType {
    return PVP_KINDS.includes(cityType) ? FightType.PVP : FightType.PVE;
  }
}

/** `isReview` of a start message: a live fight, or whose side a replay is watched from. */
export const ReviewSide = { NONE: 0, ATTACKER: 1, DEFENDER: 2 } as const;
