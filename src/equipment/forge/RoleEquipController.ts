/*
 * Turns the events for putting on, taking over and taking off into requests, and the server's
 * messages into changes of the store of worn items. The replies to those requests only show a
 * message and, for the first two, close the equipment panel. The store itself changes through the
 * pushed updates, lists and rosters, so nothing counts as worn before the server has said so.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import {
  C_GENERAL_EQUIP_LIST,
  C_ITEM_EQUIP,
  C_ITEM_ROB,
  C_UNLOAD_EQUIP,
  type GeneralInfoSocketVo,
  M_EQUIP_UPDATE,
  M_GENERAL_DATA,
  M_GENERAL_EQUIP_LIST,
  M_GENERAL_PRE_DATA,
  M_ITEM_EQUIP,
  M_ITEM_ROB,
  M_UNLOAD_EQUIP,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { BuildManager } from './BuildManager';
import { RoleEquipManager } from './RoleEquipManager';

const word = languageTexts({ putOn: 35, takenOff: 36 });

/** Dresses and undresses the generals, and keeps the store of what they wear as the server has it. */
export class RoleEquipController extends Controller {
  private readonly store = RoleEquipManager.getInstance();

  static getInstance(): RoleEquipController {
    return singleton(RoleEquipController);
  }

  protected override listNotification(): void {
    const { store, socket } = this;
    this.on(EventName.BUILD_ITEM_EQUIP, ({ data: { roleId, equipId } }) => {
      // The item must still be in the bag, whereas the two events below need it in the store under
      // the general named. If it is not there, nothing is sent and no message appears.
      const item = BagManager.getInstance().getPropsById(equipId);
      if (item) socket.send(C_ITEM_EQUIP.of({ equipId, pos: slotFor(item), generalId: roleId }));
    });
    this.on(EventName.BUILD_ROB_EQUIP, ({ data }) => {
      const item = store.getEquipById(data.robbedGeneralId, data.equipId);
      if (item) socket.send(C_ITEM_ROB.of({ ...data, pos: slotFor(item) }));
    });
    this.on(EventName.BUILD_UNLOAD_EQUIP, ({ data: { roleId, equipId } }) => {
      if (store.getEquipById(roleId, equipId)) socket.send(C_UNLOAD_EQUIP.of({ equipId, generalId: roleId }));
    });

    const roster = MasterManager.getInstance();
    this.on(EventName.REQ_WORN_OF_TYPE, ({ data: type }) => {
      // With complete records no request goes out, so no list event follows either. Who waits for
      // that event has to check for light records first, as BuildController does.
      if (roster.getMasterList().some(({ isPreData }) => isPreData)) socket.send(C_GENERAL_EQUIP_LIST.of({ type }));
    });
    // Adds to the store without emptying it, unlike `startOver`.
    roster.addEventListener(MasterManager.FULL_RECORDS, ({ data }) => store.parseRoleEquipInitMsg(data), this);
    roster.addEventListener(
      MasterManager.EVENT_MASTER_UPDATE,
      ({ data }) => {
        // An update of type 2 takes away all that the listed generals wear. Each id raises its own
        // EQUIP_UPDATE, even for a general who wore nothing.
        if (data.type === 2) for (const id of data.list) store.delEquipByGeneralId(id);
      },
      this,
    );
  }

  protected override registerMsgHandler(): void {
    // The light roster is taken to bring no equipment: the store stays empty until the lists by
    // kind or the full records arrive.
    this.onMsgAfterConfig(M_GENERAL_PRE_DATA, () => this.startOver([]));
    this.onMsgAfterConfig(M_GENERAL_DATA, ({ generalInfo }) => this.startOver(generalInfo));
    this.onMsgAfterConfig(M_EQUIP_UPDATE, (message) => this.store.parseRoleEquipUpdateMsg(message));
    this.onMsgAfterConfig(M_GENERAL_EQUIP_LIST, (message) => this.store.parseTypeEquipUpdateMsg(message));
    this.onMsg(M_ITEM_EQUIP, this.onPutOn);
    this.onMsg(M_ITEM_ROB, this.onPutOn);
    this.onMsg(M_UNLOAD_EQUIP, ({ equipId }) => this.announce(equipId, word('takenOff')));
  }

  /** A whole roster comes after a reconnect too, and a removal may have been lost with the connection. */
  private startOver(generals: readonly GeneralInfoSocketVo[]): void {
    // Emptying raises no event. The parse that follows raises EQUIP_LIST_INIT even for an empty
    // roster, and that is how readers learn that the old items are gone.
    this.store.resetEquipDic();
    this.store.parseRoleEquipInitMsg(generals);
  }

  private onPutOn({ equipId }: { equipId: number }): void {
    this.announce(equipId, word('putOn'));
    this.dispatcher.emit(EventName.CLOSE_MASTER_EQUIP_PANEL);
  }

  /** The reply may come before or after the pushes that move the item. */
  private announce(itemId: number, what: string): void {
    // Searched by item id alone, since the handlers pass on no wearer. Worn items come first, then
    // the bag; if the item is in neither at that moment, no message is shown.
    const worn = [...this.store.getEquipDic().values()].find(({ id }) => id === itemId);
    const item = worn ?? BagManager.getInstance().getPropsById(itemId);
    if (item) Message.show(item.colorName + what);
  }
}

/** Only god gear has several slots for one kind. */
function slotFor(item: PropsVo): number {
  // With `pos` at 7, a god item goes to slot 7, while ordinary equipment of sub type 2 goes to
  // slot 2 whatever `pos` is. So `pos` has to be right when the event is emitted.
  return item.isGodEquip || item.isGodCloth ? BuildManager.getInstance().pos : Number(item.subType);
}
