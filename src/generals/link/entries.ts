/*
 * Collects handlers under names: one group passes raw tables to their managers, the other asks for
 * screens by events. No panel is created here; a screen comes up through whoever listens to the
 * dispatcher or the manager.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PropsVo } from '#items/PropsVo';
import { AdviserExchangeManager } from '../exchange/AdviserExchangeManager';
import { TotemManager } from '../totem/TotemManager';
import { TreasureManager } from '../treasure/TreasureManager';
import { MASTER_LINK_TYPE } from './MasterLinkConst';

/** The tables of what the whole account does: exchange, totem and treasure. */
export const accountTables = {
  general_exchange: (table: unknown) => AdviserExchangeManager.getInstance().parseConfigData(table),
  totem: (table: unknown) => TotemManager.getInstance().parseConfigData(table),
  treasure: (table: unknown) => TreasureManager.getInstance().parseConfigData(table),
};

/**
 * Gives back a handler, so nothing is emitted while accountScreens is being built.
 */
const openLink = (kind: number) => () => GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_LINK_PANEL, kind);

export const accountScreens = {
  generalExchange: () => GameDispatcher.getInstance().emit(EventName.OPEN_EXCHANGE_PANEL, undefined),
  treasure: openLink(MASTER_LINK_TYPE.TREASURE),
  totem: openLink(MASTER_LINK_TYPE.TOTEM),
  totemSuccess: () => TotemManager.getInstance().emit(TotemManager.OPEN_TOTEM_SUC_PANEL),
  treasureSuccess: () => TreasureManager.getInstance().emit(TreasureManager.OPEN_TREASURE_SUC_PANEL),
  treasureBuy() {
    const treasure = TreasureManager.getInstance();
    // The material is that of the first treasure, so the treasure list must hold an entry by the
    // time this is called.
    const [{ consumeTid }] = treasure.treasureList;
    const list = [new PropsVo().setAwardPackgeData({ tid: consumeTid, num: 200 })];
    treasure.emit(TreasureManager.OPEN_AUTO_BUY_PANEL, { list, isAutoClick: false });
  },
};
