import {
  C_DOUBLE_TWELVE_EXCHANGE_GAIN,
  C_NATIONAL_DAY_EXCHANGE_GAIN,
  M_DOUBLE_TWELVE_EXCHANGE_GAIN,
  M_DOUBLE_TWELVE_EXCHANGE_INFO,
  M_NATIONAL_DAY_EXCHANGE_GAIN,
  M_NATIONAL_DAY_EXCHANGE_INFO,
  OperationActivityBaseConst,
} from '#protocol';
import type { ExchangeRow } from './ExchangeRow';

export const NATIONAL_EXCHANGE: ExchangeRow = {
  info: M_NATIONAL_DAY_EXCHANGE_INFO,
  claim: C_NATIONAL_DAY_EXCHANGE_GAIN,
  reply: M_NATIONAL_DAY_EXCHANGE_GAIN,
  activityId: OperationActivityBaseConst.NationalExchange,
  itemBg: 'nationalDaySkin_json.exchange_item_png',
  linkBg: 'nationalDaySkin_json.preLinkBg_png',
};

export const DOUBLE_TWELVE_EXCHANGE: ExchangeRow = {
  info: M_DOUBLE_TWELVE_EXCHANGE_INFO,
  claim: C_DOUBLE_TWELVE_EXCHANGE_GAIN,
  reply: M_DOUBLE_TWELVE_EXCHANGE_GAIN,
  activityId: OperationActivityBaseConst.DoubleTwelveExchange,
  itemBg: 'doubleTwelveSkin_json.exchange_item_png',
  linkBg: 'doubleTwelveSkin_json.preLinkBg_png',
};
