import type { HOLIDAY_COPIES } from '#protocol/activityCopies';
import type { DayCardLook } from '#welfare/shared/DayCardBase';
import type { NationalLoginBaseManager } from './NationalLoginBaseManager';

type Messages = (typeof HOLIDAY_COPIES)['NATIONAL_DAY']['login'];

/** The login days of one holiday. */
export interface LoginRow extends Messages {
  activityId: number;
  card: DayCardLook;
}

/** The row of a copy's controller and views. */
export interface LoginCopy extends LoginRow {
  Manager: { getInstance(): NationalLoginBaseManager };
}
