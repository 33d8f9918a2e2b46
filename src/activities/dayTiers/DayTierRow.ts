import type { ReplyClass, RequestClass } from '#core/codec/index';
import type { DataEventType } from '#engine';
import type { C_GAIN_PAY_DAY_ACC_AWARD, M_GAIN_PAY_DAY_ACC_AWARD, M_PAY_DAY_ACC_INFO } from '#protocol';
import type { TierListRow } from '../tiers/TierListManager';
import type { DayTierBaseManager } from './DayTierBaseManager';

/** An activity in which the days with a recharge reach tiers: the row of one copy. */
export interface DayTierRow extends TierListRow {
  info: ReplyClass<M_PAY_DAY_ACC_INFO>;
  claim: RequestClass<C_GAIN_PAY_DAY_ACC_AWARD>;
  reply: ReplyClass<M_GAIN_PAY_DAY_ACC_AWARD>;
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
