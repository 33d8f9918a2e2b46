/*
 * Builds the jump links listed for each id, taking the button names from one shared table.
 */
import type { WaysRow } from './rows';

/** Jump codes, and their names on a button. */
const SCREENS = {
  301: '儲值',
  500: '酒館',
  601: '競技場',
  709: '討伐',
  711: '割據',
  808: '經驗副本',
  1101: '征戰天下',
  1603: '裝備商城',
  1607: '商城',
  1701: '將魂商店',
  1702: '坐騎商店',
  3101: '徵收',
  114514: '儲值活動',
};

/**
 * Keeps the order given: `from(3101, 1101)` yields 徵收, then 征戰天下. The parameter type admits only
 * keys of `SCREENS`, so an unknown code fails to compile.
 */
const from = (...codes: (keyof typeof SCREENS)[]): WaysRow => ({
  link: codes.map((code) => ({ jump_id: code, jump_name: SCREENS[code] })),
});

export const waysRows: Record<number, WaysRow> = {
  100001: from(301, 114514),
  100002: from(3101, 1101),
  100003: from(3101, 1607),
  100004: from(601),
  110001: from(808, 1607),
  110002: from(808, 1607),
  110003: from(808),
  110011: from(1702),
  130001: from(1101, 1603),
  130002: from(1607),
  130003: from(1607),
  130004: from(1101, 1701),
  131002: from(709),
  131003: from(711),
  133007: from(1607, 114514),
  141010: from(500, 1701),
  154001: from(1603),
};
