/*
 * Links the smelting windows to the server. Events from the windows become requests built from the
 * selection and page in SmeltManager, and the answers go back into that manager, which the windows
 * read. Changes in items, generals and settings make it check its flags again, while the icon's
 * dot follows the flag of RebirthMainManager. Selection and page are read at the moment of
 * sending, so they must be right before the event is emitted.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GENERAL_REBORN_CANNOT_LIST,
  C_ITEM_SMELT,
  C_ITEM_SMELT_PRE,
  C_SET_ITEM_SMELT,
  M_GENERAL_REBORN_CANNOT_LIST,
  M_ITEM_SMELT,
  M_ITEM_SMELT_ALL_SET,
  M_ITEM_SMELT_PRE,
  M_SET_ITEM_SMELT,
} from '#protocol';
import { RebirthMainManager } from '../hub/RebirthMainManager';
import { RebirthManager } from '../rebirth/RebirthManager';
import { SmeltCheckPanel } from './SmeltCheckPanel';
import { SmeltConst } from './SmeltConst';
import { SmeltManager } from './SmeltManager';
import { SmeltPanel } from './SmeltPanel';
import { SmeltSelNumPanel } from './SmeltSelNumPanel';
import { guideToIcon, guideToShopButton } from './smeltGuide';
import { hearGenerals, hearItems, hearSubGenerals } from './smeltSources';

/** Opens smelting, sends the selection and the settings, shows the yield, and keeps the icon's red dot. */
export class SmeltController extends Controller {
  private readonly manager = SmeltManager.getInstance();

  static getInstance(): SmeltController {
    return singleton(SmeltController);
  }

  private get itemList() {
    const selected = [...this.manager.getSelSmelt()].sort(([a], [b]) => a - b);
    // Sorted by item id in a copy, so the request doesn't depend on the order in which the player
    // picked. Every entry carries the type of the current page.
    return selected.map(([itemId, num]) => ({ type: this.manager.type, itemId, num }));
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    this.on(EventName.OPEN_SMELT_PANEL, ({ data }) => this.openPanel(data?.index, data?.id));
    this.on(EventName.OPEN_SMELT_CHECK_PANEL, () => singleton(SmeltCheckPanel).open());
    this.on(EventName.OPEN_SMELT_SEL_COUNT_PANEL, ({ data }) => {
      // The data goes in first, so the panel opens on the right item.
      singleton(SmeltSelNumPanel).setData(data);
      singleton(SmeltSelNumPanel).open();
    });
    this.on(EventName.SMELT_PRE_REQ, () => {
      // Without a selection there is no yield to preview, so nothing is sent.
      if (manager.getSelSmeltCount() > 0) socket.send(C_ITEM_SMELT_PRE.of({ itemList: this.itemList }));
    });
    this.on(EventName.SMELT_REQ, () => socket.send(C_ITEM_SMELT.of({ itemList: this.itemList })));
    this.on(EventName.SMELT_SET_REQ, ({ data }) => {
      // The settings are stored under the page that is current now. The keys are copied, so the
      // message doesn't share the sender's array.
      socket.send(C_SET_ITEM_SMELT.of({ smeltSet: { tag: manager.type, selectList: [...data] } }));
    });
    this.on(EventName.SEND_CANNOT_REBIRTH_LIST, () => socket.send(C_GENERAL_REBORN_CANNOT_LIST.of({})));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, guideToIcon);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, guideToIcon, this);
    RebirthMainManager.getInstance().addEventListener(RebirthMainManager.FLAG_VALUE_CHANGE, this.updateDot, this);
    // Items, generals and sub-generals each have their own check, so a change in one doesn't run
    // the other two.
    hearItems(manager.checkSmeltFlag, manager);
    hearGenerals(manager.checkMasterFlag, manager);
    hearSubGenerals(manager.checkSubMasterFlag, manager);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_ITEM_SMELT_PRE, (message) => manager.parsePreSmeltData(message));
    this.onMsgAfterConfig(M_ITEM_SMELT, this.showYield);
    this.onMsgAfterConfig(M_ITEM_SMELT_ALL_SET, (message) => {
      // The settings are stored first, because the checks that follow have to work with the new
      // ones.
      manager.parseSmeltAllSetData(message);
      this.checkFlag();
    });
    this.onMsgAfterConfig(M_SET_ITEM_SMELT, ({ smeltSet }) => {
      manager.parseSmeltSetData(smeltSet);
      this.checkFlag();
    });
    this.onMsg(M_GENERAL_REBORN_CANNOT_LIST, (list) => RebirthManager.getInstance().parseCannotRebirthListMsg(list));
  }

  private openPanel(index = 0, itemId?: number): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SMELT, true)) return;
    const panel = singleton(SmeltPanel);
    // An id that isn't in the bag may give no item; the request is then treated like one without
    // an id.
    const item = itemId === undefined ? undefined : BagManager.getInstance().getPropsById(itemId);
    const itemPage = item ? this.manager.getTypeByPropsVo(item) : 0;
    // The page of an item goes before the index. An item that belongs to no page gives 0 and leads
    // to the equipment page; without an item, index 0 leads to the page of the generals.
    panel.setPage(item ? itemPage || SmeltConst.PAGE_EQUIP : index || SmeltConst.PAGE_MASTER);
    // Only now: a page that leaves empties the selection.
    if (item && itemPage > 0) {
      this.manager.addSelSemlt(item.id, item.count);
      // A window that is already up has drawn its list before the item was selected, so the list
      // is drawn again.
      if (panel.isPop) panel.currentPage?.updateDataProvider();
    }
    panel.open();
  }

  private showYield({ awardList }: M_ITEM_SMELT): void {
    // Emptied before SMELT_BACK goes out, so listeners no longer find the smelted items selected.
    this.manager.clearSelSemlt();
    this.manager.emit(SmeltManager.SMELT_BACK);
    // That page's currency lies in the bag.
    if (this.manager.type === SmeltConst.PAGE_GOD_EQUIP) RoleManager.getInstance().roleInfo.emit(RoleVo.CHANGE_MONEY);
    const items = PropsVo.fromAwards(awardList);
    // The shop button is looked up only when the callback runs, not when the reward is shown.
    ShowRewardPropPanel.showByPropsList(items, () => guideToShopButton(singleton(SmeltPanel).mallBtn));
  }

  private checkFlag(): void {
    // The settings reach across the pages, so all three checks run, whichever page was changed.
    this.manager.checkSmeltFlag();
    this.manager.checkMasterFlag();
    this.manager.checkSubMasterFlag();
  }

  private updateDot(): void {
    // Takes the flag of the whole hub and not that of smelting alone, so the dot may stay lit for
    // another reason.
    setIconDot({ downId: ActivityIconConst.ICON_SMELT }, RebirthMainManager.getInstance().isFlag);
  }
}
