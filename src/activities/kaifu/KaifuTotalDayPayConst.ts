/*
 * Describes the day tab of each hub as a row for the shared day tier classes. The first row holds
 * the events, the tab number and the look, and the others spread it and replace the messages. The
 * look is a fresh object with hasHelp turned off, so TOTAL_DAY_PAY itself is not changed.
 */
import { eventType } from '#engine';
import { TOTAL_DAY_PAY_COPIES } from '#protocol/activityCopies';
import { TOTAL_DAY_PAY } from '../dayTiers/DayTierConst';
import type { DayTierRow } from '../dayTiers/DayTierRow';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';

/** The first copy has the messages with the suffix 2, the third those of the month. */
export const KAIFU_TOTAL_DAY_PAY: DayTierRow = {
  ...TOTAL_DAY_PAY_COPIES[2],
  events: {
    claim: eventType('REQ_REC_KAIFU_TOTAL_DAY_PAY'),
    update: eventType('UPDATE_KAIFU_TOTAL_DAY_PAY_PANEL'),
    award: eventType('UPDATE_KAIFU_TOTAL_DAY_PAY_AWARD'),
  },
  tab: KAIFU_ACTIVITY_TYPE.TOTAL_DAY_PAY,
  checksIcon: true,
  look: { ...TOTAL_DAY_PAY.look, hasHelp: false },
};

/**
 * The one row whose messages are not found by a number. The copy is spread last so that its
 * messages win over those of the first row.
 */
export const KAIFU_TOTAL_DAY_PAY_3: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES.MONTH };
/**
 * From here on the number of the row is also the number of its messages. Events and look stay
 * those of the first row, so a change there reaches all the hubs.
 */
export const KAIFU_TOTAL_DAY_PAY_4: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[4] };
export const KAIFU_TOTAL_DAY_PAY_5: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[5] };
export const KAIFU_TOTAL_DAY_PAY_6: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[6] };
export const KAIFU_TOTAL_DAY_PAY_7: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[7] };
export const KAIFU_TOTAL_DAY_PAY_8: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[8] };
export const KAIFU_TOTAL_DAY_PAY_9: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[9] };
export const KAIFU_TOTAL_DAY_PAY_10: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[10] };
export const KAIFU_TOTAL_DAY_PAY_11: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[11] };
export const KAIFU_TOTAL_DAY_PAY_12: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[12] };
export const KAIFU_TOTAL_DAY_PAY_13: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[13] };
export const KAIFU_TOTAL_DAY_PAY_14: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[14] };
export const KAIFU_TOTAL_DAY_PAY_15: DayTierRow = { ...KAIFU_TOTAL_DAY_PAY, ...TOTAL_DAY_PAY_COPIES[15] };
