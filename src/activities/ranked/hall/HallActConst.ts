import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import { RankedActConst } from '../RankedActConst';
import type { RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { TIME_TIER } from '../tiers/tierLooks';
import type { MazeRow } from './maze/MazeRow';

const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_MAZE, PAGE_RANK } = RankedActConst;
const { getHallActBg, getHallAct2Bg } = UrlManager;

const tabs = (exchangeUrl: (page: number) => string, needsRank: boolean) => [
  rankedTab(PAGE_MAZE, 'hallMaze', getHallActBg),
  rankedTab(PAGE_AWARD, 'hallAward', getHallActBg, { height: 610 }),
  rankedTab(PAGE_EXCHANGE, 'hallExchange', exchangeUrl),
  { ...rankedTab(PAGE_RANK, 'hallRank', getHallActBg), needsRank },
];

const showcase = (items: number, marked: number) => ({ x: 390, y: 326, width: 656, items, marked });

const rank: RankingRow<msg.M_DUP_HALL_ACT_RANK> = {
  ask: msg.C_DUP_HALL_ACT_RANK,
  reply: msg.M_DUP_HALL_ACT_RANK,
  read: ({ rankList }) => rankList.map((record) => [record, record.passTimes]),
  table: 'hall_act_rank',
  form: 'plain',
  stripe: 'HallActivity_json.bg_1_png',
  seconds: 'seconds',
};

const tiers: TiersRow<msg.M_DUP_HALL_ACT_EXCHANGE_INFO> = {
  info: msg.M_DUP_HALL_ACT_EXCHANGE_INFO,
  read: ({ totalJoinTime, hadGainList }) => ({ total: totalJoinTime, claimed: hadGainList }),
  claim: msg.C_DUP_HALL_ACT_EXCHANGE_ID,
  reply: msg.M_DUP_HALL_ACT_EXCHANGE_ID,
  table: 'hall_act_exchange',
  form: 'plain',
  texts: ['hallTier', 'hallTarget'],
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_DUP_PANEL),
  look: { ...TIME_TIER, caption: { x: -5, verticalCenter: 0, width: 150, size: 22 } },
};

const maze: MazeRow = {
  data: msg.M_KAIFU_MINE_DATA,
  log: msg.M_KAIFU_MINE_LOG,
  open: msg.C_KAIFU_MINE_OPEN,
  opened: msg.M_KAIFU_MINE_OPEN,
  use: msg.C_KAIFU_MINE_USE,
  used: msg.M_KAIFU_MINE_USE,
  item: msg.MazeConst.MAZE_ITEM_TID,
  table: 'hall_maze',
};

const frame: RankedRow = {
  end: msg.M_DUP_HALL_ACT_END_TIME,
  sortId: ActivityIconConst.SORT_ID_HALL_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_HALL_ACT,
  openEvent: EventName.OPEN_HALL_ACT_PANEL,
  closedText: 'notOpen',
  endText: 'ended',
  title: 'hallAct',
  tabs: tabs(getHallActBg, false),
  showcase: showcase(SysParamConst.HALL_ACT_SHOW, SysParamConst.HALL_ACT_STATE),
  rank,
};

/** The activity of the material dungeons, which allows `moreFights` to be bought of each (a system parameter). */
export const HALL_ACT = { ...frame, maze, tiers, moreFights: SysParamConst.HALL_ACT_ADD_COUNT as number };

export const HALL_ACT_2: typeof HALL_ACT = {
  ...frame,
  end: msg.M_DUP_HALL_ACT_END_TIME_2,
  sortId: ActivityIconConst.SORT_ID_HALL_ACT_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_HALL_ACT_2,
  openEvent: EventName.OPEN_HALL_ACT_PANEL_2,
  tabs: tabs(getHallAct2Bg, true),
  showcase: showcase(SysParamConst.HALL_ACT_SHOW_2, SysParamConst.HALL_ACT_STATE_2),
  rank: {
    ...rank,
    ask: msg.C_DUP_HALL_ACT_RANK_2,
    reply: msg.M_DUP_HALL_ACT_RANK_2,
    table: 'hall_act_rank_2',
  },
  maze: {
    data: msg.M_KAIFU_MINE_DATA_2,
    log: msg.M_KAIFU_MINE_LOG_2,
    open: msg.C_KAIFU_MINE_OPEN_2,
    opened: msg.M_KAIFU_MINE_OPEN_2,
    use: msg.C_KAIFU_MINE_USE_2,
    used: msg.M_KAIFU_MINE_USE_2,
    item: msg.MazeConst_2.MAZE_ITEM_TID,
    table: 'hall_maze_2',
  },
  tiers: {
    ...tiers,
    info: msg.M_DUP_HALL_ACT_EXCHANGE_INFO_2,
    claim: msg.C_DUP_HALL_ACT_EXCHANGE_ID_2,
    reply: msg.M_DUP_HALL_ACT_EXCHANGE_ID_2,
    table: 'hall_act_exchange_2',
  },
  moreFights: SysParamConst.HALL_ACT_ADD_COUNT_2,
};
