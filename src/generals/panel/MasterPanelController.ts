/*
 * Answers bus events by opening the matching window of a general and handing it the data. A
 * request for the preview or the detail panel is first resolved to one general's id and then
 * tested by `mayEnter`; a panel is touched after both have passed, so a refused request leaves the
 * windows as they were. Most windows are singletons, while the equipment pick list is made here on
 * first use and kept for every slot.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { MasterPanelTarget } from '#core/app/events/generals';
import { singleton } from '#core/lib/singleton';
import { BuildManager } from '#equipment/forge/BuildManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsEquipSubType } from '#protocol';
import { SubMasterConst } from '#subgenerals/roster/SubMasterConst';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { Message } from '#ui/base/Message';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MasterConst } from '../data/MasterConst';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import { MasterTotalTabType } from '../data/MasterTotalTabType';
import { MasterEquipSubView } from './equip/MasterEquipSubView';
import { MasterExclusivePanel } from './equip/MasterExclusivePanel';
import { MasterAttrPanel } from './MasterAttrPanel';
import { MasterPanel } from './MasterPanel';
import { word } from './panelTexts';
import { MasterPreviewPanel } from './preview/MasterPreviewPanel';
import { MasterGuideController } from './tutorial/MasterGuideController';

/** Opens the general panel and the windows that belong to it. */
export class MasterPanelController extends Controller {
  private readonly roster = MasterManager.getInstance();
  /**
   * Undefined until the first slot is opened, so a close event that comes earlier does nothing.
   */
  private pickList: MasterEquipSubView | undefined;

  static getInstance(): MasterPanelController {
    return singleton(MasterPanelController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_MASTER_PANEL, ({ data }) => this.openPreview(data ?? {}));
    this.on(EventName.OPEN_MASTER_DETAIL_PANEL, ({ data }) => this.openDetail(data ?? {}));
    this.on(EventName.OPEN_MASTER_EQUIP_PANEL, ({ data }) => this.openPickList(data));
    this.on(EventName.CLOSE_MASTER_EQUIP_PANEL, () => this.pickList?.close());
    this.on(EventName.OPEN_MASTER_ATTR_PANEL, ({ data }) => {
      singleton(MasterAttrPanel).setData(data.masterVo);
      singleton(MasterAttrPanel).open();
    });
    this.on(EventName.OPEN_EXCLUSIVE_PANEL, ({ data }) => {
      // An id that the roster does not hold is dropped without a message.
      if (!this.roster.getMasterVoById(data.generalId)) return;
      singleton(MasterExclusivePanel).setData(data.generalId);
      singleton(MasterExclusivePanel).open();
    });
  }

  private openPreview(target: MasterPanelTarget & { masterTotalType?: MasterTotalTabType }): void {
    const { masterTabType = MasterTabType.ALL, masterFunType, masterTotalType } = target;
    const isSub = masterTotalType === MasterTotalTabType.SUB_MASTER;
    if (isSub && !FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUB_MASTER, true)) return;
    const roster = isSub ? SubMasterManager.getInstance() : this.roster;
    // With `||` an id of 0 counts as no choice, just like a missing one, and the first entry of
    // the type is taken. An empty list leaves the id undefined.
    const id = target.masterId || roster.getMasterListByType(masterTabType).at(0)?.id;
    // An empty list of sub-generals is explained to the player; for generals the request ends
    // silently on the next line.
    if (!id && isSub) Message.show(word('noSubGenerals'));
    if (!id || !mayEnter(masterFunType, id)) return;
    const panel = singleton(MasterPreviewPanel);
    panel.close();
    panel.open();
    panel.setType(masterTabType, masterFunType, id, masterTotalType);
  }

  private openDetail({ masterTabType = MasterTabType.ALL, masterFunType, masterId }: MasterPanelTarget): void {
    const id = masterId || this.roster.getMasterListByType(masterTabType).at(0)?.id;
    if (!id || !mayEnter(masterFunType, id)) return;
    const panel = singleton(MasterPanel);
    // The order matters. `openAfresh` opens without restoring the former general, `setType` then
    // chooses and draws the new one, and this also settles whether its full record is still
    // awaited. `whenDrawn` relies on that: asked before `setType`, it would judge by the state of
    // the general shown earlier.
    panel.openAfresh();
    panel.setType(masterTabType, masterFunType, id);
    panel.whenDrawn(() => MasterGuideController.getInstance().showGuide());
  }

  private openPickList(slot: { masterId: number; equipType: number; pos?: number; page?: number }): void {
    const { masterId, equipType, pos = equipType, page = SubMasterConst.PAGE_NO_LOAD } = slot;
    // Up to `HORSE` the type itself is the position, even if the caller passes another `pos`.
    // Above it `pos` counts, and falls back to the type when left out.
    BuildManager.getInstance().pos = equipType <= PropsEquipSubType.HORSE ? equipType : pos;
    // What a general wears is only known with its full record.
    const isForGeneral = !SubMasterConst.EQUIP_SUB_TYPE_LIST.includes(equipType);
    if (isForGeneral) this.dispatcher.emit(EventName.REQ_WORN_OF_TYPE, equipType);
    this.pickList ??= new MasterEquipSubView();
    // Before `open`, because this stores the general and the type by which the list picks its
    // items.
    this.pickList.setPage(page, masterId, equipType);
    this.pickList.open();
    MasterGuideController.getInstance().guidePickList();
  }
}

/** A refusal tells its reason. */
function mayEnter(tab: number | undefined, masterId: number): boolean {
  // This test only adds a message. The answer comes from `getFunTabIsOpen` alone, also when no tab
  // was asked for.
  if (tab !== undefined && !MasterConst.getFunTabIsShow(tab, masterId)) OpenLinkUtil.showNotOpen();
  return MasterConst.getFunTabIsOpen(tab, masterId, true);
}
