/*
 * Makes one controller class for each copy of the daily pay, by binding the shared base to a row
 * with its manager added. The row tells the controller which messages to register for, and the
 * manager holds the state they bring. The base passes the same joined value on to the tier
 * controller and the window, so all three work on one copy.
 */
import { forCopy } from '#core/lib/forCopy';
import { KaifuDailyPayBaseController } from './KaifuDailyPayBaseController';
import * as row from './KaifuDailyPayConst';
import * as manager from './KaifuDailyPayManager';

/**
 * Manager is added here and not in the row, because the manager classes are themselves built from
 * the rows at load.
 */
export class KaifuDailyPayController extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY,
  Manager: manager.KaifuDailyPayManager,
}) {}
/**
 * Row and manager must have the same number. With another manager, the controller would hear the
 * messages of one copy and show the icon by the state of another.
 */
export class KaifuDailyPayController_2 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_2,
  Manager: manager.KaifuDailyPayManager_2,
}) {}
export class KaifuDailyPayController_3 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_3,
  Manager: manager.KaifuDailyPayManager_3,
}) {}
export class KaifuDailyPayController_4 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_4,
  Manager: manager.KaifuDailyPayManager_4,
}) {}
export class KaifuDailyPayController_5 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_5,
  Manager: manager.KaifuDailyPayManager_5,
}) {}
export class KaifuDailyPayController_6 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_6,
  Manager: manager.KaifuDailyPayManager_6,
}) {}
export class KaifuDailyPayController_7 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_7,
  Manager: manager.KaifuDailyPayManager_7,
}) {}
export class KaifuDailyPayController_8 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_8,
  Manager: manager.KaifuDailyPayManager_8,
}) {}
export class KaifuDailyPayController_9 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_9,
  Manager: manager.KaifuDailyPayManager_9,
}) {}
/**
 * A further copy needs a row, a manager, a class here and an entry in the map below.
 */
export class KaifuDailyPayController_10 extends forCopy(KaifuDailyPayBaseController, {
  ...row.KAIFU_DAILY_PAY_10,
  Manager: manager.KaifuDailyPayManager_10,
}) {}

/** By their screens, in copy order. */
export const KAIFU_DAILY_PAYS = {
  kaifuDailyPay: KaifuDailyPayController,
  kaifuDailyPay_2: KaifuDailyPayController_2,
  kaifuDailyPay_3: KaifuDailyPayController_3,
  kaifuDailyPay_4: KaifuDailyPayController_4,
  kaifuDailyPay_5: KaifuDailyPayController_5,
  kaifuDailyPay_6: KaifuDailyPayController_6,
  kaifuDailyPay_7: KaifuDailyPayController_7,
  kaifuDailyPay_8: KaifuDailyPayController_8,
  kaifuDailyPay_9: KaifuDailyPayController_9,
  kaifuDailyPay_10: KaifuDailyPayController_10,
};
