// Module 13: journeys and retreat training ("tower"). Every `...Effect` is a bonus in hundredths of a per cent; times
// are server seconds.

import { Int8, Int16, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class GeneralTrainTowerIdSocketVo extends record({ generalId: Number, pointNum: Number }) {}

export class GeneralJourneyIdSocketVo extends record({
  generalId: Number,
  generalTid: Number,
  exp: Number,
  todayEffect: Int16,
  canLevel: Int8,
  isMax: Int8,
}) {}

export class GeneralJourneyLogSocketVo extends record({
  time: Number,
  generalExp: [GeneralJourneyIdSocketVo],
  awardList: [PropAwardSocketVo],
  itemEffect: Int16,
}) {}

export class C_GENERAL_JOURNEY_INFO extends question(13133) {}
export class M_GENERAL_JOURNEY_INFO extends reply(13134, {
  /** Its generals get `todayEffect`. */
  todayOpenCountry: Int8,
  todayEffect: Int16,
  generalExp: Number,
  /** See `OutingState`. */
  journeyState: Int8,
  immediatelyFinishCost: Number,
  leftImmediatelyTimes: Int16,
  awardNum: Int16,
  endTime: Number,
  /** How long the last journey was. */
  lastSelectSecond: Number,
  generalList: [GeneralJourneyIdSocketVo],
  activityEffect: Int16,
}) {}

export class C_GENERAL_JOURNEY_LOG extends question(13135) {}
export class M_GENERAL_JOURNEY_LOG extends reply(13136, { logList: [GeneralJourneyLogSocketVo] }) {}

export class C_GAIN_GENERAL_JOURNEY_AWARD extends request(13137) {}
export class M_GAIN_GENERAL_JOURNEY_AWARD extends reply(13138, { journeyAward: [PropAwardSocketVo] }) {}

/** A preview only: `C_GAIN_GENERAL_JOURNEY_AWARD` collects. */
export class C_GENERAL_JOURNEY_AWARD extends question(13139) {}
/** `useTime` is the seconds spent so far. */
export class M_GENERAL_JOURNEY_AWARD extends reply(13140, { useTime: Number, journeyAward: [PropAwardSocketVo] }) {}

export class C_IMMEDIATELY_FINISH_JOURNEY extends request(13141) {}
export class M_IMMEDIATELY_FINISH_JOURNEY extends reply(13142, { result: Int8 }) {}

/** Asks for the gains to expect. */
export class C_PRE_GENERAL_JOURNEY extends question(
  13143,
  { selectSecond: Number, generalList: [Number] },
  () => M_PRE_GENERAL_JOURNEY,
) {}
export class M_PRE_GENERAL_JOURNEY extends reply(13144, { result: Int8, generalList: [GeneralJourneyIdSocketVo] }) {}

export class C_START_GENERAL_JOURNEY extends request(13145, { selectSecond: Number, generalList: [Number] }) {}
export class M_START_GENERAL_JOURNEY extends reply(13146, { result: Int8 }) {}

export class C_GENERAL_TOWER_INFO extends question(13160) {}
export class M_GENERAL_TOWER_INFO extends reply(13161, {
  /** See `OutingState`. */
  pointState: Int8,
  leftImmediatelyTimes: Int16,
  endTime: Number,
  todayPoint: Number,
  todayOpenCountry: Int8,
  todayEffect: Int16,
  generalList: [GeneralTrainTowerIdSocketVo],
  /** The points of each stage of the run. */
  pointList: [Number],
}) {}

export class C_START_GENERAL_TOWER extends request(13162, { generalList: [Number] }) {}
export class M_START_GENERAL_TOWER extends reply(13163, { result: Int8 }) {}

export class C_GENERAL_TOWER_POINT extends request(13164) {}
export class M_GENERAL_TOWER_POINT extends reply(13165, { generalPointList: [GeneralTrainTowerIdSocketVo] }) {}

export class C_TOWER_CANCEL_TRAIN extends request(13166) {}
