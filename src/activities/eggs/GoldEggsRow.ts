import type { EGG_COPIES } from '#protocol/activityCopies';
import type { Word } from './eggTexts';
import type { GoldEggsBaseManager } from './GoldEggsBaseManager';

type Messages = (typeof EGG_COPIES)[1];

/** One copy of the golden eggs. */
export interface EggsRow extends Messages {
  sortId: number;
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
