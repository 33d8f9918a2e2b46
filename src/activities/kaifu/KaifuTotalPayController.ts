/*
 * Makes one controller class for each copy of the total, by binding the shared tier controller to
 * a row with its manager added. KaifuActivityController then gives each to a hub. The numbers are
 * those of the totals, so row and manager agree here, while the hub may have a higher number.
 */
import { forCopy } from '#core/lib/forCopy';
import { TierBaseController } from '../tiers/TierBaseController';
import * as row from './KaifuTotalPayConst';
import * as manager from './KaifuTotalPayManager';

export class KaiFuTotalPayController extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY,
  Manager: manager.KaiFuTotalPayManager,
}) {}
/**
 * Hub 4 uses this one; up to copy 6 the hub and the total still have the same number.
 */
export class KaiFuTotalPayController_4 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_4,
  Manager: manager.KaiFuTotalPayManager_4,
}) {}
export class KaiFuTotalPayController_5 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_5,
  Manager: manager.KaiFuTotalPayManager_5,
}) {}
export class KaiFuTotalPayController_6 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_6,
  Manager: manager.KaiFuTotalPayManager_6,
}) {}
/**
 * Goes to hub 8, as hub 7 has no total.
 */
export class KaiFuTotalPayController_7 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_7,
  Manager: manager.KaiFuTotalPayManager_7,
}) {}
export class KaiFuTotalPayController_8 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_8,
  Manager: manager.KaiFuTotalPayManager_8,
}) {}
/**
 * Goes to hub 11, since hub 10 has no total either.
 */
export class KaiFuTotalPayController_9 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_9,
  Manager: manager.KaiFuTotalPayManager_9,
}) {}
export class KaiFuTotalPayController_10 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_10,
  Manager: manager.KaiFuTotalPayManager_10,
}) {}
export class KaiFuTotalPayController_11 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_11,
  Manager: manager.KaiFuTotalPayManager_11,
}) {}
export class KaiFuTotalPayController_12 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_12,
  Manager: manager.KaiFuTotalPayManager_12,
}) {}
/**
 * The last copy, used by hub 15.
 */
export class KaiFuTotalPayController_13 extends forCopy(TierBaseController, {
  ...row.KAIFU_TOTAL_PAY_13,
  Manager: manager.KaiFuTotalPayManager_13,
}) {}
