/*
 * Maps jump codes and screen names to functions that open the generals' screens by emitting events
 * on the dispatcher. Both tables hold functions, so nothing opens until an entry is called, and
 * the first general is looked up at that moment.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { PropsEquipSubType } from '#protocol';
import { JumpCodes } from '#ui/util/JumpCodes';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import { MasterPanel } from './MasterPanel';

const bus = GameDispatcher.getInstance;

export const openTab = (masterFunType: MasterFunType) => () =>
  bus().emit(EventName.OPEN_MASTER_DETAIL_PANEL, { masterFunType });

/** The information tab may have to wait for the general's record before it can show the level-up view. */
function openLevelUp(): void {
  // The tab is asked for first; the level-up event waits for the panel's whenDrawn callback.
  openTab(MasterFunType.XINGXI)();
  singleton(MasterPanel).whenDrawn(() => bus().emit(EventName.OPEN_MASTER_LVLUP_PANEL));
}

/**
 * Undefined while the player has no general.
 */
const firstGeneral = () => MasterManager.getInstance().getMasterListByType(MasterTabType.ALL).at(0);

export const panelLinks: Feature['links'] = {
  [JumpCodes.CODE_MASTER_XINXI]: openTab(MasterFunType.XINGXI),
  [JumpCodes.CODE_MASTER_LVLUP]: openLevelUp,
};

export const panelScreens: Feature['screens'] = {
  general: openTab(MasterFunType.XINGXI),
  generalList: () => bus().emit(EventName.OPEN_MASTER_PANEL),
  generalLevelUp: openLevelUp,
  // Without a general the event still goes out, with id 0.
  generalEquip: () =>
    bus().emit(EventName.OPEN_MASTER_EQUIP_PANEL, {
      masterId: firstGeneral()?.id ?? 0,
      equipType: PropsEquipSubType.WEAPON,
    }),
  generalExclusive: () => bus().emit(EventName.OPEN_EXCLUSIVE_PANEL, { generalId: firstGeneral()?.id ?? 0 }),
  // Emits nothing without a general, because this event carries the record itself and not an id.
  generalAttributes: () => {
    const masterVo = firstGeneral();
    if (masterVo) bus().emit(EventName.OPEN_MASTER_ATTR_PANEL, { masterVo });
  },
};
