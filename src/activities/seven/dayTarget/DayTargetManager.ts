/*
 * Gives each copy of the day targets a manager class of its own, bound to its row, so that day,
 * targets, claims and bought gifts are kept per copy.
 */
import { forCopy } from '#core/lib/forCopy';
import { DayTargetBaseManager } from './DayTargetBaseManager';
import * as row from './DayTargetConst';

export class SevenTargetManager_1 extends forCopy(DayTargetBaseManager, row.DAY_TARGET) {}
export class SevenTargetManager_2 extends forCopy(DayTargetBaseManager, row.DAY_TARGET_2) {}
export class SevenTargetManager_3 extends forCopy(DayTargetBaseManager, row.DAY_TARGET_3) {}
export class SevenTargetManager_4 extends forCopy(DayTargetBaseManager, row.DAY_TARGET_4) {}
export class SevenTargetManager_5 extends forCopy(DayTargetBaseManager, row.DAY_TARGET_5) {}
