import type { WAR_BONUS_COPIES } from '#protocol/activityCopies';
import type { KaifuCountryWarBaseManager } from './KaifuCountryWarBaseManager';
import type { word } from './warBonusTexts';

type Messages = (typeof WAR_BONUS_COPIES)[1];

/** One copy of the activity that adds to the country war. */
export interface WarBonusRow extends Messages {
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
