/*
 * Gives one strengthening level its price and its key. The base class takes the level and the
 * highest level; the price here is a system parameter plus a fixed amount per level.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { StrengthLevelBaseVo } from '../../shared/forge/StrengthLevelBaseVo';

const SILVER_PER_LEVEL = 96;

/** One strengthening level of the generals' equipment of one kind and quality. */
export class BuildStrengthBaseVo extends StrengthLevelBaseVo {
  constructor(
    readonly subType: number,
    readonly color: number,
    strength: number,
    maxLevel: number,
  ) {
    super(strength, maxLevel);
  }

  static keyOf(subType: number, color: number, level: number): string {
    return `${subType}_${color}_${level}`;
  }

  get key(): string {
    return BuildStrengthBaseVo.keyOf(this.subType, this.color, this.strength);
  }

  /**
   * At the highest level this names a record that the table does not hold, so a lookup with it
   * gives undefined.
   */
  get nextKey(): string {
    return BuildStrengthBaseVo.keyOf(this.subType, this.color, this.strength + 1);
  }

  protected override get price(): number {
    const base = SysParamManager.numberOf(SysParamConst.EQUIP_STRENGTH_PRICE);
    return base + SILVER_PER_LEVEL * this.strength;
  }
}
