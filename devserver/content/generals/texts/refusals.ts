/*
 * Pairs ten refusals about generals with numeric language ids and gives the Chinese text under the
 * same id, so that a request refused with a member of `REFUSAL` finds its wording in the language
 * table.
 */
import type { Table } from '../../types';

/** The language ids with which the server refuses a request about a general. */
export const REFUSAL = {
  noGeneral: 105301,
  rosterFull: 105302,
  atTop: 105303,
  lowLevel: 105304,
  lowAwaken: 105305,
  badMaterial: 105306,
  badSlot: 105307,
  lowMerit: 105308,
  fetterIncomplete: 105309,
  lowBreakThrough: 105310,
} as const;

/**
 * The texts are listed by hand, so a new member of `REFUSAL` needs its own line here.
 */
export const refusalTexts: Table = {
  [REFUSAL.noGeneral]: '麾下沒有這名武將',
  [REFUSAL.rosterFull]: '武將數量已達上限',
  [REFUSAL.atTop]: '已達上限，無法再提升',
  [REFUSAL.lowLevel]: '武將等級不足',
  [REFUSAL.lowAwaken]: '武將覺醒等級不足',
  [REFUSAL.badMaterial]: '作為材料的武將不符合要求',
  [REFUSAL.badSlot]: '這個欄位現在無法操作',
  [REFUSAL.lowMerit]: '功勳不足',
  [REFUSAL.fetterIncomplete]: '羈絆的武將尚未集齊',
  [REFUSAL.lowBreakThrough]: '武將突破等級不足',
};
