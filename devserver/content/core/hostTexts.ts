import type { Table } from '../types';

/** Texts of the bridge to the host page and the web. */
export const hostTexts: Table = { 100282: '網路請求無法送出' };
