/*
 * Wires up the hubs of the two holidays. Each class is the shared hub controller with a row that
 * ties together a manager, an icon, the listed activities, an open event, the tabs' controllers
 * and their pages. A page gets the `copy` of the controller that serves its tab, read from the
 * prototype, so both work with the same messages and the same manager. The open event may carry a
 * tab number, which the base controller hands to `openPanel`.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { OperationActivityBaseConst as Activity } from '#protocol';
import * as day from '../dayTiers/DayTierController';
import { TotalDayPayPanel } from '../dayTiers/TotalDayPayPanel';
import { NationalGiftPanel } from '../gifts/NationalGiftPanel';
import * as gift from '../gifts/PaidGiftController';
import * as tier from '../tiers/TierController';
import { TotalPayPanel } from '../tiers/TotalPayPanel';
import * as exchange from './exchange/NationalExchangeController';
import { NationalExchangePanel } from './exchange/NationalExchangePanel';
import { HolidayHubBaseController } from './HolidayHubBaseController';
import { NATIONAL_YUNYING_ACT_TYPE } from './HolidayTabType';
import * as login from './login/NationalLoginController';
import { NationalLoginPanel } from './login/NationalLoginPanel';
import { NationalWelfarePanel } from './NationalWelfarePanel';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from './NationalYunYingActManager';

/**
 * The total consume is left out: its tab is never open, so it needs no page.
 */
const { LOGIN, DAILY_PAY, TOTAL_DAY_PAY, TOTAL_PAY, GIFT, EXCHANGE, WELFARE } = NATIONAL_YUNYING_ACT_TYPE;

/**
 * A further tab needs its activity id in the tab table and in `activityIds`, its controller in
 * `controllers` and its page in `pages`. The welfare has only a page, since it goes by the
 * exchange's id and asks the server for nothing. The daily pay and the total pay share one panel
 * class and differ by their copy alone.
 */
export class NationalYunYingActController extends forCopy(HolidayHubBaseController, {
  Manager: NationalYunYingActManager,
  sortId: ActivityIconConst.SORT_ID_NATIONAL_ACT,
  resId: ActivityIconConst.RES_ID_NATIONAL_ACT,
  activityIds: [
    Activity.NationalLogin,
    Activity.NationalTotalPay,
    Activity.NationalTotalDayPay,
    Activity.NationalDailyPay,
    Activity.NationalGift,
    Activity.NationalExchange,
  ],
  openEvent: EventName.OPEN_NATIONAL_ACT_PANEL,
  firstTab: LOGIN,
  controllers: [
    tier.NationalTotalPayController,
    tier.NationalDailyPayController,
    day.NationalTotalDayPayController,
    gift.NationalGiftController,
    exchange.NationalExchangeController,
    login.NationalLoginController,
  ],
  pages: {
    [LOGIN]: forCopy(NationalLoginPanel, login.NationalLoginController.prototype.copy),
    [DAILY_PAY]: forCopy(TotalPayPanel, tier.NationalDailyPayController.prototype.copy),
    [TOTAL_DAY_PAY]: forCopy(TotalDayPayPanel, day.NationalTotalDayPayController.prototype.copy),
    [TOTAL_PAY]: forCopy(TotalPayPanel, tier.NationalTotalPayController.prototype.copy),
    [GIFT]: forCopy(NationalGiftPanel, gift.NationalGiftController.prototype.copy),
    [EXCHANGE]: forCopy(NationalExchangePanel, exchange.NationalExchangeController.prototype.copy),
    [WELFARE]: forCopy(NationalWelfarePanel, { exchangeId: Activity.NationalExchange }),
  },
  title: 'activitySkin_json.title_2_png',
  // A function, so the address is built when it is asked for and not while the module loads.
  headerUrl: () => UrlManager.getActivityHeadBg('nationalDay'),
}) {}

/**
 * The same panels as for the national day, each with the copy of a Double Twelve controller. The
 * two holidays must not be mixed in a row: an exchange page with the national-day copy would list
 * that holiday's exchanges and put its requests to that holiday's manager.
 */
export class DoubleTwelveYunYingActController extends forCopy(HolidayHubBaseController, {
  Manager: DoubleTwelveYunYingActManager,
  sortId: ActivityIconConst.SORT_ID_DOUBLE_TWELVE_ACT,
  resId: ActivityIconConst.RES_ID_DOUBLE_TWELVE_ACT,
  activityIds: [
    Activity.DoubleTwelveLogin,
    Activity.DoubleTwelveTotalPay,
    Activity.DoubleTwelveTotalDayPay,
    Activity.DoubleTwelveDailyPay,
    Activity.DoubleTwelveGift,
    Activity.DoubleTwelveExchange,
  ],
  openEvent: EventName.OPEN_DOUBLE_TWELVE_ACT_PANEL,
  firstTab: LOGIN,
  controllers: [
    tier.DoubleTwelveTotalPayController,
    tier.DoubleTwelveDailyPayController,
    day.DoubleTwelveTotalDayPayController,
    gift.DoubleTwelveGiftController,
    exchange.DoubleTwelveExchangeController,
    login.DoubleTwelveLoginController,
  ],
  pages: {
    [LOGIN]: forCopy(NationalLoginPanel, login.DoubleTwelveLoginController.prototype.copy),
    [DAILY_PAY]: forCopy(TotalPayPanel, tier.DoubleTwelveDailyPayController.prototype.copy),
    [TOTAL_DAY_PAY]: forCopy(TotalDayPayPanel, day.DoubleTwelveTotalDayPayController.prototype.copy),
    [TOTAL_PAY]: forCopy(TotalPayPanel, tier.DoubleTwelveTotalPayController.prototype.copy),
    [GIFT]: forCopy(NationalGiftPanel, gift.DoubleTwelveGiftController.prototype.copy),
    [EXCHANGE]: forCopy(NationalExchangePanel, exchange.DoubleTwelveExchangeController.prototype.copy),
    [WELFARE]: forCopy(NationalWelfarePanel, { exchangeId: Activity.DoubleTwelveExchange }),
  },
  title: 'activitySkin_json.title_3_png',
  headerUrl: () => UrlManager.getActivityHeadBg('doubleTwelve'),
}) {}
