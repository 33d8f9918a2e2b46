import type { ReplyClass, RequestClass } from '#core/codec/index';
import type { C_KAIFU_WAR_AWARD, M_KAIFU_WAR_AWARD, M_KAIFU_WAR_DATA } from '#protocol';
import type { KaifuCountryWarBaseManager } from './KaifuCountryWarBaseManager';
import type { word } from './warBonusTexts';

/** One copy of the activity that adds to the country war. */
export interface WarBonusRow {
  info: ReplyClass<M_KAIFU_WAR_DATA>;
  claim: RequestClass<C_KAIFU_WAR_AWARD>;
  reply: ReplyClass<M_KAIFU_WAR_AWARD>;
  sortId: number;
  /** The function that gates the activity. */
  funcOpenId: number;
  word: typeof word;
  /** The diagnostic line for the state of a task that the client does not know, without its id. */
  unknownTask(): string;
}

/** The row of a copy's controller and views. */
export interface WarBonusCopy extends WarBonusRow {
  Manager: { getInstance(): KaifuCountryWarBaseManager };
}
