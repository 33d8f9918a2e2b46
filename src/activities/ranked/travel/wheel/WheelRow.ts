import type { RANKED_COPIES } from '#protocol/activityCopies';
import type { RankedCopy } from '../../RankedRow';
import type { TravelActBaseManager } from '../TravelActBaseManager';
import type { TravelActRollBaseManager } from './TravelActRollBaseManager';
import type { WheelWord } from './wheelTexts';

type Messages = (typeof RANKED_COPIES)['travel'][1]['wheel'];

/** The wheel of one activity. */
export interface WheelRow extends Messages {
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
