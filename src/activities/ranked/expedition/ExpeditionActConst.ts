/*
 * Describes the expedition's activity as data: its messages, tabs, ranking and gifts. The message
 * rows come from the protocol's first copy, and the shared ranked classes read the finished row
 * through forCopy.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import type * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { RankedActConst } from '../RankedActConst';
import type { GiftsRow, RankedRow, RankingRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';

const copies = RANKED_COPIES.expedition;
const { PAGE_AWARD, PAGE_GIFT, PAGE_RANK } = RankedActConst;
const { getExpeditionActBg } = UrlManager;

const rank: RankingRow<msg.M_KAIFU_EXPEDITION_RANK> = {
  ...copies[1].rank,
  // Pairs each record with the value shown for its rank, here the score.
  read: ({ rankList }) => rankList.map((record) => [record, record.score]),
  table: 'expedition_act_rank',
  form: 'plain',
  seconds: 'seconds',
};

const gifts: GiftsRow = { ...copies[1].gifts, price: 'price_3' };

/**
 * The spread must come first: `rank` below replaces the bare message row that copies[1] holds
 * under the same key, as `gifts` does later in EXPEDITION_ACT.
 */
const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_EXPEDITION_ACT,
  openEvent: EventName.OPEN_EXPEDITION_ACT_PANEL,
  endText: 'ended_2',
  title: 'expeditionAct',
  tabs: [
    rankedTab(PAGE_AWARD, 'expeditionAward', getExpeditionActBg),
    rankedTab(PAGE_GIFT, 'expeditionGift', getExpeditionActBg),
    { ...rankedTab(PAGE_RANK, 'expeditionRank', getExpeditionActBg), needsRank: true },
  ],
  rank,
};

/** The activity of the expedition. */
export const EXPEDITION_ACT = { ...frame, gifts };
