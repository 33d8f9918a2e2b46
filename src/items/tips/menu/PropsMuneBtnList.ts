/*
 * Maps the buttons of a worn item's menu to a skin and an action. The base class calls the action
 * with the item when a button is tapped, and the action opens a panel or emits an unload request
 * according to the item's kind and wearer.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import type { PropsVo } from '../../PropsVo';
import { BUILD_SKIN, CHANGE_SKIN, MuneBtnListBase, UNLOAD_SKIN } from './MuneBtnListBase';

export enum PropsMuneBtnType {
  CHANGE,
  UNLOAD,
  BUILD,
}

/** The menu of a worn item's card. */
export class PropsMuneBtnList extends MuneBtnListBase<PropsMuneBtnType, PropsVo> {
  /**
   * Public, unlike in the base, because EquipTips runs an action directly from its tutorial hint.
   */
  readonly actions = {
    [PropsMuneBtnType.CHANGE]: { skin: CHANGE_SKIN, run: change },
    [PropsMuneBtnType.UNLOAD]: { skin: UNLOAD_SKIN, run: unload },
    [PropsMuneBtnType.BUILD]: { skin: BUILD_SKIN, run: build },
  };
}

function change({ generalId, subType, pos, isGodEquip, isGodCloth }: PropsVo): void {
  // God gear has several slots of one sub type.
  const slot = isGodEquip || isGodCloth ? { pos } : {};
  OpenLinkUtil.openByEvent(EventName.OPEN_MASTER_EQUIP_PANEL, {
    masterId: generalId,
    equipType: Number(subType),
    ...slot,
  });
}

function unload({ generalId, id, isMaster }: PropsVo): void {
  const worn = { roleId: generalId, equipId: id };
  // Generals and sub-generals are served by different dispatchers, though the payload is the same.
  if (isMaster) GameDispatcher.getInstance().emit(EventName.BUILD_UNLOAD_EQUIP, worn);
  else SubRoleEquipManager.getInstance().emit(SubRoleEquipManager.REQ_UNLOAD_EQUIP, worn);
}

function build(equip: PropsVo): void {
  // Mounts are sorted out first, as forgeOf has no case for them.
  if (equip.isHorse) OpenLinkUtil.openByEvent(EventName.OPEN_HORSE, { roleId: equip.generalId });
  else OpenLinkUtil.openByEvent(forgeOf(equip), { equip });
}

/**
 * The god gear tests come before the wearer, so isMaster decides only for ordinary equipment.
 */
function forgeOf({ isGodEquip, isGodCloth, isMaster }: PropsVo) {
  if (isGodEquip) return EventName.OPEN_GOD_EQUIP_PANEL;
  if (isGodCloth) return EventName.OPEN_GOD_CLOTH_PANEL;
  return isMaster ? EventName.OPEN_BUILD : EventName.OPEN_SUB_BUILD;
}
