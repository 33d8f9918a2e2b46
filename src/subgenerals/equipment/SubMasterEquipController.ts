/*
 * Carries the wish to dress or undress a sub-general to the server and reports the outcome. Events
 * raised on SubRoleEquipManager lead to wear, takeOff or takeOver, which check what the client
 * knows and send a request but move nothing themselves. The update push changes the worn items in
 * that manager. The replies then look the item up in its new place to name it in a message.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import {
  C_SUB_GENERAL_ITEM_ROB,
  C_SUB_GENERAL_LOAD_EQUIP,
  C_SUB_GENERAL_UNLOAD_EQUIP,
  M_SUB_GENERAL_EQUIP_UPDATE,
  M_SUB_GENERAL_ITEM_ROB,
  M_SUB_GENERAL_LOAD_EQUIP,
  M_SUB_GENERAL_UNLOAD_EQUIP,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { SubMasterManager } from '../roster/SubMasterManager';
import { word } from '../subTexts';
import { SubRoleEquipManager } from './SubRoleEquipManager';

/** Dresses the sub-generals. A reply tells of success only if the pushes before it have moved the item. */
export class SubMasterEquipController extends Controller {
  private readonly worn = SubRoleEquipManager.getInstance();

  static getInstance(): SubMasterEquipController {
    return singleton(SubMasterEquipController);
  }

  protected override listNotification(): void {
    const { worn } = this;
    worn.addEventListener(SubRoleEquipManager.REQ_LOAD_EQUIP, ({ data }) => this.wear(data.roleId, data.equipId));
    worn.addEventListener(SubRoleEquipManager.REQ_UNLOAD_EQUIP, ({ data }) => this.takeOff(data.roleId, data.equipId));
    worn.addEventListener(SubRoleEquipManager.REQ_ROB_EQUIP, ({ data }) =>
      this.takeOver(data.robGeneralId, data.robbedGeneralId, data.equipId),
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_SUB_GENERAL_EQUIP_UPDATE, (message) => this.worn.parseRoleEquipUpdateMsg(message));
    this.onMsg(M_SUB_GENERAL_LOAD_EQUIP, ({ subGeneralId, equipId }) => this.onPutOn(subGeneralId, equipId));
    // The id passed on is that of the taker, who wears the item now, so both replies can share
    // onPutOn.
    this.onMsg(M_SUB_GENERAL_ITEM_ROB, ({ robSubGeneralId, equipId }) => this.onPutOn(robSubGeneralId, equipId));
    this.onMsg(M_SUB_GENERAL_UNLOAD_EQUIP, ({ equipId }) => {
      const item = BagManager.getInstance().getPropsById(equipId);
      if (item) Message.show(item.colorName + word('takenOff'));
    });
  }

  private wear(subGeneralId: number, equipId: number): void {
    const item = BagManager.getInstance().getPropsById(equipId);
    // The item comes first because mayWear reads its useLvl. An unknown item ends silently, while
    // a refusal by mayWear shows a message.
    if (!item || !mayWear(subGeneralId, item)) return;
    this.socket.send(C_SUB_GENERAL_LOAD_EQUIP.of({ equipId, pos: Number(item.subType), subGeneralId }));
  }

  private takeOff(subGeneralId: number, equipId: number): void {
    // An id of 0 means that nobody or nothing is chosen, and no request is sent.
    if (subGeneralId > 0 && equipId > 0) this.socket.send(C_SUB_GENERAL_UNLOAD_EQUIP.of({ equipId, subGeneralId }));
  }

  private takeOver(robSubGeneralId: number, robbedSubGeneralId: number, equipId: number): void {
    // The item is looked up on its present wearer, not in the bag, but the level that counts below
    // is that of the taker.
    const item = this.worn.getEquipById(robbedSubGeneralId, equipId);
    if (!item || !mayWear(robSubGeneralId, item)) return;
    // The slot follows from the item itself: its subType is the position in which it is worn.
    const pos = Number(item.subType);
    this.socket.send(C_SUB_GENERAL_ITEM_ROB.of({ equipId, pos, robSubGeneralId, robbedSubGeneralId }));
  }

  private onPutOn(subGeneralId: number, equipId: number): void {
    const item = this.worn.getEquipById(subGeneralId, equipId);
    if (item) Message.show(item.colorName + word('putOn'));
    // Emitted even if the item was not found above, so the panel's closing does not depend on the
    // message.
    this.dispatcher.emit(EventName.CLOSE_MASTER_EQUIP_PANEL);
  }
}

/** A refusal tells its reason. */
function mayWear(subGeneralId: number, { useLvl }: PropsVo): boolean {
  // An equal level is enough: with a useLvl of 30, level 30 passes and 29 gets the message with
  // the number. An id that the roster does not know gets a message of its own.
  const subGeneral = SubMasterManager.getInstance().getSubMasterVo(subGeneralId);
  if (subGeneral && subGeneral.level >= useLvl) return true;
  Message.show(subGeneral ? word('needsLevel', useLvl) : word('noSuchSubGeneral'));
  return false;
}
