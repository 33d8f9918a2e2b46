/*
 * Builds the tab tables of the two holidays from one template, so that both have the same tabs and
 * titles and differ only in their activity ids. The tab numbers are the keys, and the hub managers
 * take the finished tables through their `tabs` function.
 */
import { OperationActivityBaseConst as Activity } from '#protocol';
import { word } from '../activityTexts';
import { HubTabs } from '../HubTabs';
import { NATIONAL_YUNYING_ACT_TYPE } from './HolidayTabType';

const { LOGIN, DAILY_PAY, TOTAL_DAY_PAY, TOTAL_PAY, GIFT, EXCHANGE, WELFARE, TOTAL_CONSUME } =
  NATIONAL_YUNYING_ACT_TYPE;

/** The listed activities behind the tabs of one holiday. */
interface HolidayActivities {
  login: number;
  dailyPay: number;
  totalDayPay: number;
  totalPay: number;
  gift: number;
  exchange: number;
}

/**
 * Titles are functions, so a text is looked up when it is asked for and not while the module
 * loads. The welfare has no activity of its own and borrows the exchange's id, so the two open and
 * close together. The total consume has no id at all.
 */
const tabsOf = (ids: HolidayActivities) =>
  new HubTabs({
    [LOGIN]: { title: () => word('login'), activityId: ids.login },
    [DAILY_PAY]: { title: () => word('dailyPay'), activityId: ids.dailyPay },
    [TOTAL_DAY_PAY]: { title: () => word('totalDayPay'), activityId: ids.totalDayPay },
    [TOTAL_PAY]: { title: () => word('totalPay'), activityId: ids.totalPay },
    [GIFT]: { title: () => word('gift'), activityId: ids.gift },
    [EXCHANGE]: { title: () => word('exchange'), activityId: ids.exchange },
    [WELFARE]: { title: () => word('welfare'), activityId: ids.exchange },
    [TOTAL_CONSUME]: { title: () => word('totalConsume') },
  });

export const NationalYunYingActConst = tabsOf({
  login: Activity.NationalLogin,
  dailyPay: Activity.NationalDailyPay,
  totalDayPay: Activity.NationalTotalDayPay,
  totalPay: Activity.NationalTotalPay,
  gift: Activity.NationalGift,
  exchange: Activity.NationalExchange,
});

export const DoubleTwelveYunYingActConst = tabsOf({
  login: Activity.DoubleTwelveLogin,
  dailyPay: Activity.DoubleTwelveDailyPay,
  totalDayPay: Activity.DoubleTwelveTotalDayPay,
  totalPay: Activity.DoubleTwelveTotalPay,
  gift: Activity.DoubleTwelveGift,
  exchange: Activity.DoubleTwelveExchange,
});
