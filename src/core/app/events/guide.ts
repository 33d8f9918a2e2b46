import type { Box } from '#engine';
import type { GuideShowVo } from '#guide/GuideShowVo';
import { defineEvents, payload } from './defineEvents';

/** The function gate, the tutorial, the stories and the conquest targets. */
export const guideEvents = defineEvents({
  /** Once: the server's list of open functions is applied. */
  FUNCTION_OPEN_INIT_COMPLETE: payload(),
  /** The function with this id has just opened. */
  FUNCTION_ADD: payload<number>(),
  /** A feature that decides on its own icon asks for its open function, with this id, to be presented. */
  FUNCTION_ADD_ICON_REQUEST: payload<number>(),
  /** The icon of the function flies from its opening view to the icon of `flyId`. */
  FUNCTION_OPEN_FLY_ICON: payload<{ data: { flyId: number; id: number }; image: Box }>(),
  /** The function's icon is to join the main screen. */
  FUNCTION_ADD_ICON: payload<{ id: number; isTween: boolean }>(),
  FUNCTION_OPEN_FLY_ICON_COMPLETE: payload<{ id: number }>(),
  /** The two shows after a battle, for which an opening waits, have ended. */
  EXPE_OPEN_SHOW_OVER: payload(),
  COUNTRY_WAR_OPEN_CITY_SHOW_OVER: payload(),
  OPEN_GUIDE_FUN_PRE_PANEL: payload(),

  /** Replaces the mask; without a step it only closes it. */
  SHOW_GUIDE: payload<GuideShowVo | undefined>(),
  /** Closes the mask. With a main step that has just been finished, the owner of the next one begins. */
  CLOSE_GUIDE: payload<number | undefined>(),
  /** A main step of the tutorial is done. */
  FINISH_GUIDE: payload<number>(),
  /** Empty: the normal guide is finished. `id`: go on with that guide. `finishId`: record this one; 0 abandons. */
  SEND_NOMAL_GUIDE_ID: payload<{ id?: number; finishId?: number } | undefined>(),
  /** A lost connection broke the opening tutorial off and the screen is cleared: take it up as at game start. */
  RESUME_GUIDE: payload(),
  /** The scene, the HUD and the panels take no touches while any key is held. */
  LOCK_VIEW: payload<unknown>(),
  UNLOCK_VIEW: payload<unknown>(),

  /** The general that a special guide is about has been received, and its show has closed. */
  GUIDE_FIRST_GET_ZHAOYUN: payload(),
  GUIDE_FIRST_GET_MACHAO: payload(),
  /** The army selection is to point at its begin button. */
  GUIDE_TO_PRE_SELECT_FIGHT: payload(),
  // The journey and retreat screens point at the control named.
  GUIDE_FIRST_MASTER_GRID: payload(),
  GUIDE_TAP_START: payload(),
  GUIDE_TAP_AWARD: payload(),
  GUIDE_GET_AWARD: payload(),
  GUIDE_ASHRAM_FIRST_MASTER_GRID: payload(),
  GUIDE_ASHRAM_EFFECT_FLASH: payload(),
  GUIDE_ASHRAM_TAP_START: payload(),
  GUIDE_ASHRAM_TAP_FINISH: payload(),
  GUIDE_ASHRAM_TAP_CLOSE: payload(),
  /** The retreat's guide has reached the general's training tab. */
  GUIDE_ASHRAM_ROLE_STORY: payload(),

  /** Without a number, story 1. */
  SHOW_STORY: payload<{ index?: number } | undefined>(),
  /** Stories 1 to 45 give their number. Also raised with no story shown, to resume a tutorial. */
  CLOSE_STORY: payload<number | undefined>(),
  /** The story view has left its layer. */
  SHOW_STORY_END: payload(),
  /** A story's icon has landed on the player's head, which flashes and then calls back. */
  FLY_HEAD_COMPELE: payload<{ callBack: () => void; callThisObj?: unknown }>(),

  OPEN_CONQUER_TARGET_PANEL: payload(),
  /** Claim the target with this id. */
  SEND_CONQUER_TARGET_AWARD: payload<number>(),
  REQ_CONQUER_TARGET_AWARD: payload(),
  /** The level-up panel or a conquest award has closed: the next announcement may come. */
  CLOSE_CONQUER_SHOW_FUN_OPEN: payload(),
});
