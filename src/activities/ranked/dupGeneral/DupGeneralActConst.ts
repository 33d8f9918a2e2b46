import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import { RankedActConst } from '../RankedActConst';
import type { GiftsRow, RankedRow, RankingRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import type { ExchangeRow } from './exchange/ExchangeRow';

const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_GIFT, PAGE_RANK } = RankedActConst;
const { getDupGeneralActBg } = UrlManager;

/** It ends a little before the window does. */
const showcase = (items: number) => ({ x: 608, y: 326, width: 528, items });

const rank: RankingRow<msg.M_KAIFU_DUP_GENERAL_RANK> = {
  ask: msg.C_KAIFU_DUP_GENERAL_RANK,
  reply: msg.M_KAIFU_DUP_GENERAL_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.times]),
  table: 'dup_general_act_rank',
  form: 'plain',
  unit: 'times',
  seconds: 'seconds_2',
};

const exchange: ExchangeRow = {
  info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE,
  ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID,
  reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID,
  table: 'dup_general_act_exchange',
};

const gifts: GiftsRow = {
  info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO,
  claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN,
  reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN,
  subType: msg.GiftSubType.DUP_GENERAL,
  price: 'price_3',
};

const frame: RankedRow = {
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT,
  openEvent: EventName.OPEN_DUP_GENERAL_ACT_PANEL,
  endText: 'ended_2',
  title: 'dupGeneralAct',
  tabs: [
    rankedTab(PAGE_AWARD, 'dupGeneralAward', getDupGeneralActBg),
    rankedTab(PAGE_EXCHANGE, 'dupGeneralExchange', getDupGeneralActBg),
    rankedTab(PAGE_GIFT, 'dupGeneralGift', getDupGeneralActBg),
    rankedTab(PAGE_RANK, 'dupGeneralRank', getDupGeneralActBg),
  ],
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW),
  rank,
};

/** The activity of the general dungeon. */
export const DUP_GENERAL_ACT = { ...frame, exchange, gifts };

export const DUP_GENERAL_ACT_2: typeof DUP_GENERAL_ACT = {
  ...frame,
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME_2,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT_2,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_2),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_DUP_GENERAL_RANK_2,
    reply: msg.M_KAIFU_DUP_GENERAL_RANK_2,
    table: 'dup_general_act_rank_2',
    unit: 'times_2',
    seconds: 'seconds',
  },
  exchange: {
    info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_2,
    ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_2,
    reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_2,
    table: 'dup_general_act_exchange_2',
  },
  gifts: {
    info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_2,
    claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_2,
    reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_2,
    subType: msg.GiftSubType.DUP_GENERAL_2,
    price: 'price',
  },
};

export const DUP_GENERAL_ACT_3: typeof DUP_GENERAL_ACT = {
  ...frame,
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME_3,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT_3,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_3),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_DUP_GENERAL_RANK_3,
    reply: msg.M_KAIFU_DUP_GENERAL_RANK_3,
    table: 'dup_general_act_rank_3',
    seconds: 'seconds',
  },
  exchange: {
    info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_3,
    ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_3,
    reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_3,
    table: 'dup_general_act_exchange_3',
  },
  gifts: {
    info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_3,
    claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_3,
    reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_3,
    subType: msg.GiftSubType.DUP_GENERAL_3,
    price: 'price',
    hasLimit: true,
  },
};

export const DUP_GENERAL_ACT_4: typeof DUP_GENERAL_ACT = {
  ...frame,
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME_4,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT_4,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_4),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_DUP_GENERAL_RANK_4,
    reply: msg.M_KAIFU_DUP_GENERAL_RANK_4,
    table: 'dup_general_act_rank_4',
    seconds: 'seconds',
  },
  exchange: {
    info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_4,
    ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_4,
    reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_4,
    table: 'dup_general_act_exchange_4',
  },
  gifts: {
    info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_4,
    claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_4,
    reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_4,
    subType: msg.GiftSubType.DUP_GENERAL_4,
    price: 'price',
    hasLimit: true,
  },
};

export const DUP_GENERAL_ACT_5: typeof DUP_GENERAL_ACT = {
  ...frame,
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME_5,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT_5,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_5),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_DUP_GENERAL_RANK_5,
    reply: msg.M_KAIFU_DUP_GENERAL_RANK_5,
    table: 'dup_general_act_rank_5',
    unit: 'times_3',
    seconds: 'seconds',
  },
  exchange: {
    info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_5,
    ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_5,
    reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_5,
    table: 'dup_general_act_exchange_5',
  },
  gifts: {
    info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_5,
    claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_5,
    reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_5,
    subType: msg.GiftSubType.DUP_GENERAL_5,
    price: 'price',
    hasLimit: true,
  },
};

export const DUP_GENERAL_ACT_6: typeof DUP_GENERAL_ACT = {
  ...frame,
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME_6,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_6,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT_6,
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_6),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_DUP_GENERAL_RANK_6,
    reply: msg.M_KAIFU_DUP_GENERAL_RANK_6,
    table: 'dup_general_act_rank_6',
  },
  exchange: {
    info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_6,
    ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_6,
    reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_6,
    table: 'dup_general_act_exchange_6',
  },
  gifts: {
    info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_6,
    claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_6,
    reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_6,
    subType: msg.GiftSubType.DUP_GENERAL_6,
    price: 'price_3',
    hasLimit: true,
  },
};

export const DUP_GENERAL_ACT_7: typeof DUP_GENERAL_ACT = {
  ...frame,
  end: msg.M_KAIFU_DUP_GENERAL_END_TIME_7,
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_7,
  funcOpenId: FunctionOpenConst.FUNOPEN_DUP_GENERAL_ACT_7,
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_7),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_DUP_GENERAL_RANK_7,
    reply: msg.M_KAIFU_DUP_GENERAL_RANK_7,
    table: 'dup_general_act_rank_7',
  },
  exchange: {
    info: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_7,
    ask: msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID_7,
    reply: msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID_7,
    table: 'dup_general_act_exchange_7',
  },
  gifts: {
    info: msg.M_KAIFU_DUP_GENERAL_GIFT_INFO_7,
    claim: msg.C_KAIFU_DUP_GENERAL_GIFT_GAIN_7,
    reply: msg.M_KAIFU_DUP_GENERAL_GIFT_GAIN_7,
    subType: msg.GiftSubType.DUP_GENERAL_7,
    price: 'price_3',
    hasLimit: true,
  },
};
