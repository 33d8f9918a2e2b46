import type { PropsVo } from '#items/PropsVo';
import { GearConst } from '../shared/GearConst';

/** The pages, the gem kinds and the sort orders of the forge. */
export class BuildConst {
  static readonly VIEW_INDEX_STRENGTH = 0;
  static readonly VIEW_INDEX_WASH = 1;
  static readonly VIEW_INDEX_ADVANCE = 2;
  static readonly VIEW_INDEX_MOSIA = 3;
  static readonly VIEW_INDEX_GEMSYN = 4;

  /** The sub types of gems that can be inlaid. */
  static readonly GEMSYN_TYPE_LIST: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

  static readonly sortEquip = GearConst.sortEquip;
  static readonly sortEquipStrengLv = GearConst.sortEquipStrengLv;

  /** For `sort`: the gems of one item by hole. */
  static sortGem(a: { holeId: number }, b: { holeId: number }): number {
    return a.holeId - b.holeId;
  }

  /** For `sort`: gems by kind, the best of a kind first. */
  static sortMosiaGemsyn(a: PropsVo, b: PropsVo): number {
    return Number(a.subType) - Number(b.subType) || b.stoneLv - a.stoneLv;
  }
}
