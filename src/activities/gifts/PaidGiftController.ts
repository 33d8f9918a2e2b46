/*
 * Joins each row of gifts to its manager and makes a controller class of the pair. The Manager
 * must be the one built from the same row, because the claim event is heard on its channel and the
 * gifts are kept in it. Gifts of a week and of a month also get an icon, a gate and the pictures
 * of their window.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { PaidGiftBaseController } from './PaidGiftBaseController';
import * as row from './PaidGiftConst';
import * as manager from './PaidGiftManager';
import { WeekGiftBaseController } from './WeekGiftBaseController';

/**
 * Its base starts a PaidGiftBaseController for the same copy, so nothing else has to take in these
 * messages.
 */
export class WeekGiftController extends forCopy(WeekGiftBaseController, {
  ...row.WEEK_GIFT,
  Manager: manager.WeekGiftManager,
  sortId: ActivityIconConst.SORT_ID_WEEK_GIFT,
  funcOpenId: FunctionOpenConst.FUNOPEN_WEEK_GIFT,
  title: 'activitySkin_json.title_5_png',
  headerUrl: UrlManager.getActivityHeadBg('weekGiftBg'),
}) {}
export class MonthGiftController extends forCopy(WeekGiftBaseController, {
  ...row.MONTH_GIFT,
  Manager: manager.MonthGiftManager,
  sortId: ActivityIconConst.SORT_ID_MONTH_GIFT,
  funcOpenId: FunctionOpenConst.FUNOPEN_MONTH_GIFT,
  title: 'activitySkin_json.title_6_png',
  headerUrl: UrlManager.getActivityHeadBg('monthGiftBg'),
}) {}

/**
 * It needs only the messages: the icon and the window belong to the hub, where the gifts are one
 * page.
 */
export class NationalGiftController extends forCopy(PaidGiftBaseController, {
  ...row.NATIONAL_GIFT,
  Manager: manager.NationalGiftManager,
}) {}
export class DoubleTwelveGiftController extends forCopy(PaidGiftBaseController, {
  ...row.DOUBLE_TWELVE_GIFT,
  Manager: manager.DoubleTwelveGiftManager,
}) {}

/** Those with an icon of their own, by the names of their screens; the hubs start the others. */
export const GIFTS_WITH_ICON = { weekGift: WeekGiftController, monthGift: MonthGiftController };
