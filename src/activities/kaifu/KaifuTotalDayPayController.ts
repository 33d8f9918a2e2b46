/*
 * Makes one controller class for the day tab of each hub, by binding the shared day tier
 * controller to a row with its manager added. The classes have no code of their own: behaviour
 * comes from the base, and the differences come from the row. KaifuActivityController hands each
 * of them to the hub of the same number.
 */
import { forCopy } from '#core/lib/forCopy';
import { DayTierBaseController } from '../dayTiers/DayTierBaseController';
import * as row from './KaifuTotalDayPayConst';
import * as manager from './KaifuTotalDayPayManager';

/**
 * The manager is joined to the row here, as the manager modules import the rows and the rows could
 * not import them back without a circle.
 */
export class KaiFuTotalDayPayController extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY,
  Manager: manager.KaiFuTotalDayPayManager,
}) {}
/**
 * Follows straight after the first, as there is no hub 2. Its row is the one with the messages of
 * the month.
 */
export class KaiFuTotalDayPayController_3 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_3,
  Manager: manager.KaiFuTotalDayPayManager_3,
}) {}
export class KaiFuTotalDayPayController_4 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_4,
  Manager: manager.KaiFuTotalDayPayManager_4,
}) {}
export class KaiFuTotalDayPayController_5 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_5,
  Manager: manager.KaiFuTotalDayPayManager_5,
}) {}
export class KaiFuTotalDayPayController_6 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_6,
  Manager: manager.KaiFuTotalDayPayManager_6,
}) {}
export class KaiFuTotalDayPayController_7 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_7,
  Manager: manager.KaiFuTotalDayPayManager_7,
}) {}
/**
 * Row, manager and hub all have the number 8 here, while the total of the same hub is copy 7.
 */
export class KaiFuTotalDayPayController_8 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_8,
  Manager: manager.KaiFuTotalDayPayManager_8,
}) {}
export class KaiFuTotalDayPayController_9 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_9,
  Manager: manager.KaiFuTotalDayPayManager_9,
}) {}
export class KaiFuTotalDayPayController_10 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_10,
  Manager: manager.KaiFuTotalDayPayManager_10,
}) {}
export class KaiFuTotalDayPayController_11 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_11,
  Manager: manager.KaiFuTotalDayPayManager_11,
}) {}
export class KaiFuTotalDayPayController_12 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_12,
  Manager: manager.KaiFuTotalDayPayManager_12,
}) {}
export class KaiFuTotalDayPayController_13 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_13,
  Manager: manager.KaiFuTotalDayPayManager_13,
}) {}
export class KaiFuTotalDayPayController_14 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_14,
  Manager: manager.KaiFuTotalDayPayManager_14,
}) {}
/**
 * Take care to change all three numbers when adding a copy: a row of one number with a manager of
 * another still fits the types.
 */
export class KaiFuTotalDayPayController_15 extends forCopy(DayTierBaseController, {
  ...row.KAIFU_TOTAL_DAY_PAY_15,
  Manager: manager.KaiFuTotalDayPayManager_15,
}) {}
