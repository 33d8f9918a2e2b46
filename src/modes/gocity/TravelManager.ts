import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** The state of the journeys. */
export class TravelManager extends Emitter {
  generalList: readonly { generalId: number }[] = [];
  /** The country whose generals get the day's bonus; 0 for none. */
  todayOpenCountry = 0;
  /** That bonus, in hundredths of a per cent. */
  todayEffect = 0;
  /** Above 0 while the tutorial runs. */
  needToGuide = 0;

  static getInstance(): TravelManager {
    return singleton(TravelManager);
  }

  /** Takes the generals confirmed in the selection as the journey's team. */
  selectGeneralListFinish(generalIds: readonly number[]): void {
    this.generalList = generalIds.map((generalId) => ({ generalId }));
  }
}
