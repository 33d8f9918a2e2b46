/*
 * Binds the shared controller to each of the five copies by merging a copy's row with the manager
 * of that copy. Views reach their data through `copy.Manager`, so the row and the manager in one
 * class must belong to the same copy, or a window would show one copy's data under another's
 * settings. The closing table is what the feature registers.
 */
import { forCopy } from '#core/lib/forCopy';
import { DayTargetBaseController } from './DayTargetBaseController';
import * as row from './DayTargetConst';
import * as manager from './DayTargetManager';

export class SevenTargetController_1 extends forCopy(DayTargetBaseController, {
  ...row.DAY_TARGET,
  Manager: manager.SevenTargetManager_1,
}) {}
export class SevenTargetController_2 extends forCopy(DayTargetBaseController, {
  ...row.DAY_TARGET_2,
  Manager: manager.SevenTargetManager_2,
}) {}
export class SevenTargetController_3 extends forCopy(DayTargetBaseController, {
  ...row.DAY_TARGET_3,
  Manager: manager.SevenTargetManager_3,
}) {}
export class SevenTargetController_4 extends forCopy(DayTargetBaseController, {
  ...row.DAY_TARGET_4,
  Manager: manager.SevenTargetManager_4,
}) {}
export class SevenTargetController_5 extends forCopy(DayTargetBaseController, {
  ...row.DAY_TARGET_5,
  Manager: manager.SevenTargetManager_5,
}) {}

/** By their screens, in copy order. */
export const DAY_TARGETS = {
  dayTarget: SevenTargetController_1,
  dayTarget_2: SevenTargetController_2,
  dayTarget_3: SevenTargetController_3,
  dayTarget_4: SevenTargetController_4,
  dayTarget_5: SevenTargetController_5,
};
