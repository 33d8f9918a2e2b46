/*
 * Describes the four copies of the dice activity as plain data. Each exported row combines the
 * shared `frame`, the message classes of its copy, and its own ranking, tiers and gifts. Unlike
 * the retreat's first two rows, each of these names an opening event of its own, so an event can
 * address a single copy.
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

const copies = RANKED_COPIES.dice;
const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_GIFT, PAGE_RANK } = RankedActConst;
/**
 * Used without its class, so it cannot rely on `this`. One function serves all four tabs, which
 * tell it their page number.
 */
const { getDiceActBg } = UrlManager;

/**
 * Ranks by score, written in the short form with a unit; the row type asks for `seconds` whatever
 * the form.
 */
const rank: RankingRow<msg.M_KAIFU_CBG_RANK> = {
  ...copies[1].rank,
  read: ({ rankList }) => rankList.map((record) => [record, record.score]),
  table: 'dice_act_rank',
  form: 'short',
  unit: 'points',
  seconds: 'seconds',
};

/**
 * The copies share this reader and the way into the dice game; each replaces the message classes
 * and the table.
 */
const tiers: TiersRow<msg.M_KAIFU_CBG_EXCHANGE_INFO> = {
  ...copies[1].tiers,
  read: ({ totalScore, hadGainList }) => ({ total: totalScore, claimed: hadGainList }),
  table: 'dice_act_exchange',
  form: 'short',
  texts: ['scoreTier', 'scoreTarget'],
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_DICE_PANEL),
  look: SCORE_TIER,
};

/**
 * Belongs to the first copy alone. The others differ in price text and limit, so they start from
 * their own `copies` entry.
 */
const gifts: GiftsRow = { ...copies[1].gifts, price: 'price' };

const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_DICE_ACT,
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

/**
 * `rank`, `tiers` and `gifts` must follow `...copies[2]`, which would otherwise replace them with
 * its bare message classes. The type is that of the first row, so leaving out tiers or gifts does
 * not compile.
 */
export const DICE_ACT_2: typeof DICE_ACT = {
  ...frame,
  ...copies[2],
  sortId: ActivityIconConst.SORT_ID_DICE_ACT_2,
  openEvent: EventName.OPEN_DICE_ACT_PANEL_2,
  rank: { ...rank, ...copies[2].rank, table: 'dice_act_rank_2' },
  tiers: { ...tiers, ...copies[2].tiers, table: 'dice_act_exchange_2' },
  gifts: { ...copies[2].gifts, price: 'price_2', hasLimit: true },
};

/**
 * Built from `frame` and not from the second copy, so a change to `DICE_ACT_2` does not reach it.
 */
export const DICE_ACT_3: typeof DICE_ACT = {
  ...frame,
  ...copies[3],
  sortId: ActivityIconConst.SORT_ID_DICE_ACT_3,
  openEvent: EventName.OPEN_DICE_ACT_PANEL_3,
  rank: { ...rank, ...copies[3].rank, table: 'dice_act_rank_3' },
  tiers: { ...tiers, ...copies[3].tiers, table: 'dice_act_exchange_3' },
  gifts: { ...copies[3].gifts, price: 'price_2', hasLimit: true },
};

/**
 * The only dice copy with other texts for the end and for the seconds; both would otherwise come
 * from `frame` and `rank`.
 */
export const DICE_ACT_4: typeof DICE_ACT = {
  ...frame,
  ...copies[4],
  sortId: ActivityIconConst.SORT_ID_DICE_ACT_4,
  openEvent: EventName.OPEN_DICE_ACT_PANEL_4,
  endText: 'ended_2',
  rank: { ...rank, ...copies[4].rank, table: 'dice_act_rank_4', seconds: 'seconds_2' },
  tiers: { ...tiers, ...copies[4].tiers, table: 'dice_act_exchange_4' },
  gifts: { ...copies[4].gifts, price: 'price_3', hasLimit: true },
};
