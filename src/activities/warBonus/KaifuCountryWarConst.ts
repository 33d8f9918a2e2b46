import { ActivityIconConst } from '#city/ActivityIconConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as msg from '#protocol';
import type { WarBonusRow } from './KaifuCountryWarRow';
import * as texts from './warBonusTexts';

export const WAR_BONUS: WarBonusRow = {
  info: msg.M_KAIFU_WAR_DATA,
  claim: msg.C_KAIFU_WAR_AWARD,
  reply: msg.M_KAIFU_WAR_AWARD,
  sortId: ActivityIconConst.SORT_ID_KAIFU_COUNTRYWAR,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR,
  word: texts.word,
  unknownTask: texts.unknownTask,
};

export const WAR_BONUS_2: WarBonusRow = {
  info: msg.M_KAIFU_WAR2_DATA,
  claim: msg.C_KAIFU_WAR2_AWARD,
  reply: msg.M_KAIFU_WAR2_AWARD,
  sortId: ActivityIconConst.SORT_ID_KAIFU_COUNTRYWAR_2,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR_2,
  word: texts.word_2,
  unknownTask: () => '开服国战活动没有id配置:',
};

export const WAR_BONUS_3: WarBonusRow = {
  info: msg.M_KAIFU_WAR3_DATA,
  claim: msg.C_KAIFU_WAR3_AWARD,
  reply: msg.M_KAIFU_WAR3_AWARD,
  sortId: ActivityIconConst.SORT_ID_KAIFU_COUNTRYWAR_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR_3,
  word: texts.word_3,
  unknownTask: texts.unknownTask,
};
