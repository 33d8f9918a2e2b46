/*
 * Works out the price of a strengthening level from two system parameters at each access, so no
 * price is stored in the row.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { StrengthLevelBaseVo } from '#equipment/shared/forge/StrengthLevelBaseVo';

/** One strengthening level of one template of the sub-generals' equipment. */
export class SubBuildStrengthBaseVo extends StrengthLevelBaseVo {
  constructor(
    readonly tid: number,
    strength: number,
    maxLevel: number,
  ) {
    super(strength, maxLevel);
  }

  protected override get price(): number {
    const perLevel = SysParamManager.numberOf(SysParamConst.SUB_EQUIP_STRENGTH_PRICE_PER_LEVEL);
    // Linear in the level: with a base of 100 and 20 per level, level 3 gives 100 + 20 * 3 = 160.
    return SysParamManager.numberOf(SysParamConst.SUB_EQUIP_STRENGTH_PRICE) + perLevel * this.strength;
  }
}
