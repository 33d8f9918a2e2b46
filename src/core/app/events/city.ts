import type { CityMapBaseVo } from '#city/cityMap/CityMapBaseVo';
import type { TileVo } from '#city/interior/TileVo';
import type { ArrowDir } from '#guide/GuideShowVo';
import type { PropsVo } from '#items/PropsVo';
import { defineEvents, payload } from './defineEvents';

/** The main screen, the main city, the campaign map, the interior, the player's pop-ups and the palace. */
export const cityEvents = defineEvents({
  OPEN_LEVEL_UP_PANEL: payload<{ list: PropsVo[]; addLv: number }>(),
  /** The level-up panel has closed; the data is the number of levels gained. */
  CLOSE_LEVEL_UP_PANEL: payload<number>(),

  // Tutorial arrows at the buttons of the main screen.
  GUIDE_TO_ROLE_ICON: payload<{ cusDir?: ArrowDir; showMsg?: string } | undefined>(),
  GUIDE_TO_SHORT_ICON: payload<{ cusIcon: number }>(),
  /** At the button that switches between the main city and the campaign map. */
  GUIDE_TO_MAIN_CITY: payload<{ isLock?: boolean; showMsg?: string } | undefined>(),
  GUIDE_TO_INTERIOR_ICON: payload(),

  /** Once: activities may put their icons up from now on. */
  ACTIVITY_ICON_INIT_COMPLETE: payload(),
  /** The activity icon with this sort id was tapped. */
  ACTIVITY_ICON_TAP: payload<number>(),
  /** False folds the activity icons away, true unfolds them. */
  CHANGE_ACTIVITY_ICON_STATE: payload<boolean>(),
  // The icon groups of the war maps. The data is an icon id.
  ADD_COUNTRY_WAR_ICON: payload<number>(),
  REMOVE_COUNTRY_WAR_ICON: payload<number>(),
  ADD_MELEE_ICON: payload<number>(),
  REMOVE_MELEE_ICON: payload<number>(),
  ADD_DEFENSE_ICON: payload<number>(),
  REMOVE_DEFENSE_ICON: payload<number>(),
  // Once each: the group is built, and its icons can be decorated.
  WAR_ICON_INIT_COMPLETE: payload(),
  DEFENSE_ICON_INIT_COMPLETE: payload(),

  /** The main city has made its buildings and registered them as icons. */
  MAINCITY_BUILD_COMPLETE: payload(),
  /** Moves the camera to the building with this `MainCityBuildId`. */
  MAINCITY_BUILD_SHOW_TO: payload<{ id: number }>(),
  /** A tutorial arrow at a building; a tap opens `uiCode`, or else the building's own screen. */
  NOMAL_GUIDE_TO_BUILD: payload<{ id: number; cusDir?: ArrowDir; showMsg?: string; uiCode?: number }>(),

  /** `isAutoClose`: on the campaign map, go home instead. `isOpenInfo`: also open the next city's panel. */
  OPEN_CITY_MAP: payload<{ region?: number; isAutoClose?: boolean; isOpenInfo?: boolean } | undefined>(),
  OPEN_CITY_INFO_PANEL: payload<{ cityVo: CityMapBaseVo }>(),
  /** The campaign map has scrolled to the next city. */
  ENTER_CITY_MAP_COMPLETE: payload(),
  /** The campaign position has arrived; the data is the city that was next before. */
  UPDATE_CITY_MAP: payload<number>(),

  OPEN_CITY_TAX_PANEL: payload(),

  // The interior. A bare number is a plot id, 0 the headquarters.
  /** `isAutoClose`: in the interior, leave it instead. */
  ENTER_INTERIOR_SCENE: payload<{ isAutoClose?: boolean } | undefined>(),
  OPEN_SELECT_INTERIOR_BUILD_PANEL: payload<number>(),
  SELECT_INTERIOR_BUILD: payload<{ id: number; type: number }>(),
  OPEN_INTERIOR_BUILDING_DETAILS_PANEL: payload(),
  OPEN_UPGRADE_INTERIOR_BUILDING: payload<TileVo>(),
  UPGRADE_INTERIOR_BUILDING: payload<number[]>(),
  DELECT_INTERIOR_BUILDING: payload<number>(),
  SPEED_INTERIOR_BUILDING: payload<number>(),
  ACTIVE_INTERIOR_TILE: payload<number>(),
  ADD_INTERIOR_BUILD_QUEUE: payload(),
  GET_INTERIOR_AWARD: payload<{ list: number[]; auto: boolean }>(),
  GUIDE_TO_INTERIOR_TOUCH_TILE: payload<number>(),

  /** The player's own information and settings. */
  OPEN_ROLE_PANEL: payload(),
  OPEN_CHANGE_APPEARANCE_PANEL: payload(),
  OPEN_CHANGE_NAME_PANEL: payload(),
  OPEN_WORLD_ADD_TIP_PANEL: payload(),
  /** The data is a `GameTipType`. */
  OPEN_GAME_TIP_PANEL: payload<number>(),
  OPEN_FEEDBACK_PANEL: payload(),
  // Wear, or unlock, the frame or title with this id.
  REQ_CHANGE_HEAD_FRAME: payload<number>(),
  REQ_CHANGE_TITLE: payload<number>(),
  ACTIVE_FRAME: payload<number>(),
  ACTIVE_TITLE: payload<number>(),

  OPEN_PALACE_UPGRADE_PANEL: payload(),
  OPEN_PALACE_SEARCH_PANEL: payload(),
  /** Collect the search with this id. */
  GET_PALACE_SEARCH_AWARD: payload<number>(),
});
