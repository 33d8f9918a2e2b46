/*
 * Defines the buttons of a sub-general's menu: how they look, when they carry a dot, and which
 * panel or request they lead to. The base class asks hasDot while it builds the list, so a dot
 * reflects that moment until setTypeList runs again.
 */
import { EventName } from '#core/app/EventName';
import { MasterFlagManager } from '#generals/flags/MasterFlagManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { BUILD_SKIN, CHANGE_SKIN, type MenuAction, MuneBtnListBase, UNLOAD_SKIN } from './MuneBtnListBase';

export enum SubMasterMuneBtnType {
  CHANGE,
  UNLOAD,
  /** The growth window, reached through the general who carries him. */
  BUILD,
  /** The same by his own id, so also for one who is free. */
  BUILD2,
}

const canGrow = (subGeneral: SubMasterVo) => SubMasterManager.getInstance().checkSubMasterFlag(subGeneral);

/** The menu of a sub-general's card. */
export class SubMasterMuneBtnList extends MuneBtnListBase<SubMasterMuneBtnType, SubMasterVo> {
  /**
   * The base takes run and hasDot off these objects before calling them, so they must not rely on
   * this.
   */
  protected readonly actions: Record<SubMasterMuneBtnType, MenuAction<SubMasterVo>> = {
    [SubMasterMuneBtnType.CHANGE]: {
      skin: CHANGE_SKIN,
      hasDot: (subGeneral) => MasterFlagManager.getInstance().canSubMasterGood(subGeneral),
      // Opened for the general who carries him, not for the sub-general himself.
      run: ({ generald }) => OpenLinkUtil.openByEvent(EventName.OPEN_SUB_MASTER_WEAR_PANEL, { masterId: generald }),
    },
    [SubMasterMuneBtnType.UNLOAD]: {
      skin: UNLOAD_SKIN,
      // Sends both ids, the carrier's and his own, and leaves the unloading to the listeners of
      // the manager.
      run: ({ generald, id }) =>
        SubMasterManager.getInstance().emit(SubMasterManager.REQ_UNLOAD_SUB_MASTER, {
          roleId: generald,
          subRoleId: id,
        }),
    },
    [SubMasterMuneBtnType.BUILD]: {
      skin: BUILD_SKIN,
      hasDot: canGrow,
      run: ({ generald }) => OpenLinkUtil.openByEvent(EventName.OPEN_SUB_MASTER_PANEL, { roleId: generald }),
    },
    [SubMasterMuneBtnType.BUILD2]: {
      skin: BUILD_SKIN,
      hasDot: canGrow,
      run: ({ id }) => OpenLinkUtil.openByEvent(EventName.OPEN_SUB_MASTER_PANEL2, { subRoleId: id }),
    },
  };
}
