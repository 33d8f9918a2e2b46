import * as msg from '#protocol';
import type { DrawRow } from './DrawRow';
import { KAIFU_MASTR_ACT_TYPE } from './KaifuMasterTabType';

type NumberedRow = DrawRow<msg.M_FAMOUS_GENERAL_PANEL_2, msg.C_FAMOUS_DRAW_2>;

/** The tab of the operation hub. Its server draws once for each request, whichever button was pressed. */
export const DRAW: DrawRow = {
  panel: msg.M_FAMOUS_GENERAL_PANEL,
  buy: msg.C_FAMOUS_BUY_COUNT,
  draw: msg.C_FAMOUS_DRAW,
  drawn: msg.M_FAMOUS_AWARD,
  claim: msg.C_REQ_FAMOUS_DRAW,
  claimed: msg.M_RES_FAMOUS_AWARD,
  askLog: msg.C_REQ_FAMOUS_LOG,
  fullLog: msg.M_FAMOUS_FULL_LOG,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG,
  endOf: () => 0,
  ask: ({ masterId, isAutoBuy }) => ({ generalId: masterId, isAutoBuy }),
  activityId: msg.OperationActivityBaseConst.FamousPub,
  tab: msg.OPENATION_ACTIVITY_TYPE.FAMOUS_PUB,
  headTop: 5,
};

export const DRAW_2: NumberedRow = {
  panel: msg.M_FAMOUS_GENERAL_PANEL_2,
  buy: msg.C_FAMOUS_BUY_COUNT_2,
  draw: msg.C_FAMOUS_DRAW_2,
  drawn: msg.M_FAMOUS_AWARD_2,
  claim: msg.C_REQ_FAMOUS_DRAW_2,
  claimed: msg.M_RES_FAMOUS_AWARD_2,
  askLog: msg.C_REQ_FAMOUS_LOG_2,
  fullLog: msg.M_FAMOUS_FULL_LOG_2,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_2,
  endOf: ({ endTime }) => endTime,
  ask: ({ masterId, times, isAutoBuy }) => ({ generalId: masterId, count: times, isAutoBuy }),
  tab: KAIFU_MASTR_ACT_TYPE.FAMOUS_PUB,
  headTop: 0,
};

export const DRAW_3: NumberedRow = {
  ...DRAW_2,
  panel: msg.M_FAMOUS_GENERAL_PANEL_3,
  buy: msg.C_FAMOUS_BUY_COUNT_3,
  draw: msg.C_FAMOUS_DRAW_3,
  drawn: msg.M_FAMOUS_AWARD_3,
  claim: msg.C_REQ_FAMOUS_DRAW_3,
  claimed: msg.M_RES_FAMOUS_AWARD_3,
  askLog: msg.C_REQ_FAMOUS_LOG_3,
  fullLog: msg.M_FAMOUS_FULL_LOG_3,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_3,
};

export const DRAW_4: NumberedRow = {
  ...DRAW_2,
  panel: msg.M_FAMOUS_GENERAL_PANEL_4,
  buy: msg.C_FAMOUS_BUY_COUNT_4,
  draw: msg.C_FAMOUS_DRAW_4,
  drawn: msg.M_FAMOUS_AWARD_4,
  claim: msg.C_REQ_FAMOUS_DRAW_4,
  claimed: msg.M_RES_FAMOUS_AWARD_4,
  askLog: msg.C_REQ_FAMOUS_LOG_4,
  fullLog: msg.M_FAMOUS_FULL_LOG_4,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_4,
};

export const DRAW_5: NumberedRow = {
  ...DRAW_2,
  panel: msg.M_FAMOUS_GENERAL_PANEL_5,
  buy: msg.C_FAMOUS_BUY_COUNT_5,
  draw: msg.C_FAMOUS_DRAW_5,
  drawn: msg.M_FAMOUS_AWARD_5,
  claim: msg.C_REQ_FAMOUS_DRAW_5,
  claimed: msg.M_RES_FAMOUS_AWARD_5,
  askLog: msg.C_REQ_FAMOUS_LOG_5,
  fullLog: msg.M_FAMOUS_FULL_LOG_5,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_5,
};

export const DRAW_6: NumberedRow = {
  ...DRAW_2,
  panel: msg.M_FAMOUS_GENERAL_PANEL_6,
  buy: msg.C_FAMOUS_BUY_COUNT_6,
  draw: msg.C_FAMOUS_DRAW_6,
  drawn: msg.M_FAMOUS_AWARD_6,
  claim: msg.C_REQ_FAMOUS_DRAW_6,
  claimed: msg.M_RES_FAMOUS_AWARD_6,
  askLog: msg.C_REQ_FAMOUS_LOG_6,
  fullLog: msg.M_FAMOUS_FULL_LOG_6,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_6,
};

export const DRAW_7: NumberedRow = {
  ...DRAW_2,
  panel: msg.M_FAMOUS_GENERAL_PANEL_7,
  buy: msg.C_FAMOUS_BUY_COUNT_7,
  draw: msg.C_FAMOUS_DRAW_7,
  drawn: msg.M_FAMOUS_AWARD_7,
  claim: msg.C_REQ_FAMOUS_DRAW_7,
  claimed: msg.M_RES_FAMOUS_AWARD_7,
  askLog: msg.C_REQ_FAMOUS_LOG_7,
  fullLog: msg.M_FAMOUS_FULL_LOG_7,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_7,
};

export const DRAW_8: NumberedRow = {
  ...DRAW_2,
  panel: msg.M_FAMOUS_GENERAL_PANEL_8,
  buy: msg.C_FAMOUS_BUY_COUNT_8,
  draw: msg.C_FAMOUS_DRAW_8,
  drawn: msg.M_FAMOUS_AWARD_8,
  claim: msg.C_REQ_FAMOUS_DRAW_8,
  claimed: msg.M_RES_FAMOUS_AWARD_8,
  askLog: msg.C_REQ_FAMOUS_LOG_8,
  fullLog: msg.M_FAMOUS_FULL_LOG_8,
  ownLog: msg.M_FAMOUS_PRIVATE_LOG_8,
};
