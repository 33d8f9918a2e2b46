import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** Which currencies the top of the screen shows. A shop sets its own and restores the default when it closes. */
export class MoneyManager extends Emitter {
  static readonly MONEY_LIST_CHANGE = eventType('MONEY_LIST_CHANGE');
  /** Gold, silver and food. */
  static readonly DEFAULT: readonly number[] = [1, 2, 3];

  private types = MoneyManager.DEFAULT;

  static getInstance(): MoneyManager {
    return singleton(MoneyManager);
  }

  /** Money types, in rising order. */
  get moneyTypes(): readonly number[] {
    return this.types;
  }

  /** Nothing restores the default. */
  set moneyTypes(value: readonly number[] | null | undefined) {
    const types = (value ?? MoneyManager.DEFAULT).toSorted((a, b) => a - b);
    if (types.join() === this.types.join()) return;
    this.types = types;
    this.emit(MoneyManager.MONEY_LIST_CHANGE);
  }
}
