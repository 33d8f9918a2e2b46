/*
 * Gives the city feature two tables: handlers for jump codes, and named screens that open without
 * arguments. Most screens go through `OpenLinkUtil.open` and so take the same path as a link in
 * the game, while the others raise an open event or show sample data. The handlers either raise an
 * event or call a panel or controller directly.
 */
import { EventName } from '#core/app/EventName';
import type { LinkParams } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { AppearanceManager } from '../AppearanceManager';
import { PalaceController } from '../palace/PalaceController';
import { GameTipType } from '../shared/GameTipType';
import { CityTaxResultPanel } from '../tax/CityTaxResultPanel';
import { ChangeAppearancePanel } from './appearance/ChangeAppearancePanel';
import { ChangeAppearanceTabType as Page } from './appearance/ChangeAppearanceTabType';
import { RolePage, RolePanel } from './info/RolePanel';

const openAppearance = (page: Page, id?: number) => singleton(ChangeAppearancePanel).openTo(page, id);
/**
 * Asked for at each jump, so loading this module does not create the manager.
 */
const appearance = () => AppearanceManager.getInstance();

/** The jump codes of the player's pop-ups, the tax and the palace. An item that leads here has its entry chosen. */
export const playerLinks: Record<number, (params?: LinkParams) => void> = {
  [OpenLinkUtil.CODE_PERSONAL_INFO]: () => OpenLinkUtil.openByEvent(EventName.OPEN_ROLE_PANEL),
  [OpenLinkUtil.CODE_SYSTEM_SET]: () => singleton(RolePanel).showPanel(RolePage.SETTINGS),
  [OpenLinkUtil.CODE_GO_APPEARANCE_HEAD]: () => openAppearance(Page.HEAD),
  // The defaults allow a jump without parameters. If no frame is found for the `tid`, the id is
  // undefined and the page opens with no entry asked for.
  [OpenLinkUtil.CODE_GO_APPEARANCE_HEAD_FRAME]: ({ tid = -1 } = {}) =>
    openAppearance(Page.FRAME, appearance().getHeadFrameVoByTid(tid)?.id),
  [OpenLinkUtil.CODE_GO_APPEARANCE_TITLE]: ({ tid = -1 } = {}) =>
    openAppearance(Page.TITLE, appearance().getTilteVoByTid(tid)?.id),
  [OpenLinkUtil.CODE_CHANGE_NAME]: () => OpenLinkUtil.openByEvent(EventName.OPEN_CHANGE_NAME_PANEL),
  [OpenLinkUtil.CODE_CITY_TAX]: () => OpenLinkUtil.openByEvent(EventName.OPEN_CITY_TAX_PANEL),
  [OpenLinkUtil.CODE_PALACE]: () => PalaceController.getInstance().openPalace(),
};

/**
 * Returns a function, so the jump happens when the screen is opened and not while the table is
 * built.
 */
const byCode = (code: number) => () => OpenLinkUtil.open(code);

/**
 * The result panel needs items to show, so it gets 60,000 silver coins made up on the spot.
 */
function showSampleTaxResult(): void {
  CityTaxResultPanel.showByPropsList([new PropsVo(MoneyUtil.getMoneyTidByType(MoneyType.SILVER_COIN), 60_000)], 3);
}

/**
 * Callers may run through all entries, so each must work without arguments.
 */
export const playerScreens = {
  playerInfo: byCode(OpenLinkUtil.CODE_PERSONAL_INFO),
  settings: byCode(OpenLinkUtil.CODE_SYSTEM_SET),
  changeHead: byCode(OpenLinkUtil.CODE_GO_APPEARANCE_HEAD),
  headFrames: byCode(OpenLinkUtil.CODE_GO_APPEARANCE_HEAD_FRAME),
  titles: byCode(OpenLinkUtil.CODE_GO_APPEARANCE_TITLE),
  changeName: byCode(OpenLinkUtil.CODE_CHANGE_NAME),
  cityTax: byCode(OpenLinkUtil.CODE_CITY_TAX),
  cityTaxResult: showSampleTaxResult,
  palace: byCode(OpenLinkUtil.CODE_PALACE),
  // This screen and the three below have no code in `playerLinks`, so they raise their events
  // directly.
  palaceUpgrade: () => OpenLinkUtil.openByEvent(EventName.OPEN_PALACE_UPGRADE_PANEL),
  palaceSearch: () => OpenLinkUtil.openByEvent(EventName.OPEN_PALACE_SEARCH_PANEL),
  gameTip: () => OpenLinkUtil.openByEvent(EventName.OPEN_GAME_TIP_PANEL, GameTipType.MasterUseType),
  feedback: () => OpenLinkUtil.openByEvent(EventName.OPEN_FEEDBACK_PANEL),
};
