/*
 * Describes the two button bars as data, each row joining an icon id, a picture and an action
 * wrapped in a function so that it runs on the tap and not on import. Row order is screen order,
 * so a row inserted in the middle moves those after it further from the corner. RedDotController
 * walks both tables to restore dots, so a new row is covered there without more code.
 */
import { EventName } from '#core/app/EventName';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ActivityIconConst } from '../ActivityIconConst';

/** A control of the main screen: its icon id, its picture and what a tap opens. */
export type HudButtonRow = readonly [iconId: number, picture: string, open: () => void];

/**
 * Calls through this name have no receiver, so openByEvent must work without `this`.
 */
const { openByEvent } = OpenLinkUtil;

/**
 * Shared by name so that other code can refer to the picture with which the home button's row
 * starts.
 */
export const CITY_MAP_PICTURE = 'mainUISkin_json.btnCityMain_png';

/** From the corner leftwards. */
export const BOTTOM_BUTTONS: readonly HudButtonRow[] = [
  [ActivityIconConst.ICON_BAG, 'mainUISkin_json.btnBag_png', () => openByEvent(EventName.OPEN_BAG_PANEL)],
  [ActivityIconConst.ICON_ROLE, 'mainUISkin_json.btnRole_png', () => openByEvent(EventName.OPEN_MASTER_DETAIL_PANEL)],
  [ActivityIconConst.ICON_SMELT, 'mainUISkin_json.btnSmelt_png', () => openByEvent(EventName.OPEN_SMELT_PANEL)],
  [ActivityIconConst.ICON_MALL, 'mainUISkin_json.btnMall_png', () => openByEvent(EventName.OPEN_MALL_PANEL)],
  [
    ActivityIconConst.ICON_EQUIP_MALL,
    'mainUISkin_json.btnEquipMall_png',
    () => openByEvent(EventName.OPEN_EQUIP_MALL_PANEL),
  ],
  [
    ActivityIconConst.ICON_AUTO_WAR,
    'mainUISkin_json.btnAutoFight_png',
    () => openByEvent(EventName.OPEN_COUNTRY_WAR_AUTO_WAR),
  ],
  [
    ActivityIconConst.ICON_MASTER_LINK,
    'mainUISkin_json.btnTreasure_png',
    () => openByEvent(EventName.OPEN_MASTER_LINK_PANEL),
  ],
];

/** From the corner upwards. */
export const RIGHT_BUTTONS: readonly HudButtonRow[] = [
  [
    ActivityIconConst.ICON_CITY_MAP,
    CITY_MAP_PICTURE,
    () => openByEvent(EventName.OPEN_CITY_MAP, { isAutoClose: true }),
  ],
  [ActivityIconConst.ICON_FRIEND, 'mainUISkin_json.btnFriend_png', () => openByEvent(EventName.OPEN_FRIEND_PANEL)],
  [ActivityIconConst.ICON_ACTIVE, 'mainUISkin_json.btnActive_png', () => openByEvent(EventName.OPEN_ACTIVE_PANEL)],
  [
    ActivityIconConst.ICON_INTERIOR,
    'mainUISkin_json.btnInterior_png',
    () => openByEvent(EventName.ENTER_INTERIOR_SCENE),
  ],
];
