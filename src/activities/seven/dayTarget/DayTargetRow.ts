import type { DAY_TARGET_COPIES } from '#protocol/activityCopies';
import type { DayTargetBaseManager } from './DayTargetBaseManager';

type Messages = (typeof DAY_TARGET_COPIES)[1];

/** One copy of the day targets. */
export interface DayTargetRow extends Messages {
  sortId: number;
  /** The names of its configuration tables. */
  targetTable: string;
  giftTable: string;
}

/** The row of a copy's controller and views. */
export interface DayTargetCopy extends DayTargetRow {
  Manager: { getInstance(): DayTargetBaseManager };
}
