/*
 * Describes the three copies of the retreat activity as plain data for the managers, controllers
 * and views. The message classes come from `copies`, while this code adds tables, texts, pictures
 * and the readers of the replies. Later copies are spread over earlier ones, so the order of the
 * spreads decides which value stays.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import type * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { RankedActConst } from '../RankedActConst';
import type { RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { TIME_TIER } from '../tiers/tierLooks';

const copies = RANKED_COPIES.ashram;
const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_RANK } = RankedActConst;
/**
 * Called without their class from here on, so they cannot rely on `this`.
 */
const { getAshramActBg, getAshramAct2Bg } = UrlManager;

/**
 * Only the exchange picture varies between the copies; award and ranking keep the first copy's.
 */
const tabs = (exchangeUrl: (page: number) => string) => [
  rankedTab(PAGE_AWARD, 'ashramAward', getAshramActBg),
  rankedTab(PAGE_EXCHANGE, 'ashramExchange', exchangeUrl),
  { ...rankedTab(PAGE_RANK, 'ashramRank', getAshramActBg), needsRank: true },
];

const rank: RankingRow<msg.M_KAIFU_TOWER_RANK> = {
  ...copies[1].rank,
  // Pairs each record with the time it is ranked by, so the ranking code needs no field name of
  // this reply.
  read: ({ rankList }) => rankList.map((record) => [record, record.trainTime]),
  table: 'ashram_act_rank',
  form: 'duration',
  seconds: 'seconds_2',
};

const tiers: TiersRow<msg.M_KAIFU_TOWER_EXCHANGE_INFO> = {
  ...copies[1].tiers,
  // Brings the reply into the common shape of a total and the tiers already claimed.
  read: ({ totalTrainTime, hadGainList }) => ({ total: totalTrainTime, claimed: hadGainList }),
  table: 'ashram_act_exchange',
  form: 'hours',
  texts: ['ashramTier', 'hoursTarget_2'],
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_ASHRAM_PANEL),
  look: {
    ...TIME_TIER,
    caption: { x: 5, y: 40, width: 132, size: 22 },
    seal: { ...TIME_TIER.seal, y: 27 },
  },
};

/**
 * Has no tiers, as `RankedRow` does not know them; they are added in the exported rows.
 */
const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_ASHRAM_ACT,
  openEvent: EventName.OPEN_ASHRAM_ACT_PANEL,
  endText: 'ended_2',
  title: 'ashramAct',
  tabs: tabs(getAshramActBg),
  rank,
};

/** The activity of the retreat. */
export const ASHRAM_ACT = { ...frame, tiers };

/**
 * Spreading is shallow: `copies[2]` replaces `rank` and `tiers` whole, so both are put together
 * again after it, or they would lose `read`, `form` and the other shared fields. The opening event
 * is not set anew here, unlike in the third copy, which clears it.
 */
export const ASHRAM_ACT_2: typeof ASHRAM_ACT = {
  ...frame,
  ...copies[2],
  sortId: ActivityIconConst.SORT_ID_ASHRAM_ACT_2,
  endText: 'ended',
  tabs: tabs(getAshramAct2Bg),
  rank: { ...rank, ...copies[2].rank, table: 'ashram_act_rank_2', seconds: 'seconds' },
  tiers: { ...tiers, ...copies[2].tiers, table: 'ashram_act_exchange_2', texts: ['ashramTier_2', 'hoursTarget'] },
};

/** It opens from its icon alone. */
export const ASHRAM_ACT_3: typeof ASHRAM_ACT = {
  ...ASHRAM_ACT_2,
  ...copies[3],
  sortId: ActivityIconConst.SORT_ID_ASHRAM_ACT_3,
  openEvent: undefined,
  rank: { ...ASHRAM_ACT_2.rank, ...copies[3].rank, table: 'ashram_act_rank_3' },
  tiers: { ...ASHRAM_ACT_2.tiers, ...copies[3].tiers, table: 'ashram_act_exchange_3' },
};
