import type { DataEventType } from '#engine';
import type { TOTAL_DAY_PAY_COPIES } from '#protocol/activityCopies';
import type { TierListRow } from '../tiers/TierListManager';
import type { DayTierBaseManager } from './DayTierBaseManager';

type Messages = (typeof TOTAL_DAY_PAY_COPIES)[1];

/** An activity in which the days with a recharge reach tiers: the row of one copy. */
export interface DayTierRow extends TierListRow, Messages {
  events: {
    /** The page asks for a tier. */
    claim: DataEventType<{ id: number }>;
    /** The activity's state is new. */
    update: DataEventType;
    /** A tier was granted; its new state follows. */
    award: DataEventType;
  };
  tab: number;
  look: {
    countdownY: number;
    list: { y: number; height: number };
    /** There is a button that explains it. */
    hasHelp?: boolean;
  };
}

/** The row of a copy's controller and views. */
export interface DayTierCopy extends DayTierRow {
  Manager: { getInstance(): DayTierBaseManager };
}
