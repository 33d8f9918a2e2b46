import { defineEvents, payload } from './defineEvents';
import type { PurchaseRequest } from './economy';

/** The arena, the contest, the world boss and the leaderboards. */
export const pvpEvents = defineEvents({
  /** The hub of arena and contest; with only the arena open, the arena itself. */
  OPEN_PVE_PANEL: payload(),

  OPEN_ARENA_PANEL: payload(),
  /** Fetch the player's rank, team and opponents. */
  SEND_ARENA_INFO: payload(),
  /** Ask for other opponents. */
  SEND_ARENA_CHANGE_ENEMY: payload(),
  /** Buy a challenge. */
  SEND_ARENA_ADD_TIME: payload(),
  SEND_ARENA_RANK: payload(),
  SEND_ARENA_REPORT: payload(),
  /** `index` is a page of `HonorShopConst`. */
  OPEN_HONOR_SHOP_PANEL: payload<{ index?: number } | undefined>(),
  /** Fetch the arena's goods. */
  HONOR_SHOP_REQ: payload(),
  HONOR_SHOP_BUY_REQ: payload<PurchaseRequest>(),

  OPEN_BI_WU_PANEL: payload(),
  OPEN_BI_WU_AWARD_PANEL: payload(),
  OPEN_BI_WU_LOG_PANEL: payload(),
  /** `index` is a page of `BiWuShopConst`. */
  OPEN_BI_WU_SHOP_PANEL: payload<{ index?: number } | undefined>(),
  /** Fetch the score goods. */
  BI_WU_SHOP_REQ: payload(),
  BI_WU_SHOP_BUY_REQ: payload<PurchaseRequest>(),

  OPEN_WORLD_BOSS_PANEL: payload(),
  /** Fetch the player's view of the event. */
  REQ_WORLD_BOSS_PANEL: payload(),
  /** While the player is in the boss's room, the server tells of hits and ranking. */
  REQ_BOSS_ENTER_PANEL: payload(),
  REQ_BOSS_LEAVE_PANEL: payload(),
  /** Buy the cool-down off. */
  REQ_BUY_CHALLENGE_CD: payload(),
  /** The army against the world boss has changed. The list holds the generals' ids, despite its name. */
  REQ_BOSS_MASTER_SELECT: payload<{ masterTidList: number[] }>(),
  /** The result of the last challenge. */
  OPEN_BOSS_WIN_PANEL: payload(),
  /** Carries a `BossAwardTab`. */
  OPEN_RANK_AWARD_PANEL: payload<number>(),
  /** The player's view of the event, or the boss's template, has come. */
  UPDATE_WORLD_BOSS_PANEL: payload(),
  /** The boss's hit points, and hits of others. */
  UPDATE_BOSS_DATA: payload(),
  UPDATE_BOSS_RANK: payload(),
  UPDATE_BOSS_CHALLENGE: payload(),
  /** Challenge the boss without further questions. */
  SET_BOSS_CHALLENGE: payload(),

  /** `page` is one of `RankConst`. */
  OPEN_RANK_PANEL: payload<{ page?: number } | undefined>(),
});
