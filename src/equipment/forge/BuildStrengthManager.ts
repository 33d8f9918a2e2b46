import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** What other features share with the forge's strengthening. */
export class BuildStrengthManager extends Emitter {
  /** The server has answered a strengthening: `result` is 1 for success, `isKey` 1 for many levels at once. */
  static readonly STRENG_BACK = eventType<{ result: number; equipId: number; isKey: number }>('STRENG_BACK');

  static getInstance(): BuildStrengthManager {
    return singleton(BuildStrengthManager);
  }
}
