import type { ZorPopMenuType } from '#ui/menu/ZorPopMenuType';
import { defineEvents, payload } from './defineEvents';

/** The icon of the main screen that a red dot is meant for, under the key of its group. */
export type ThingTipTarget =
  { upId: number } | { downId: number } | { warId: number } | { meleeId: number } | { defenseId: number };

/** What the shared panels and widgets hear and raise. */
export const uiEvents = defineEvents({
  HIDE_MAIN_UI: payload(),
  SHOW_MAIN_UI: payload(),
  /** False while a full-screen panel covers the scene, so that its ambient effects can rest. */
  CHANGE_PANEL_STATE: payload<boolean>(),
  /** `count` is written in the dot. */
  THING_TIP_ADD: payload<ThingTipTarget & { count?: number }>(),
  THING_TIP_REMOVE: payload<ThingTipTarget>(),
  OPEN_RECHARGE_PANEL: payload(),

  /** `data` is the player's id. */
  OPEN_POP_MENU: payload<{ list: readonly ZorPopMenuType[]; data?: string }>(),
  SEND_OTHER_PLAYER_INFO: payload<{ playerId: string }>(),
  REQ_INVITE_GUILD: payload<{ playerId: string }>(),
  REQ_FRIEND_ADD: payload<{ id: string }>(),
  REQ_FRIEND_DEL: payload<{ id: string }>(),
  REQ_BLACK_ADD: payload<{ id: string }>(),
  REQ_BLACK_DEL: payload<{ playerId: string }>(),
  /** Opens a private chat with a player, or only shows it beside the friends when he was selected there. */
  CHAT_OTHER_PLAYER_INFO_SEND: payload<{ roleID: string; isSelection?: boolean }>(),
});
