/*
 * Registers one handler with the dispatchers whose events can alter a page's list, and returns the
 * registrations. Whoever calls a source owns them and must cancel them; SmeltPageBase gives them
 * to whileActive().
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { MasterManager } from '#generals/data/MasterManager';
import { hearBag } from '#items/shared/hearBag';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { Cancellable } from '#ui/base/BaseContainer';

/** Hears all that changes the entries of a kind of page, or their marks. The flags and the open page follow the same. */
export type SmeltSource = (handler: () => void, owner: object) => Cancellable[];

/**
 * hearBag() yields a single registration, wrapped here to fit the type.
 */
export const hearItems: SmeltSource = (handler, owner) => [hearBag(handler, owner)];

/**
 * Equipment, levels and sub-generals count beside the roster itself. One change may raise several
 * of these events, so the handler must bear repeated calls: SmeltPageBase redraws each time but
 * asks for a preview only if the selection changed.
 */
export const hearGenerals: SmeltSource = (handler, owner) => {
  const [bus, roster, worn] = [
    GameDispatcher.getInstance(),
    MasterManager.getInstance(),
    RoleEquipManager.getInstance(),
  ];
  // Each registration has to be in this array, since one left out could not be cancelled by the
  // caller.
  return [
    roster.addEventListener(MasterManager.MASTER_LIST_INIT, handler, owner),
    roster.addEventListener(MasterManager.EVENT_MASTER_UPDATE, handler, owner),
    worn.addEventListener(RoleEquipManager.EQUIP_LIST_INIT, handler, owner),
    worn.addEventListener(RoleEquipManager.EQUIP_UPDATE, handler, owner),
    bus.addEventListener(EventName.UPDATE_MASTER_ATTR, handler, owner),
    bus.addEventListener(EventName.CHANGE_MASTER_LVL, handler, owner),
    bus.addEventListener(EventName.UPDATE_CANNOT_REBIRTH_LIST, handler, owner),
    SubMasterManager.getInstance().addEventListener(SubMasterManager.UPDATE_DATA, handler, owner),
  ];
};

/** `UPDATE_DATA` follows every `INIT_DATA`. */
export const hearSubGenerals: SmeltSource = (handler, owner) => [
  SubMasterManager.getInstance().addEventListener(SubMasterManager.UPDATE_DATA, handler, owner),
  SubRoleEquipManager.getInstance().addEventListener(SubRoleEquipManager.EQUIP_UPDATE, handler, owner),
];
