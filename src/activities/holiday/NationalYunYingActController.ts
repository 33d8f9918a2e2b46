import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { OperationActivityBaseConst as Activity } from '#protocol';
import * as tier from '../tiers/TierController';
import { TotalPayPanel } from '../tiers/TotalPayPanel';
import { HolidayHubBaseController } from './HolidayHubBaseController';
import { NATIONAL_YUNYING_ACT_TYPE } from './HolidayTabType';
import { NationalWelfarePanel } from './NationalWelfarePanel';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from './NationalYunYingActManager';

const { LOGIN, DAILY_PAY, TOTAL_PAY, WELFARE } = NATIONAL_YUNYING_ACT_TYPE;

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
  controllers: [tier.NationalTotalPayController, tier.NationalDailyPayController],
  pages: {
    [DAILY_PAY]: forCopy(TotalPayPanel, tier.NationalDailyPayController.prototype.copy),
    [TOTAL_PAY]: forCopy(TotalPayPanel, tier.NationalTotalPayController.prototype.copy),
    [WELFARE]: forCopy(NationalWelfarePanel, { exchangeId: Activity.NationalExchange }),
  },
  title: 'activitySkin_json.title_2_png',
  headerUrl: () => UrlManager.getActivityHeadBg('nationalDay'),
}) {}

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
  controllers: [tier.DoubleTwelveTotalPayController, tier.DoubleTwelveDailyPayController],
  pages: {
    [DAILY_PAY]: forCopy(TotalPayPanel, tier.DoubleTwelveDailyPayController.prototype.copy),
    [TOTAL_PAY]: forCopy(TotalPayPanel, tier.DoubleTwelveTotalPayController.prototype.copy),
    [WELFARE]: forCopy(NationalWelfarePanel, { exchangeId: Activity.DoubleTwelveExchange }),
  },
  title: 'activitySkin_json.title_3_png',
  headerUrl: () => UrlManager.getActivityHeadBg('doubleTwelve'),
}) {}
