import type { ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_BREAK_EGG,
  C_LUCKY_EGG_INFO,
  C_LUCKY_EGG_LOG,
  C_REFRESH_EGG_LIST,
  M_BREAK_EGG,
  M_EGG_AWARD_LIST,
  M_LUCKY_EGG_INFO,
  M_LUCKY_EGG_LOG,
  M_REFRESH_EGG_LIST,
} from '#protocol';
import type { Word } from './eggTexts';
import type { GoldEggsBaseManager } from './GoldEggsBaseManager';

/** One copy of the golden eggs. */
export interface EggsRow {
  preview: ReplyClass<M_EGG_AWARD_LIST>;
  askInfo: RequestClass<C_LUCKY_EGG_INFO>;
  info: ReplyClass<M_LUCKY_EGG_INFO>;
  refresh: RequestClass<C_REFRESH_EGG_LIST>;
  refreshed: ReplyClass<M_REFRESH_EGG_LIST>;
  smash: RequestClass<C_BREAK_EGG>;
  smashed: ReplyClass<M_BREAK_EGG>;
  askLog: RequestClass<C_LUCKY_EGG_LOG>;
  log: ReplyClass<M_LUCKY_EGG_LOG>;
  sortId: number;
  /** The function that gates the icon. */
  funcOpenId: number;
  /** The item templates of the hammers, in the order of the window. */
  hammers: readonly number[];
  /** Stands before the number of free refreshes. */
  freeRefreshes: Word;
  /** The diagnostic line for a refresh that the server refuses. */
  refreshRefused: Word;
  /** Writes what the server tells of the eggs into the diagnostic log. */
  isVerbose?: boolean;
}

/** The row of a copy's controller and views. */
export interface EggsCopy extends EggsRow {
  Manager: { getInstance(): GoldEggsBaseManager };
}
