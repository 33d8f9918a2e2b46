import { PropsEquipSubType } from '#protocol';

const { SUB_WEAPON, SUB_CLOTH, SUB_JADE, SUB_BOOK } = PropsEquipSubType;

/** The pages of the sub-generals' window and of the pick lists, and the slots of a sub-general. */
export class SubMasterConst {
  static readonly VIEW_INDEX_UP = 1;
  static readonly VIEW_INDEX_AWAKEN = 2;
  static readonly VIEW_INDEX_SKILL = 3;

  /** What is free. */
  static readonly PAGE_NO_LOAD = 1;
  /** What somebody else wears or carries. */
  static readonly PAGE_HAS_LOAD = 2;
  /** In slot order. */
  static readonly EQUIP_SUB_TYPE_LIST: readonly number[] = [SUB_WEAPON, SUB_CLOTH, SUB_JADE, SUB_BOOK];
}
