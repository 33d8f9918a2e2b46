import type { ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_NATIONAL_DAY_ACT_LOGIN_AWARD,
  M_NATIONAL_DAY_ACT_LOGIN_AWARD,
  M_NATIONAL_DAY_ACT_LOGIN_INFO,
} from '#protocol';
import type { DayCardLook } from '#welfare/shared/DayCardBase';
import type { NationalLoginBaseManager } from './NationalLoginBaseManager';

/** The login days of one holiday. */
export interface LoginRow {
  info: ReplyClass<M_NATIONAL_DAY_ACT_LOGIN_INFO>;
  claim: RequestClass<C_NATIONAL_DAY_ACT_LOGIN_AWARD>;
  reply: ReplyClass<M_NATIONAL_DAY_ACT_LOGIN_AWARD>;
  activityId: number;
  card: DayCardLook;
}

/** The row of a copy's controller and views. */
export interface LoginCopy extends LoginRow {
  Manager: { getInstance(): NationalLoginBaseManager };
}
