import type { ReplyClass, RequestClass } from '#core/codec/index';
import type {
  C_JOURNEY_TURN_DRAW,
  C_JOURNEY_TURN_END,
  C_JOURNEY_TURN_LOG,
  C_JOURNEY_TURN_REFRESH,
  M_JOURNEY_TURN_DRAW,
  M_JOURNEY_TURN_INFO,
  M_JOURNEY_TURN_LOG,
  M_JOURNEY_TURN_REFRESH,
} from '#protocol';
import type { RankedCopy } from '../../RankedRow';
import type { TravelActBaseManager } from '../TravelActBaseManager';
import type { TravelActRollBaseManager } from './TravelActRollBaseManager';
import type { WheelWord } from './wheelTexts';

/** The wheel of one activity. */
export interface WheelRow {
  info: ReplyClass<M_JOURNEY_TURN_INFO>;
  draw: RequestClass<C_JOURNEY_TURN_DRAW>;
  drawn: ReplyClass<M_JOURNEY_TURN_DRAW>;
  refresh: RequestClass<C_JOURNEY_TURN_REFRESH>;
  refreshed: ReplyClass<M_JOURNEY_TURN_REFRESH>;
  end: RequestClass<C_JOURNEY_TURN_END>;
  askLog: RequestClass<C_JOURNEY_TURN_LOG>;
  log: ReplyClass<M_JOURNEY_TURN_LOG>;
  /** The system parameters for the gold of a refresh, the item that a draw takes, and how many ten draws take. */
  refreshCost: number;
  material: number;
  materialForTen: number;
  /** Before the free refreshes left, and on the button. */
  texts: readonly [WheelWord, WheelWord];
}

/** The row of a copy's wheel. */
export interface TravelWheelCopy extends RankedCopy {
  Manager: { getInstance(): TravelActBaseManager };
  wheel: WheelRow;
  Roll: { getInstance(): TravelActRollBaseManager };
}
