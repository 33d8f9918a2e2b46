/*
 * Describes both copies of the material dungeons' activity as data for the shared ranked classes
 * and the maze. The second row is made from the first by replacing its messages, tables, events
 * and system parameters, so a change to the common frame reaches both.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { RankedActConst } from '../RankedActConst';
import type { RankedRow, RankingRow, TiersRow } from '../RankedRow';
import { rankedTab } from '../rankedTab';
import { TIME_TIER } from '../tiers/tierLooks';
import type { MazeRow } from './maze/MazeRow';

const copies = RANKED_COPIES.hall;
const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_MAZE, PAGE_RANK } = RankedActConst;
const { getHallActBg, getHallAct2Bg } = UrlManager;

/**
 * A function because the copies differ in two places: the background of the exchange tab and
 * whether the ranking tab needs a rank. The other backgrounds are common to both.
 */
const tabs = (exchangeUrl: (page: number) => string, needsRank: boolean) => [
  rankedTab(PAGE_MAZE, 'hallMaze', getHallActBg),
  rankedTab(PAGE_AWARD, 'hallAward', getHallActBg, { height: 610 }),
  rankedTab(PAGE_EXCHANGE, 'hallExchange', exchangeUrl),
  { ...rankedTab(PAGE_RANK, 'hallRank', getHallActBg), needsRank },
];

/**
 * `items` and `marked` are numbers of system parameters, not the values themselves.
 */
const showcase = (items: number, marked: number) => ({ x: 390, y: 326, width: 656, items, marked });

const rank: RankingRow<msg.M_DUP_HALL_ACT_RANK> = {
  ...copies[1].rank,
  // The value beside each record is its number of passes, where the expedition shows a score.
  read: ({ rankList }) => rankList.map((record) => [record, record.passTimes]),
  table: 'hall_act_rank',
  form: 'plain',
  stripe: 'HallActivity_json.bg_1_png',
  seconds: 'seconds',
};

const tiers: TiersRow<msg.M_DUP_HALL_ACT_EXCHANGE_INFO> = {
  ...copies[1].tiers,
  // Brings the message into the form that the shared tier classes read: a total to measure the
  // tiers by and the list of those claimed.
  read: ({ totalJoinTime, hadGainList }) => ({ total: totalJoinTime, claimed: hadGainList }),
  table: 'hall_act_exchange',
  form: 'plain',
  texts: ['hallTier', 'hallTarget'],
  // Wrapped in a function so that the panel opens when this is called and not while the module
  // loads.
  go: () => GameDispatcher.getInstance().emit(EventName.OPEN_DUP_PANEL),
  look: { ...TIME_TIER, caption: { x: -5, verticalCenter: 0, width: 150, size: 22 } },
};

/**
 * MazeConst is read as a value at run time, so the protocol import above cannot be a type import.
 */
const maze: MazeRow = { ...copies[1].maze, item: msg.MazeConst.MAZE_ITEM_TID, table: 'hall_maze' };

const frame: RankedRow = {
  ...copies[1],
  sortId: ActivityIconConst.SORT_ID_HALL_ACT,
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

/**
 * The order of the spreads matters. `frame` carries the messages of the first copy, so copies[2]
 * has to come after it. The ranking, maze and tiers are then built again, because a bare row from
 * copies[2] lacks the table and, for ranking and tiers, the `read` function. What is not named
 * here, such as the title and the end text, stays that of the first copy.
 */
export const HALL_ACT_2: typeof HALL_ACT = {
  ...frame,
  ...copies[2],
  sortId: ActivityIconConst.SORT_ID_HALL_ACT_2,
  openEvent: EventName.OPEN_HALL_ACT_PANEL_2,
  tabs: tabs(getHallAct2Bg, true),
  showcase: showcase(SysParamConst.HALL_ACT_SHOW_2, SysParamConst.HALL_ACT_STATE_2),
  rank: { ...rank, ...copies[2].rank, table: 'hall_act_rank_2' },
  maze: { ...copies[2].maze, item: msg.MazeConst_2.MAZE_ITEM_TID, table: 'hall_maze_2' },
  tiers: { ...tiers, ...copies[2].tiers, table: 'hall_act_exchange_2' },
  moreFights: SysParamConst.HALL_ACT_ADD_COUNT_2,
};
