import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import { RankedActConst } from '../RankedActConst';
import type { RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { TIME_TIER } from '../tiers/tierLooks';
import type { ShopRow } from './shop/ShopRow';
import * as wheel from './wheel/TravelWheelConst';

const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_RANK, PAGE_ROLL, PAGE_SHOP } = RankedActConst;
const { getTravelActBg } = UrlManager;
const FULL = { height: 610 };

const showcase = (items: number, marked: number) => ({
  x: 390,
  y: 355,
  width: 656,
  items,
  marked,
  caption: { text: 'travelCaption', x: 394, y: 313 } as const,
});

const rank: RankingRow<msg.M_GENERAL_JOURNEY_RANK> = {
  ask: msg.C_GENERAL_JOURNEY_RANK,
  reply: msg.M_GENERAL_JOURNEY_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.joinTime]),
  table: 'travel_act_rank',
  form: 'duration',
  seconds: 'seconds',
};

const tiers: TiersRow<msg.M_GENERAL_JOURNEY_EXCHANGE> = {
  info: msg.M_GENERAL_JOURNEY_EXCHANGE,
  read: ({ totalJoinTime, hadGainList }) => ({ total: totalJoinTime, claimed: hadGainList }),
  claim: msg.C_EXCHANGE_JOURNEY_ID,
  reply: msg.M_EXCHANGE_JOURNEY_ID,
  table: 'travel_act_exchange',
  form: 'hours',
  texts: ['travelTier', 'hoursTarget'],
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_TRAVEL_PANEL),
  look: TIME_TIER,
};

const shop: ShopRow = {
  info: msg.M_GENERAL_JOURNEY_SHOP,
  buy: msg.C_BUY_GENERAL_SHOP,
  bought: msg.M_BUY_GENERAL_SHOP,
  score: 'shopScore',
};

const frame: RankedRow = {
  end: msg.M_GENERAL_JOURNEY_END_TIME,
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_TRAVEL_ACT,
  openEvent: EventName.OPEN_TRAVEL_ACT_PANEL,
  endText: 'ended',
  title: 'travelAct',
  tabs: [
    rankedTab(PAGE_ROLL, 'travelRoll', getTravelActBg, FULL),
    { page: PAGE_SHOP, title: 'travelShop' },
    rankedTab(PAGE_AWARD, 'travelAward', getTravelActBg, FULL),
    rankedTab(PAGE_EXCHANGE, 'travelExchange', getTravelActBg),
    { ...rankedTab(PAGE_RANK, 'travelRank', getTravelActBg), needsRank: true },
  ],
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW, SysParamConst.TRAVEL_ACT_STATE),
  rank,
};

/** The activity of the journeys. */
export const TRAVEL_ACT = { ...frame, tiers, shop, wheel: wheel.TRAVEL_WHEEL };

/** It has the showcase of the first. */
export const TRAVEL_ACT_2: typeof TRAVEL_ACT = {
  ...frame,
  end: msg.M_GENERAL_JOURNEY_END_TIME_2,
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_TRAVEL_ACT_2,
  rank: {
    ...rank,
    ask: msg.C_GENERAL_JOURNEY_RANK_2,
    reply: msg.M_GENERAL_JOURNEY_RANK_2,
    table: 'travel_act_rank_2',
  },
  tiers: {
    ...tiers,
    info: msg.M_GENERAL_JOURNEY_EXCHANGE_2,
    claim: msg.C_EXCHANGE_JOURNEY_ID_2,
    reply: msg.M_EXCHANGE_JOURNEY_ID_2,
    table: 'travel_act_exchange_2',
    texts: ['travelTier', 'hoursTarget_2'],
  },
  shop: {
    ...shop,
    info: msg.M_GENERAL_JOURNEY_SHOP_2,
    buy: msg.C_BUY_GENERAL_SHOP_2,
    bought: msg.M_BUY_GENERAL_SHOP_2,
    score: 'shopScore_2',
  },
  wheel: wheel.TRAVEL_WHEEL_2,
};

