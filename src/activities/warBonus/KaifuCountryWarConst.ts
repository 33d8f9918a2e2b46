/*
 * Defines the rows of the three copies. Each takes its message classes from the protocol's table
 * and adds its icon, its gate and its words. The manager and the controller of a copy are built
 * from the same row, so both follow one gate and one set of messages.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { WAR_BONUS_COPIES } from '#protocol/activityCopies';
import type { WarBonusRow } from './KaifuCountryWarRow';
import * as texts from './warBonusTexts';

export const WAR_BONUS: WarBonusRow = {
  ...WAR_BONUS_COPIES[1],
  sortId: ActivityIconConst.SORT_ID_KAIFU_COUNTRYWAR,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR,
  word: texts.word,
  unknownTask: texts.unknownTask,
};

export const WAR_BONUS_2: WarBonusRow = {
  ...WAR_BONUS_COPIES[2],
  sortId: ActivityIconConst.SORT_ID_KAIFU_COUNTRYWAR_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR_2,
  word: texts.word_2,
  // The manager appends the task's id directly to this text.
  unknownTask: () => '开服国战活动没有id配置:',
};

export const WAR_BONUS_3: WarBonusRow = {
  ...WAR_BONUS_COPIES[3],
  sortId: ActivityIconConst.SORT_ID_KAIFU_COUNTRYWAR_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR_3,
  word: texts.word_3,
  unknownTask: texts.unknownTask,
};
