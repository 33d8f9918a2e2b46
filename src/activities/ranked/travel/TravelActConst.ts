/*
 * Describes the six copies of the journeys' activity as rows of data: messages, tables, texts,
 * tabs and looks. The rank, tiers, shop and frame rows of the first copy serve as the base. The
 * later copies spread them, then their own messages from RANKED_COPIES, then the values that
 * differ. Managers and controllers are bound to the finished rows through forCopy, so a difference
 * between copies belongs here and not in a class.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import type * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { RankedActConst } from '../RankedActConst';
import type { RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { TIME_TIER } from '../tiers/tierLooks';
import type { ShopRow } from './shop/ShopRow';
import * as wheel from './wheel/TravelWheelConst';

const copies = RANKED_COPIES.travel;
const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_RANK, PAGE_ROLL, PAGE_SHOP } = RankedActConst;
const { getTravelActBg } = UrlManager;
const FULL = { height: 610 };

/**
 * Place and caption are shared; a copy chooses only the two system parameters.
 */
const showcase = (items: number, marked: number) => ({
  x: 390,
  y: 355,
  width: 656,
  items,
  marked,
  caption: { text: 'travelCaption', x: 394, y: 313 } as const,
});

const rank: RankingRow<msg.M_GENERAL_JOURNEY_RANK> = {
  ...copies[1].rank,
  // Hands the common ranking code pairs of a record and its figure, which for the journeys is
  // joinTime.
  read: ({ rankList }) => rankList.map((record) => [record, record.joinTime]),
  table: 'travel_act_rank',
  form: 'duration',
  seconds: 'seconds',
};

const tiers: TiersRow<msg.M_GENERAL_JOURNEY_EXCHANGE> = {
  ...copies[1].tiers,
  // The total stays in seconds here; the 'hours' form converts it only when a row is drawn.
  read: ({ totalJoinTime, hadGainList }) => ({ total: totalJoinTime, claimed: hadGainList }),
  table: 'travel_act_exchange',
  form: 'hours',
  texts: ['travelTier', 'hoursTarget'],
  // Run by the go button of a tier's row.
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_TRAVEL_PANEL),
  look: TIME_TIER,
};

const shop: ShopRow = { ...copies[1].shop, score: 'shopScore' };

/**
 * Carries the first copy's messages, so a later copy has to spread its own after it or it would
 * keep talking with those of the first.
 */
const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT,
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
  ...copies[2],
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_2,
  rank: { ...rank, ...copies[2].rank, table: 'travel_act_rank_2' },
  tiers: { ...tiers, ...copies[2].tiers, table: 'travel_act_exchange_2', texts: ['travelTier', 'hoursTarget_2'] },
  shop: { ...shop, ...copies[2].shop, score: 'shopScore_2' },
  wheel: wheel.TRAVEL_WHEEL_2,
};

/**
 * A spread replaces a nested row whole, so rank, tiers and shop are each rebuilt from their base;
 * with the copy's messages alone they would lose fields such as read and form. No score word is
 * set, so 'shopScore' of the base stays.
 */
export const TRAVEL_ACT_3: typeof TRAVEL_ACT = {
  ...frame,
  ...copies[3],
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_3,
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_3, SysParamConst.TRAVEL_ACT_STATE_3),
  rank: { ...rank, ...copies[3].rank, table: 'travel_act_rank_3' },
  tiers: { ...tiers, ...copies[3].tiers, table: 'travel_act_exchange_3', texts: ['travelTier', 'hoursTarget_2'] },
  shop: { ...shop, ...copies[3].shop },
  wheel: wheel.TRAVEL_WHEEL_3,
};

/**
 * Keeps the tier texts of the base, but puts 'shopScore_2' before the score.
 */
export const TRAVEL_ACT_4: typeof TRAVEL_ACT = {
  ...frame,
  ...copies[4],
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_4,
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_4, SysParamConst.TRAVEL_ACT_STATE_4),
  rank: { ...rank, ...copies[4].rank, table: 'travel_act_rank_4' },
  tiers: { ...tiers, ...copies[4].tiers, table: 'travel_act_exchange_4' },
  shop: { ...shop, ...copies[4].shop, score: 'shopScore_2' },
  wheel: wheel.TRAVEL_WHEEL_4,
};

/**
 * Tier texts and score word are both those of the base.
 */
export const TRAVEL_ACT_5: typeof TRAVEL_ACT = {
  ...frame,
  ...copies[5],
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_5,
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_5, SysParamConst.TRAVEL_ACT_STATE_5),
  rank: { ...rank, ...copies[5].rank, table: 'travel_act_rank_5' },
  tiers: { ...tiers, ...copies[5].tiers, table: 'travel_act_exchange_5' },
  shop: { ...shop, ...copies[5].shop },
  wheel: wheel.TRAVEL_WHEEL_5,
};

/**
 * The one copy that sets its own endText and seconds word, in place of those in the frame and the
 * rank row.
 */
export const TRAVEL_ACT_6: typeof TRAVEL_ACT = {
  ...frame,
  ...copies[6],
  sortId: ActivityIconConst.SORT_ID_TRAVEL_ACT_6,
  endText: 'ended_2',
  showcase: showcase(SysParamConst.TRAVEL_ACT_SHOW_6, SysParamConst.TRAVEL_ACT_STATE_6),
  rank: { ...rank, ...copies[6].rank, table: 'travel_act_rank_6', seconds: 'seconds_2' },
  tiers: { ...tiers, ...copies[6].tiers, table: 'travel_act_exchange_6', texts: ['travelTier', 'hoursTarget_2'] },
  shop: { ...shop, ...copies[6].shop },
  wheel: wheel.TRAVEL_WHEEL_6,
};
