/*
 * Describes the eight draws as plain rows, from which the controllers, managers, page and cards
 * take what differs between copies. The first row stands alone; the numbered rows share the end
 * time, request and head position written for the second.
 */
import * as msg from '#protocol';
import { FAMOUS_DRAW_COPIES } from '#protocol/activityCopies';
import type { DrawRow } from './DrawRow';
import { KAIFU_MASTR_ACT_TYPE } from './KaifuMasterTabType';

type NumberedRow = DrawRow<msg.M_FAMOUS_GENERAL_PANEL_2, msg.C_FAMOUS_DRAW_2>;

/** The tab of the operation hub. Its server draws once for each request, whichever button was pressed. */
export const DRAW: DrawRow = {
  ...FAMOUS_DRAW_COPIES[1],
  endOf: () => 0,
  // Leaves out `times`: choices of 1 and of 10 give the same message.
  ask: ({ masterId, isAutoBuy }) => ({ generalId: masterId, isAutoBuy }),
  activityId: msg.OperationActivityBaseConst.FamousPub,
  tab: msg.OPENATION_ACTIVITY_TYPE.FAMOUS_PUB,
  headTop: 5,
};

export const DRAW_2: NumberedRow = {
  ...FAMOUS_DRAW_COPIES[2],
  endOf: ({ endTime }) => endTime,
  ask: ({ masterId, times, isAutoBuy }) => ({ generalId: masterId, count: times, isAutoBuy }),
  tab: KAIFU_MASTR_ACT_TYPE.FAMOUS_PUB,
  headTop: 0,
};

/**
 * The later spread wins, so the values of copy 3 replace those that `DRAW_2` took from copy 2.
 */
export const DRAW_3: NumberedRow = { ...DRAW_2, ...FAMOUS_DRAW_COPIES[3] };
export const DRAW_4: NumberedRow = { ...DRAW_2, ...FAMOUS_DRAW_COPIES[4] };
export const DRAW_5: NumberedRow = { ...DRAW_2, ...FAMOUS_DRAW_COPIES[5] };
export const DRAW_6: NumberedRow = { ...DRAW_2, ...FAMOUS_DRAW_COPIES[6] };
export const DRAW_7: NumberedRow = { ...DRAW_2, ...FAMOUS_DRAW_COPIES[7] };
export const DRAW_8: NumberedRow = { ...DRAW_2, ...FAMOUS_DRAW_COPIES[8] };
