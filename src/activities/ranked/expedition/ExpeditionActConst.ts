import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import { RankedActConst } from '../RankedActConst';
import type { GiftsRow, RankedRow, RankingRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';

const { PAGE_AWARD, PAGE_GIFT, PAGE_RANK } = RankedActConst;
const { getExpeditionActBg } = UrlManager;

const rank: RankingRow<msg.M_KAIFU_EXPEDITION_RANK> = {
  ask: msg.C_KAIFU_EXPEDITION_RANK,
  reply: msg.M_KAIFU_EXPEDITION_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.score]),
  table: 'expedition_act_rank',
  form: 'plain',
  seconds: 'seconds',
};

const gifts: GiftsRow = {
  info: msg.M_KAIFU_EXPEDITION_GIFT_INFO,
  claim: msg.C_KAIFU_EXPEDITION_GIFT_GAIN,
  reply: msg.M_KAIFU_EXPEDITION_GIFT_GAIN,
  subType: msg.GiftSubType.EXPEDITION,
  price: 'price_3',
};

const frame: RankedRow = {
  end: msg.M_KAIFU_EXPEDITION_END_TIME,
  sortId: ActivityIconConst.SORT_ID_EXPEDITION_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_EXPEDITION_ACT,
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
