/*
 * Builds the one row of constants that the managers and controllers of the dnf activity are made
 * from. The entry for copy 1 in RANKED_COPIES is spread in first and then completed with tables,
 * texts, layout and tabs. The read functions of rank and tiers turn server messages into the
 * shapes that the shared ranked code works with.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import type * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { RankedActConst } from '../RankedActConst';
import type { GiftsRow, RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { SCORE_TIER } from '../tiers/tierLooks';

const copies = RANKED_COPIES.dnf;
const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_GIFT, PAGE_RANK } = RankedActConst;
const { getDnfActBg } = UrlManager;

const rank: RankingRow<msg.M_KAIFU_DNF_RANK> = {
  ...copies[1].rank,
  // Pairs a record with the number shown for it, here the score; the dupGeneral row uses times
  // instead.
  read: ({ rankList }) => rankList.map((record) => [record, record.score]),
  table: 'dnf_act_rank',
  form: 'short',
  unit: 'points',
  seconds: 'seconds',
};

/**
 * The look starts from SCORE_TIER and replaces whole entries; seal is spread again so that just
 * its x changes.
 */
const tiers: TiersRow<msg.M_KAIFU_DNF_EXCHANGE_INFO> = {
  ...copies[1].tiers,
  read: ({ totalScore, hadGainList }) => ({ total: totalScore, claimed: hadGainList }),
  table: 'dnf_act_exchange',
  form: 'short',
  texts: ['scoreTier', 'scoreTarget'],
  // The dispatcher is looked up when go is called, not while this module loads.
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_DNF_PANEL),
  look: {
    ...SCORE_TIER,
    frame: { x: 350, y: 10, width: 300 },
    mark: { x: 354, y: 19 },
    caption: { x: 12, y: 60, width: 200, size: 24 },
    strip: { x: 390, y: 15, width: 250 },
    count: { x: 667, y: 18, width: 190 },
    seal: { ...SCORE_TIER.seal, x: 695 },
    button: { x: 680, y: 46 },
    title: 'dnfTitle',
  },
};

const gifts: GiftsRow = { ...copies[1].gifts, price: 'price_4' };

const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_DNF_ACT,
  openEvent: EventName.OPEN_DNF_ACT_PANEL,
  endText: 'ended',
  title: 'dnfAct',
  tabs: [
    rankedTab(PAGE_AWARD, 'dnfAward', getDnfActBg),
    rankedTab(PAGE_EXCHANGE, 'scoreExchange', getDnfActBg),
    rankedTab(PAGE_GIFT, 'dnfGift', getDnfActBg),
    rankedTab(PAGE_RANK, 'dnfRank', getDnfActBg),
  ],
  rank,
};

/** The activity of the underground dungeon. */
export const DNF_ACT = { ...frame, tiers, gifts };
