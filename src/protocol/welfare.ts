// Module 24: sign-in, achievements, daily activeness ("active"), the online award and the seven-day login.

import { Int8, Int16, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

export class ActiveInfoSocketVo extends record({
  id: Int16,
  count: Number,
  /** 0: claimable now. */
  state: Int16,
  activeAward: [PropAwardSocketVo],
}) {}

export class SevenLoginInfoSocketVo extends record({ day: Int8, awardList: [PropAwardSocketVo], generalId: Number }) {}

/** `state` is one of `AchievementConst`. */
export class AchievementSocketVo extends record({ id: Number, count: Number, state: Int8 }) {}

export class M_WELFARE_SIGN_INFO extends reply(24000, {
  signTimes: Int8,
  /** 1: the player may sign in today. */
  isSign: Int8,
  /** 1: today's sign-in may be taken again, given the VIP level. */
  isDouble: Int8,
  /** The claimed awards, each by the sign-ins it needs. */
  hasSignAward: [Int8],
}) {}

export class C_WELFARE_SIGN_AWARD extends request(24001, { signAwardTimes: Int8 }) {}
export class M_WELFARE_SIGN_AWARD extends reply(24002, { signAwardTimes: Int8 }) {}

export class C_WELFARE_SIGN extends request(24003) {}
export class M_WELFARE_SIGN extends reply(24004, { signTimes: Int8 }) {}

export class M_ACHIEVEMENT_PANEL_INFO extends reply(24005, { achievement: [AchievementSocketVo] }) {}

export class C_GAIN_ACHIEVEMENT_AWARD extends request(24006, { achievementId: Number }) {}
export class M_GAIN_ACHIEVEMENT_AWARD extends reply(24007, {
  achievementId: Number,
  achievementAward: [PropAwardSocketVo],
}) {}

export class M_ACTIVE_PANEL_INFO extends reply(24008, {
  total: Number,
  hadGainBox: [Int8],
  activeInfo: [ActiveInfoSocketVo],
}) {}

export class C_GAIN_ACTIVE_BOX extends request(24009, { boxId: Int8 }) {}
export class M_GAIN_ACTIVE_BOX extends reply(24010, { boxId: Int8, boxAward: [PropAwardSocketVo] }) {}

export class M_UPDATE_ACHIEVEMENT_INFO extends reply(24011, { achievement: AchievementSocketVo }) {}

export class M_UPDATE_ACTIVE_INFO extends reply(24012, { activeInfo: ActiveInfoSocketVo }) {}

/** The step can be claimed from the server second `awardTime`; step 0: none is left. */
export class M_ONLINE_PANEL extends reply(24013, { awardTime: Number, onlineStep: Int8 }) {}

export class C_ONLINE_AWARD extends request(24014) {}
export class M_ONLINE_AWARD extends reply(24015, { awardId: Int8 }) {}

export class M_SEVEN_LOGIN_PANEL extends reply(24019, {
  sevenLoginData: [SevenLoginInfoSocketVo],
  /** The days that are claimed. */
  awardDay: [Int8],
  /** The days left, today included: 7 on the first day, 0 when it is over. */
  day: Int8,
}) {}

export class C_SEVEN_LOGIN_AWARD extends request(24020, { day: Int8 }) {}
export class M_SEVEN_LOGIN_AWARD extends reply(24021, { day: Int8 }) {}

export class C_GAIN_ACTIVE_AWARD extends request(24026, { activeId: Int16 }) {}
export class M_GAIN_ACTIVE_AWARD extends reply(24027, { activeId: Int16, activeAward: [PropAwardSocketVo] }) {}

export class C_GAIN_ACHIEVEMENT_ALL extends request(24028) {}
export class M_GAIN_ACHIEVEMENT_ALL extends reply(24029, { allAward: [PropAwardSocketVo] }) {}
