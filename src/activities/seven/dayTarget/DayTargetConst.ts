/*
 * Builds the five rows that tell the copies of the day targets apart. Each spreads the protocol's
 * entry for its copy number and adds the sort id of its icon and the names of its target and gift
 * tables. The table names have to differ between rows, because the feature registers its table
 * parsers under them and a repeated name would replace the earlier parser.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { DAY_TARGET_COPIES } from '#protocol/activityCopies';
import type { DayTargetRow } from './DayTargetRow';

export const DAY_TARGET: DayTargetRow = {
  ...DAY_TARGET_COPIES[1],
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET,
  targetTable: 'seven_target_1',
  giftTable: 'seven_target_gift_1',
};

export const DAY_TARGET_2: DayTargetRow = {
  ...DAY_TARGET_COPIES[2],
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_2,
  targetTable: 'seven_target_2',
  giftTable: 'seven_target_gift_2',
};

export const DAY_TARGET_3: DayTargetRow = {
  ...DAY_TARGET_COPIES[3],
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_3,
  targetTable: 'seven_target_3',
  giftTable: 'seven_target_gift_3',
};

export const DAY_TARGET_4: DayTargetRow = {
  ...DAY_TARGET_COPIES[4],
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_4,
  targetTable: 'seven_target_4',
  giftTable: 'seven_target_gift_4',
};

export const DAY_TARGET_5: DayTargetRow = {
  ...DAY_TARGET_COPIES[5],
  sortId: ActivityIconConst.SORT_ID_DAY_TARGET_5,
  targetTable: 'seven_target_5',
  giftTable: 'seven_target_gift_5',
};
