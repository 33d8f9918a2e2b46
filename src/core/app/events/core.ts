import type { MAP_TYPE } from '#city/MapConst';
import type { M_BATTLE_ROUND_START, SettingType } from '#protocol';
import { defineEvents, payload } from './defineEvents';

export const coreEvents = defineEvents({
  /** The server's address and the account are known. */
  CONNECT_SOCKET: payload(),
  SOCKET_CONNECT: payload(),
  SOCKET_CLOSE: payload(),
  /** Look the server up again, then connect. */
  RE_CONNECT_SOCKET: payload(),
  /** Fetch a new token, then connect. */
  RE_LOGIN: payload(),
  /** A web query on the way back to the server got no readable reply. */
  RECONNECT_QUERY_FAIL: payload(),
  /** Log the account in again on the open socket, after its role was created. */
  LOGIN: payload(),
  /** The account is logged in and has no role yet. */
  OPEN_CREATE_ROLE: payload(),
  /** The world is entered for the first time. */
  GAME_START: payload(),
  /** Back in the world, and the server kept the session. */
  SOCKET_RECONNECT: payload(),
  /** Back in the world, but as a new login. */
  SOCKET_RECONNECT_FAIL: payload(),
  HIDE_RECONNECT_VIEW: payload(),
  STAGE_RESIZE: payload(),
  ENTER_NEW_MAP: payload<{ mapType: MAP_TYPE; oldType?: MAP_TYPE }>(),

  REQ_CHANGE_NAME: payload<{ name: string }>(),
  REQ_CHANGE_HEAD: payload<{ head: number }>(),
  CHANGE_NAME_SUC: payload(),

  SAVE_SYSTEM_SETTING_INFO: payload<{ type: SettingType; value: number }>(),
  SYSTEM_SETTING_INFO: payload(),

  /** Send the queued GM commands. */
  DEBUG_CMD: payload(),
  SHOW_FIGHT_DEBUG_VIEW: payload(),
  START_DEBUG_FIGHT: payload<M_BATTLE_ROUND_START>(),
  CHANGE_DEBUG_TAB: payload<number | undefined>(),
  CHANGE_DEBUG_LOG: payload<number | undefined>(),
  CLOSE_DEBUG_VIEW: payload(),
  CLEAR_DEBUG_LOG: payload(),
});
