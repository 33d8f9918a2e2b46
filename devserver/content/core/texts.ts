import type { Table } from '../types';

/** Rows of the table `language`: id -> text. */
export const coreTexts: Table = {};

/** Rows of the table `sys_param`: id -> { num }. */
export const coreParams: Table = { 1236: { num: 12 } };
