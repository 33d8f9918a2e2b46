/*
 * Describes the total tab of the hubs that have one, as rows for the shared tier classes. The
 * first row lays the messages, events and tab number over PAID_TOTAL, and the others take that row
 * and replace the messages.
 */
import { eventType } from '#engine';
import { TOTAL_PAY_COPIES } from '#protocol/activityCopies';
import { PAID_TOTAL, type TotalPayRow } from '../tiers/TierConst';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';

/** The first copy has the messages with the suffix 2; the others have those of their own number. */
export const KAIFU_TOTAL_PAY: TotalPayRow = {
  ...PAID_TOTAL,
  ...TOTAL_PAY_COPIES[2],
  events: {
    claim: eventType('REQ_REC_KAIFU_TOTAL_PAY'),
    update: eventType('UPDATE_KAIFU_TOTAL_PAY_PANEL'),
    award: eventType('UPDATE_KAIFU_TOTAL_PAY_AWARD'),
  },
  tab: KAIFU_ACTIVITY_TYPE.TOTAL_PAY,
  checksIcon: true,
};

/**
 * Copies 2 and 3 do not exist here. The messages come last in the spread, so they win over those
 * of the first row.
 */
export const KAIFU_TOTAL_PAY_4: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[4] };
export const KAIFU_TOTAL_PAY_5: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[5] };
export const KAIFU_TOTAL_PAY_6: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[6] };
/**
 * The number is that of the total and its messages, not of the hub: this row belongs to hub 8.
 */
export const KAIFU_TOTAL_PAY_7: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[7] };
export const KAIFU_TOTAL_PAY_8: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[8] };
export const KAIFU_TOTAL_PAY_9: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[9] };
export const KAIFU_TOTAL_PAY_10: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[10] };
export const KAIFU_TOTAL_PAY_11: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[11] };
export const KAIFU_TOTAL_PAY_12: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[12] };
export const KAIFU_TOTAL_PAY_13: TotalPayRow = { ...KAIFU_TOTAL_PAY, ...TOTAL_PAY_COPIES[13] };
