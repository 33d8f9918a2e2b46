import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** The state of the retreat. */
export class AshramManager extends Emitter {
  generalList: readonly { generalId: number }[] = [];
  /** The country whose generals get the day's bonus; 0 for none. */
  todayOpenCountry = 0;
  /** That bonus, in hundredths of a per cent. */
  todayEffect = 0;
  /** Above 0 while the tutorial runs. */
  needToGuide = 0;

  static getInstance(): AshramManager {
    return singleton(AshramManager);
  }
}