export const TRAVEL_ACT_3: typeof TRAVEL_ACT = {
  ...frame,
  end: msg.M_GENERAL_JOURNEY_END_TIME_3,
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_TRAVEL_ACT_3,
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_3, SysParamConst.TRAVEL_ACT_STATE_3),
  rank: {
    ...rank,
    ask: msg.C_GENERAL_JOURNEY_RANK_3,
    reply: msg.M_GENERAL_JOURNEY_RANK_3,
    table: 'travel_act_rank_3',
  },
  tiers: {
    ...tiers,
    info: msg.M_GENERAL_JOURNEY_EXCHANGE_3,
    claim: msg.C_EXCHANGE_JOURNEY_ID_3,
    reply: msg.M_EXCHANGE_JOURNEY_ID_3,
    table: 'travel_act_exchange_3',
    texts: ['travelTier', 'hoursTarget_2'],
  },
  shop: {
    ...shop,
    info: msg.M_GENERAL_JOURNEY_SHOP_3,
    buy: msg.C_BUY_GENERAL_SHOP_3,
    bought: msg.M_BUY_GENERAL_SHOP_3,
  },
  wheel: wheel.TRAVEL_WHEEL_3,
};

export const TRAVEL_ACT_4: typeof TRAVEL_ACT = {
  ...frame,
  end: msg.M_GENERAL_JOURNEY_END_TIME_4,
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_TRAVEL_ACT_4,
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_4, SysParamConst.TRAVEL_ACT_STATE_4),
  rank: {
    ...rank,
    ask: msg.C_GENERAL_JOURNEY_RANK_4,
    reply: msg.M_GENERAL_JOURNEY_RANK_4,
    table: 'travel_act_rank_4',
  },
  tiers: {
    ...tiers,
    info: msg.M_GENERAL_JOURNEY_EXCHANGE_4,
    claim: msg.C_EXCHANGE_JOURNEY_ID_4,
    reply: msg.M_EXCHANGE_JOURNEY_ID_4,
    table: 'travel_act_exchange_4',
  },
  shop: {
    ...shop,
    info: msg.M_GENERAL_JOURNEY_SHOP_4,
    buy: msg.C_BUY_GENERAL_SHOP_4,
    bought: msg.M_BUY_GENERAL_SHOP_4,
    score: 'shopScore_2',
  },
  wheel: wheel.TRAVEL_WHEEL_4,
};

export const TRAVEL_ACT_5: typeof TRAVEL_ACT = {
  ...frame,
  end: msg.M_GENERAL_JOURNEY_END_TIME_5,
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_TRAVEL_ACT_5,
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_5, SysParamConst.TRAVEL_ACT_STATE_5),
  rank: {
    ...rank,
    ask: msg.C_GENERAL_JOURNEY_RANK_5,
    reply: msg.M_GENERAL_JOURNEY_RANK_5,
    table: 'travel_act_rank_5',
  },
  tiers: {
    ...tiers,
    info: msg.M_GENERAL_JOURNEY_EXCHANGE_5,
    claim: msg.C_EXCHANGE_JOURNEY_ID_5,
    reply: msg.M_EXCHANGE_JOURNEY_ID_5,
    table: 'travel_act_exchange_5',
  },
  shop: {
    ...shop,
    info: msg.M_GENERAL_JOURNEY_SHOP_5,
    buy: msg.C_BUY_GENERAL_SHOP_5,
    bought: msg.M_BUY_GENERAL_SHOP_5,
  },
  wheel: wheel.TRAVEL_WHEEL_5,
};

export const TRAVEL_ACT_6: typeof TRAVEL_ACT = {
  ...frame,
  end: msg.M_GENERAL_JOURNEY_END_TIME_6,
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_6,
  funcOpenId: FunctionOpenConst.FUNOPEN_TRAVEL_ACT_6,
  endText: 'ended_2',
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_6, SysParamConst.TRAVEL_ACT_STATE_6),
  rank: {
    ...rank,
    ask: msg.C_GENERAL_JOURNEY_RANK_6,
    reply: msg.M_GENERAL_JOURNEY_RANK_6,
    table: 'travel_act_rank_6',
    seconds: 'seconds_2',
  },
  tiers: {
    ...tiers,
    info: msg.M_GENERAL_JOURNEY_EXCHANGE_6,
    claim: msg.C_EXCHANGE_JOURNEY_ID_6,
    reply: msg.M_EXCHANGE_JOURNEY_ID_6,
    table: 'travel_act_exchange_6',
    texts: ['travelTier', 'hoursTarget_2'],
  },
  shop: {
    ...shop,
    info: msg.M_GENERAL_JOURNEY_SHOP_6,
    buy: msg.C_BUY_GENERAL_SHOP_6,
    bought: msg.M_BUY_GENERAL_SHOP_6,
  },
  wheel: wheel.TRAVEL_WHEEL_6,
};
