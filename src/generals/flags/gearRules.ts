// What a general wears, and the sub-general at his side.
import { SysParamConst } from '#core/role/SysParamConst';
import { BuildManager } from '#equipment/forge/BuildManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { GodClothManager } from '#equipment/godgear/GodClothManager';
import { GodEquipManager } from '#equipment/godgear/GodEquipManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType, PropsType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { SubMasterTabType } from '../data/SubMasterTabType';
import { isAtLeastViolet, isOpenFor, reaches } from './conditions';

/** The kinds of the store of worn items, which leave the mount out. */
export const WORN = { EQUIP: 1, GOD_EQUIP: 2, GOD_CLOTH: 3 } as const;

const { HORSE, GOD_WEAPON, GOD_CLOTH } = PropsEquipSubType;

/** Slots at consecutive positions, each opened by its parameter. */
const GOD_EQUIP_SLOTS = {
  subType: GOD_WEAPON,
  firstPos: 6,
  params: ([1, 2, 3, 4] as const).map((slot) => SysParamConst[`GOD_EQUIP_GRID_${slot}`]),
};
const GOD_CLOTH_SLOTS = {
  subType: GOD_CLOTH,
  firstPos: 15,
  params: ([1, 2, 3, 4, 5] as const).map((slot) => SysParamConst[`GOD_CLOTH_GRID_${slot}`]),
};

const wornAt = ({ id }: MasterVo, pos: number) => RoleEquipManager.getInstance().getEquipByPos(id, pos);

/** Below violet nothing that is worn earns a dot. */
const wornOf = (general: MasterVo, kind: number): readonly PropsVo[] =>
  isAtLeastViolet(general) ? RoleEquipManager.getInstance().getEquipByRoleId(general.id, kind) : [];

function mountOf(general: MasterVo): readonly PropsVo[] {
  const mount = wornAt(general, HORSE);
  return mount && isAtLeastViolet(general) ? [mount] : [];
}

const spareGear = (subType: PropsVo['subType']) =>
  BagManager.getInstance()
    .getPropListByType(PropsType.EQUIP, subType)
    .filter((item) => !item.isExpired);

/** The bag holds a piece of the sub type; any general can wear any. */
export const canWearEquipByType = (subType: number, _masterId?: number) => spareGear(subType).length > 0;

/** The bag holds a piece of a higher quality for the same slot. */
export const isHasGoodEquip = (worn: PropsVo) => spareGear(worn.subType).some(({ color }) => color > worn.color);

export function canWearEquip(general: MasterVo): boolean {
  if (!isAtLeastViolet(general)) return false;
  const worn = wornOf(general, WORN.EQUIP).map(({ subType }) => subType);
  return MasterManager.getInstance().equipTypeList.some((type) => !worn.includes(type) && canWearEquipByType(type));
}

function canFill(general: MasterVo, progress: number, slots: { subType: number; firstPos: number; params: number[] }) {
  const isOpenAndEmpty = (param: number, index: number) =>
    reaches(progress, param) && !wornAt(general, slots.firstPos + index);
  return isAtLeastViolet(general) && slots.params.some(isOpenAndEmpty) && canWearEquipByType(slots.subType);
}

export const canWearGodEquip = (general: MasterVo) => canFill(general, general.starLvl, GOD_EQUIP_SLOTS);
export const canWearGodCloth = (general: MasterVo) => canFill(general, general.tuPoLv, GOD_CLOTH_SLOTS);

export const canWearHorse = (general: MasterVo) =>
  isAtLeastViolet(general) && !wornAt(general, HORSE) && canWearEquipByType(HORSE);

/** `kind` is 1 for equipment, 2 for god equipment, 3 for god armour. */
export const canGoodEquip = (general: MasterVo, kind: number) => wornOf(general, kind).some(isHasGoodEquip);
export const canGoodHorse = (general: MasterVo) => mountOf(general).some(isHasGoodEquip);

// Whether a worn piece can grow is for the feature that grows it to say.
export const canEquip = (general: MasterVo) =>
  wornOf(general, WORN.EQUIP).some((item) => BuildManager.getInstance().checkEquipFlag(item));
export const canGodEquip = (general: MasterVo) =>
  wornOf(general, WORN.GOD_EQUIP).some((item) => GodEquipManager.getInstance().checkGodEquipFlag(item));
export const canGodCloth = (general: MasterVo) =>
  wornOf(general, WORN.GOD_CLOTH).some((item) => GodClothManager.getInstance().checkGodClothFlag(item));
export const canHorse = (general: MasterVo) =>
  mountOf(general).some((mount) => HorseManager.getInstance().checkEquipFlag(mount));

const freeSubMasters = () =>
  SubMasterManager.getInstance()
    .getMasterListByType(SubMasterTabType.ALL)
    .filter(({ generald }) => generald === 0);

export const canSubMasterWear = () => freeSubMasters().length > 0;

/** A free one is of a higher quality. */
export const canSubMasterGood = (subMaster: SubMasterVo) =>
  freeSubMasters().some(({ color }) => color > subMaster.color);

/** The slot can be filled, or filled better, or the one in it has a dot of his own. */
export function canSubMaster(general: MasterVo): boolean {
  if (!isAtLeastViolet(general) || !isOpenFor(general, FunctionOpenConst.FUNOPEN_SUB_MASTER)) return false;
  const subMasters = SubMasterManager.getInstance();
  const subMaster = subMasters.getVoByMasterId(general.id);
  return subMaster ? canSubMasterGood(subMaster) || subMasters.checkSubMasterFlag(subMaster) : canSubMasterWear();
}
