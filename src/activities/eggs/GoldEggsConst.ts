import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import type { EggsRow } from './GoldEggsRow';

export const EGGS: EggsRow = {
  preview: msg.M_EGG_AWARD_LIST,
  askInfo: msg.C_LUCKY_EGG_INFO,
  info: msg.M_LUCKY_EGG_INFO,
  refresh: msg.C_REFRESH_EGG_LIST,
  refreshed: msg.M_REFRESH_EGG_LIST,
  smash: msg.C_BREAK_EGG,
  smashed: msg.M_BREAK_EGG,
  askLog: msg.C_LUCKY_EGG_LOG,
  log: msg.M_LUCKY_EGG_LOG,
  sortId: ActivityIconConst.SORT_ID_GOLD_EGGS,
  funcOpenId: FunctionOpenConst.FUNOPEN_GOLD_EGGS,
  hammers: [133011, 133010, 133009],
  freeRefreshes: 'freeRefreshes',
  refreshRefused: 'refreshRefused',
  isVerbose: true,
};

export const EGGS_2: EggsRow = {
  preview: msg.M_EGG_AWARD_LIST_2,
  askInfo: msg.C_LUCKY_EGG_INFO_2,
  info: msg.M_LUCKY_EGG_INFO_2,
  refresh: msg.C_REFRESH_EGG_LIST_2,
  refreshed: msg.M_REFRESH_EGG_LIST_2,
  smash: msg.C_BREAK_EGG_2,
  smashed: msg.M_BREAK_EGG_2,
  askLog: msg.C_LUCKY_EGG_LOG_2,
  log: msg.M_LUCKY_EGG_LOG_2,
  sortId: ActivityIconConst.SORT_ID_GOLD_EGGS_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_GOLD_EGGS_2,
  hammers: [136024, 136023, 136022],
  freeRefreshes: 'freeRefreshes_2',
  refreshRefused: 'refreshRefused_2',
};
