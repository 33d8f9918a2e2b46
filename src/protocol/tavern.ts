// Module 13: the taverns ("pub"). The copies `_2` serve the sub-general tavern.

import { copyOf, Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class PubInfoSocketVo extends record({ pubId: Int8, freeTimes: Int8 }) {}

export class PubLogSocketVo extends record({
  logId: Number,
  playerId: Int64,
  playerName: String,
  time: Number,
  /** The template drawn. */
  generalId: Number,
}) {}

export class PubSuperLogSocketVo extends record({
  logId: Number,
  playerId: Int64,
  playerName: String,
  time: Number,
  awardList: [PropAwardSocketVo],
}) {}

export class M_PUB_DATA extends reply(13100, { pubInfo: [PubInfoSocketVo] }) {}

export class C_PUB_DETAIL extends question(13101, { pubId: Int8 }) {}
export class M_PUB_DETAIL extends reply(13102, {
  pubId: Int8,
  score: Number,
  pubLog: [PubLogSocketVo],
  discountTimes: Int8,
  leftDraw: Int16,
  /** The score tiers that are claimed. */
  hadGainList: [Int8],
}) {}

/** `buyTimes` is 1, 10, or 0 for as many draws as the recruit items allow. */
export class C_PUB_DRAW extends request(13103, { pubId: Int8, buyTimes: Int8 }) {}
/** `generalId` lists templates in draw order: of generals here, of items in the sub-general tavern. */
export class M_PUB_DRAW extends reply(13104, { pubId: Int8, buyTimes: Int8, generalId: [Number] }) {}

export class C_PUB_SCORE_AWARD extends request(13105, { pubId: Int8, scoreId: Int8 }) {}
export class M_PUB_SCORE_AWARD extends reply(13106, { pubId: Int8, scoreId: Int8, awardList: [PropAwardSocketVo] }) {}

export class C_PUB_LOG_UPDATE extends question(13107, { pubId: Int8 }) {}
/** Merged into the log by `logId`. */
export class M_PUB_LOG_UPDATE extends reply(13108, { pubId: Int8, pubLog: [PubLogSocketVo] }) {}

/** The draw ceremony has been shown. */
export class C_PUB_DRAW_END extends request(13122) {}

export class M_PUB_SUPER_PANEL extends reply(13169, { score: Int16, pubSuperLog: [PubSuperLogSocketVo] }) {}

/** `superType` is the type of general to draw for. */
export class C_REQ_SUPER_DRAW extends request(13170, { superType: Int8 }) {}

export class M_RETURN_SUPER_DRAW extends reply(13171, { superType: Int8, drawAward: [PropAwardSocketVo] }) {}

export class C_PUB_SUPER_LOG_UPDATE extends question(13172) {}
export class M_PUB_SUPER_LOG_UPDATE extends reply(13173, { pubSuperLog: [PubSuperLogSocketVo] }) {}

/** Exchanges score for the item. */
export class C_PUB_SUPER_SCORE extends request(13174, { superType: Int8, itemTid: Number }) {}
export class M_PUB_SUPER_SCORE extends reply(13175, { superType: Int8, itemTid: Number }) {}

/** The draw ceremony has been shown. */
export class C_PUB_SUPER_DRAW_END extends request(13176) {}

export class M_PUB_DATA_2 extends copyOf(M_PUB_DATA, 13225) {}
export class C_PUB_DETAIL_2 extends copyOf(C_PUB_DETAIL, 13226) {}
export class M_PUB_DETAIL_2 extends copyOf(M_PUB_DETAIL, 13227) {}
export class C_PUB_DRAW_2 extends copyOf(C_PUB_DRAW, 13228) {}
export class M_PUB_DRAW_2 extends copyOf(M_PUB_DRAW, 13229) {}
export class C_PUB_SCORE_AWARD_2 extends copyOf(C_PUB_SCORE_AWARD, 13230) {}
export class M_PUB_SCORE_AWARD_2 extends copyOf(M_PUB_SCORE_AWARD, 13231) {}
export class C_PUB_LOG_UPDATE_2 extends copyOf(C_PUB_LOG_UPDATE, 13232) {}
export class M_PUB_LOG_UPDATE_2 extends copyOf(M_PUB_LOG_UPDATE, 13233) {}
export class C_PUB_DRAW_END_2 extends copyOf(C_PUB_DRAW_END, 13234) {}
export class M_PUB_SUPER_PANEL_2 extends copyOf(M_PUB_SUPER_PANEL, 13235) {}
export class C_REQ_SUPER_DRAW_2 extends copyOf(C_REQ_SUPER_DRAW, 13236) {}
export class M_RETURN_SUPER_DRAW_2 extends copyOf(M_RETURN_SUPER_DRAW, 13237) {}
export class C_PUB_SUPER_LOG_UPDATE_2 extends copyOf(C_PUB_SUPER_LOG_UPDATE, 13238) {}
export class M_PUB_SUPER_LOG_UPDATE_2 extends copyOf(M_PUB_SUPER_LOG_UPDATE, 13239) {}
export class C_PUB_SUPER_SCORE_2 extends copyOf(C_PUB_SUPER_SCORE, 13240) {}
export class M_PUB_SUPER_SCORE_2 extends copyOf(M_PUB_SUPER_SCORE, 13241) {}
export class C_PUB_SUPER_DRAW_END_2 extends copyOf(C_PUB_SUPER_DRAW_END, 13242) {}
