import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import { RankedActConst } from '../RankedActConst';
import type { GiftsRow, RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { SCORE_TIER } from '../tiers/tierLooks';

const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_GIFT, PAGE_RANK } = RankedActConst;
const { getDiceActBg } = UrlManager;

const rank: RankingRow<msg.M_KAIFU_CBG_RANK> = {
  ask: msg.C_KAIFU_CBG_RANK,
  reply: msg.M_KAIFU_CBG_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.score]),
  table: 'dice_act_rank',
  form: 'short',
  unit: 'points',
  seconds: 'seconds',
};

const tiers: TiersRow<msg.M_KAIFU_CBG_EXCHANGE_INFO> = {
  info: msg.M_KAIFU_CBG_EXCHANGE_INFO,
  read: ({ totalScore, hadGainList }) => ({ total: totalScore, claimed: hadGainList }),
  claim: msg.C_KAIFU_CBG_EXCHANGE_ID,
  reply: msg.M_KAIFU_CBG_EXCHANGE_ID,
  table: 'dice_act_exchange',
  form: 'short',
  texts: ['scoreTier', 'scoreTarget'],
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_DICE_PANEL),
  look: SCORE_TIER,
};

const gifts: GiftsRow = {
  info: msg.M_KAIFU_CBG_GIFT_INFO,
  claim: msg.C_KAIFU_CBG_GIFT_GAIN,
  reply: msg.M_KAIFU_CBG_GIFT_GAIN,
  subType: msg.GiftSubType.DICE,
  price: 'price',
};

const frame: RankedRow = {
  end: msg.M_KAIFU_CBG_END_TIME,
  sortId: ActivityIconConst.SORT_ID_DICE_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_DICE_ACT,
  openEvent: EventName.OPEN_DICE_ACT_PANEL,
  endText: 'ended',
  title: 'diceAct',
  tabs: [
    rankedTab(PAGE_AWARD, 'diceAward', getDiceActBg),
    rankedTab(PAGE_EXCHANGE, 'scoreExchange', getDiceActBg),
    rankedTab(PAGE_GIFT, 'diceGift', getDiceActBg),
    rankedTab(PAGE_RANK, 'diceRank', getDiceActBg),
  ],
  rank,
};

/** The activity of the dice board. */
export const DICE_ACT = { ...frame, tiers, gifts };

export const DICE_ACT_2: typeof DICE_ACT = {
  ...frame,
  end: msg.M_KAIFU_CBG_END_TIME_2,
  sortId: ActivityIconConst.SORT_ID_DICE_ACT_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_DICE_ACT_2,
  openEvent: EventName.OPEN_DICE_ACT_PANEL_2,
  rank: {
    ...rank,
    ask: msg.C_KAIFU_CBG_RANK_2,
    reply: msg.M_KAIFU_CBG_RANK_2,
    table: 'dice_act_rank_2',
  },
  tiers: {
    ...tiers,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO_2,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID_2,
    reply: msg.M_KAIFU_CBG_EXCHANGE_ID_2,
    table: 'dice_act_exchange_2',
  },
  gifts: {
    info: msg.M_KAIFU_CBG_GIFT_INFO_2,
    claim: msg.C_KAIFU_CBG_GIFT_GAIN_2,
    reply: msg.M_KAIFU_CBG_GIFT_GAIN_2,
    subType: msg.GiftSubType.DICE_2,
    price: 'price_2',
    hasLimit: true,
  },
};

export const DICE_ACT_3: typeof DICE_ACT = {
  ...frame,
  end: msg.M_KAIFU_CBG_END_TIME_3,
  sortId: ActivityIconConst.SORT_ID_DICE_ACT_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_DICE_ACT_3,
  openEvent: EventName.OPEN_DICE_ACT_PANEL_3,
  rank: {
    ...rank,
    ask: msg.C_KAIFU_CBG_RANK_3,
    reply: msg.M_KAIFU_CBG_RANK_3,
    table: 'dice_act_rank_3',
  },
  tiers: {
    ...tiers,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO_3,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID_3,
    reply: msg.M_KAIFU_CBG_EXCHANGE_ID_3,
    table: 'dice_act_exchange_3',
  },
  gifts: {
    info: msg.M_KAIFU_CBG_GIFT_INFO_3,
    claim: msg.C_KAIFU_CBG_GIFT_GAIN_3,
    reply: msg.M_KAIFU_CBG_GIFT_GAIN_3,
    subType: msg.GiftSubType.DICE_3,
    price: 'price_2',
    hasLimit: true,
  },
};

export const DICE_ACT_4: typeof DICE_ACT = {
  ...frame,
  end: msg.M_KAIFU_CBG_END_TIME_4,
  sortId: ActivityIconConst.SORT_ID_DICE_ACT_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_DICE_ACT_4,
  openEvent: EventName.OPEN_DICE_ACT_PANEL_4,
  endText: 'ended_2',
  rank: {
    ...rank,
    ask: msg.C_KAIFU_CBG_RANK_4,
    reply: msg.M_KAIFU_CBG_RANK_4,
    table: 'dice_act_rank_4',
    seconds: 'seconds_2',
  },
  tiers: {
    ...tiers,
    info: msg.M_KAIFU_CBG_EXCHANGE_INFO_4,
    claim: msg.C_KAIFU_CBG_EXCHANGE_ID_4,
    reply: msg.M_KAIFU_CBG_EXCHANGE_ID_4,
    table: 'dice_act_exchange_4',
  },
  gifts: {
    info: msg.M_KAIFU_CBG_GIFT_INFO_4,
    claim: msg.C_KAIFU_CBG_GIFT_GAIN_4,
    reply: msg.M_KAIFU_CBG_GIFT_GAIN_4,
    subType: msg.GiftSubType.DICE_4,
    price: 'price_3',
    hasLimit: true,
  },
};
