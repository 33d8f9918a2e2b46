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
const { getDnfActBg } = UrlManager;

const rank: RankingRow<msg.M_KAIFU_DNF_RANK> = {
  ask: msg.C_KAIFU_DNF_RANK,
  reply: msg.M_KAIFU_DNF_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.score]),
  table: 'dnf_act_rank',
  form: 'short',
  unit: 'points',
  seconds: 'seconds',
};

const tiers: TiersRow<msg.M_KAIFU_DNF_EXCHANGE_INFO> = {
  info: msg.M_KAIFU_DNF_EXCHANGE_INFO,
  read: ({ totalScore, hadGainList }) => ({ total: totalScore, claimed: hadGainList }),
  claim: msg.C_KAIFU_DNF_EXCHANGE_ID,
  reply: msg.M_KAIFU_DNF_EXCHANGE_ID,
  table: 'dnf_act_exchange',
  form: 'short',
  texts: ['scoreTier', 'scoreTarget'],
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

const gifts: GiftsRow = {
  info: msg.M_KAIFU_DNF_GIFT_INFO,
  claim: msg.C_KAIFU_DNF_GIFT_GAIN,
  reply: msg.M_KAIFU_DNF_GIFT_GAIN,
  subType: msg.GiftSubType.DNF,
  price: 'price_4',
};

const frame: RankedRow = {
  end: msg.M_KAIFU_DNF_END_TIME,
  sortId: ActivityIconConst.SORT_ID_DNF_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_DNF_ACT,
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
