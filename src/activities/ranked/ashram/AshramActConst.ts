import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import { RankedActConst } from '../RankedActConst';
import type { RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { TIME_TIER } from '../tiers/tierLooks';

const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_RANK } = RankedActConst;
const { getAshramActBg, getAshramAct2Bg } = UrlManager;

const tabs = (exchangeUrl: (page: number) => string) => [
  rankedTab(PAGE_AWARD, 'ashramAward', getAshramActBg),
  rankedTab(PAGE_EXCHANGE, 'ashramExchange', exchangeUrl),
  { ...rankedTab(PAGE_RANK, 'ashramRank', getAshramActBg), needsRank: true },
];

const rank: RankingRow<msg.M_KAIFU_TOWER_RANK> = {
  ask: msg.C_KAIFU_TOWER_RANK,
  reply: msg.M_KAIFU_TOWER_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.trainTime]),
  table: 'ashram_act_rank',
  form: 'duration',
  seconds: 'seconds_2',
};

const tiers: TiersRow<msg.M_KAIFU_TOWER_EXCHANGE_INFO> = {
  info: msg.M_KAIFU_TOWER_EXCHANGE_INFO,
  read: ({ totalTrainTime, hadGainList }) => ({ total: totalTrainTime, claimed: hadGainList }),
  claim: msg.C_KAIFU_TOWER_EXCHANGE_ID,
  reply: msg.M_KAIFU_TOWER_EXCHANGE_ID,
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

const frame: RankedRow = {
  end: msg.M_KAIFU_TOWER_END_TIME,
  sortId: ActivityIconConst.SORT_ID_ASHRAM_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_ASHRAM_ACT,
  openEvent: EventName.OPEN_ASHRAM_ACT_PANEL,
  endText: 'ended_2',
  title: 'ashramAct',
  tabs: tabs(getAshramActBg),
  rank,
};

/** The activity of the retreat. */
export const ASHRAM_ACT = { ...frame, tiers };

export const ASHRAM_ACT_2: typeof ASHRAM_ACT = {
  ...frame,
  end: msg.M_KAIFU_TOWER_END_TIME_2,
  sortId: ActivityIconConst.SORT_ID_ASHRAM_ACT_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_ASHRAM_ACT_2,
  endText: 'ended',
  tabs: tabs(getAshramAct2Bg),
  rank: {
    ...rank,
    ask: msg.C_KAIFU_TOWER_RANK_2,
    reply: msg.M_KAIFU_TOWER_RANK_2,
    table: 'ashram_act_rank_2',
    seconds: 'seconds',
  },
  tiers: {
    ...tiers,
    info: msg.M_KAIFU_TOWER_EXCHANGE_INFO_2,
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID_2,
    reply: msg.M_KAIFU_TOWER_EXCHANGE_ID_2,
    table: 'ashram_act_exchange_2',
    texts: ['ashramTier_2', 'hoursTarget'],
  },
};

/** It opens from its icon alone. */
export const ASHRAM_ACT_3: typeof ASHRAM_ACT = {
  ...ASHRAM_ACT_2,
  end: msg.M_KAIFU_TOWER_END_TIME_3,
  sortId: ActivityIconConst.SORT_ID_ASHRAM_ACT_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_ASHRAM_ACT_3,
  openEvent: undefined,
  rank: {
    ...ASHRAM_ACT_2.rank,
    ask: msg.C_KAIFU_TOWER_RANK_3,
    reply: msg.M_KAIFU_TOWER_RANK_3,
    table: 'ashram_act_rank_3',
  },
  tiers: {
    ...ASHRAM_ACT_2.tiers,
    info: msg.M_KAIFU_TOWER_EXCHANGE_INFO_3,
    claim: msg.C_KAIFU_TOWER_EXCHANGE_ID_3,
    reply: msg.M_KAIFU_TOWER_EXCHANGE_ID_3,
    table: 'ashram_act_exchange_3',
  },
};
