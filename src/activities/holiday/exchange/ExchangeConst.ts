/*
 * Joins the messages of each holiday's exchange with its activity id and pictures. The manager is
 * missing from the rows on purpose of order: managers import this module, and the controllers add
 * them.
 */
import { OperationActivityBaseConst } from '#protocol';
import { HOLIDAY_COPIES } from '#protocol/activityCopies';
import type { ExchangeRow } from './ExchangeRow';

export const NATIONAL_EXCHANGE: ExchangeRow = {
  ...HOLIDAY_COPIES.NATIONAL_DAY.exchange,
  activityId: OperationActivityBaseConst.NationalExchange,
  itemBg: 'nationalDaySkin_json.exchange_item_png',
  linkBg: 'nationalDaySkin_json.preLinkBg_png',
};

export const DOUBLE_TWELVE_EXCHANGE: ExchangeRow = {
  ...HOLIDAY_COPIES.DOUBLE_TWELVE.exchange,
  activityId: OperationActivityBaseConst.DoubleTwelveExchange,
  itemBg: 'doubleTwelveSkin_json.exchange_item_png',
  linkBg: 'doubleTwelveSkin_json.preLinkBg_png',
};
