/*
 * Supplies the sacrifice rules with gear of one sub type: pieces in the bag are free, worn ones
 * are bound. A subclass names the sub type and still has to say what fits a requirement.
 */
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsType } from '#protocol';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { GearConst } from '../shared/GearConst';
import type { Requirement } from './SacrificeCostVo';
import { SacrificeManagerBase } from './SacrificeManagerBase';

/** Growth by sacrifice of gear of one sub type, which lies in the bag or is worn by generals. */
export abstract class ItemSacrificeManagerBase<Need extends Requirement> extends SacrificeManagerBase<PropsVo, Need> {
  protected abstract readonly subType: number;

  protected override getFreeThings(): PropsVo[] {
    return BagManager.getInstance().getPropListByType(PropsType.EQUIP, this.subType);
  }

  protected override getBoundThings(): PropsVo[] {
    return RoleEquipManager.getInstance().getEquipListBySubType(this.subType);
  }

  /**
   * A later key counts only when the earlier ones are equal: colour 3 with `flyUpLv` 9 comes
   * before colour 4 with 0, since 3 - 4 is negative.
   */
  protected override compareGrowth(a: PropsVo, b: PropsVo): number {
    return a.color - b.color || a.flyUpLv - b.flyUpLv || GearConst.sortEquip(a, b);
  }
}
