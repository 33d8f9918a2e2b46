import { GearConst } from '#equipment/shared/GearConst';

/** The pages and the sort orders of the sub-generals' forge. */
export class SubBuildConst {
  static readonly VIEW_INDEX_STRENGTH = 0;
  static readonly VIEW_INDEX_ADVANCE = 1;

  static readonly sortEquip = GearConst.sortEquip;
  static readonly sortEquipStrengLv = GearConst.sortEquipStrengLv;
}
