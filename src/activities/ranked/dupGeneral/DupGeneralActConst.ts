/*
 * Builds the rows of constants for seven runs of the dupGeneral activity, which its managers and
 * controllers are made from. The first row is put together from a shared frame, holding the tabs
 * and the rank, and from the exchange and gifts parts. The later rows spread that frame, lay their
 * own RANKED_COPIES entry over it and then name their own tables, icon and showcase. Order matters
 * in these spreads, since a later property replaces an earlier one.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import type * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { RankedActConst } from '../RankedActConst';
import type { GiftsRow, RankedRow, RankingRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import type { ExchangeRow } from './exchange/ExchangeRow';

const copies = RANKED_COPIES.dupGeneral;
const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_GIFT, PAGE_RANK } = RankedActConst;
/**
 * Handed to rankedTab uncalled and detached from UrlManager, so it cannot count on that class
 * being its this.
 */
const { getDupGeneralActBg } = UrlManager;

/** It ends a little before the window does. */
const showcase = (items: number) => ({ x: 608, y: 326, width: 528, items });

const rank: RankingRow<msg.M_KAIFU_DUP_GENERAL_RANK> = {
  ...copies[1].rank,
  // The ranking goes by times, so a record is paired with that and not with a score.
  read: ({ rankList }) => rankList.map((record) => [record, record.times]),
  table: 'dup_general_act_rank',
  form: 'plain',
  unit: 'times',
  seconds: 'seconds_2',
};

const exchange: ExchangeRow = { ...copies[1].exchange, table: 'dup_general_act_exchange' };

/**
 * The GiftsRow type also admits hasLimit, which copies 3 to 7 set and this one does not.
 */
const gifts: GiftsRow = { ...copies[1].gifts, price: 'price_3' };

const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT,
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

/**
 * Spreads are shallow: copies[2].rank alone would replace the frame's whole rank, so rank is
 * merged again to keep read and form. Exchange and gifts are not in the frame and must be given
 * here, which the typeof annotation enforces.
 */
export const DUP_GENERAL_ACT_2: typeof DUP_GENERAL_ACT = {
  ...frame,
  ...copies[2],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_2,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_2),
  rank: { ...rank, ...copies[2].rank, table: 'dup_general_act_rank_2', unit: 'times_2', seconds: 'seconds' },
  exchange: { ...copies[2].exchange, table: 'dup_general_act_exchange_2' },
  gifts: { ...copies[2].gifts, price: 'price' },
};

/**
 * No unit is written here, so 'times' carries over from the first rank, while endText and seconds
 * are switched to 'ended' and 'seconds'.
 */
export const DUP_GENERAL_ACT_3: typeof DUP_GENERAL_ACT = {
  ...frame,
  ...copies[3],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_3,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_3),
  rank: { ...rank, ...copies[3].rank, table: 'dup_general_act_rank_3', seconds: 'seconds' },
  exchange: { ...copies[3].exchange, table: 'dup_general_act_exchange_3' },
  gifts: { ...copies[3].gifts, price: 'price', hasLimit: true },
};

export const DUP_GENERAL_ACT_4: typeof DUP_GENERAL_ACT = {
  ...frame,
  ...copies[4],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_4,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_4),
  rank: { ...rank, ...copies[4].rank, table: 'dup_general_act_rank_4', seconds: 'seconds' },
  exchange: { ...copies[4].exchange, table: 'dup_general_act_exchange_4' },
  gifts: { ...copies[4].gifts, price: 'price', hasLimit: true },
};

/**
 * Differs from the two rows before it in its unit, 'times_3'.
 */
export const DUP_GENERAL_ACT_5: typeof DUP_GENERAL_ACT = {
  ...frame,
  ...copies[5],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_5,
  endText: 'ended',
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_5),
  rank: { ...rank, ...copies[5].rank, table: 'dup_general_act_rank_5', unit: 'times_3', seconds: 'seconds' },
  exchange: { ...copies[5].exchange, table: 'dup_general_act_exchange_5' },
  gifts: { ...copies[5].gifts, price: 'price', hasLimit: true },
};

/**
 * The endText and seconds are left out, so this row and the seventh fall back to 'ended_2' and
 * 'seconds_2' from the first; their price is 'price_3' again too.
 */
export const DUP_GENERAL_ACT_6: typeof DUP_GENERAL_ACT = {
  ...frame,
  ...copies[6],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_6,
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_6),
  rank: { ...rank, ...copies[6].rank, table: 'dup_general_act_rank_6' },
  exchange: { ...copies[6].exchange, table: 'dup_general_act_exchange_6' },
  gifts: { ...copies[6].gifts, price: 'price_3', hasLimit: true },
};

export const DUP_GENERAL_ACT_7: typeof DUP_GENERAL_ACT = {
  ...frame,
  ...copies[7],
  sortId: ActivityIconConst.SORT_ID_DUP_GENERAL_ACT_7,
  showcase: showcase(SysParamConst.DUP_GENERAL_ACT_SHOW_7),
  rank: { ...rank, ...copies[7].rank, table: 'dup_general_act_rank_7' },
  exchange: { ...copies[7].exchange, table: 'dup_general_act_exchange_7' },
  gifts: { ...copies[7].gifts, price: 'price_3', hasLimit: true },
};
