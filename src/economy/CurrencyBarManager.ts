import { MoneyManager } from '#city/MoneyManager';
import { singleton } from '#core/lib/singleton';

/** Gives the currency bar to the topmost of the open shops, and restores its default when the last has closed. */
export class CurrencyBarManager {
  /** From the bottom up. */
  private readonly claims = new Map<object, readonly number[]>();

  static getInstance(): CurrencyBarManager {
    return singleton(CurrencyBarManager);
  }

  /** A window has come to the front. It holds the bar until the handle is cancelled. */
  claim(owner: object, moneyTypes = MoneyManager.getInstance().moneyTypes): { cancel(): void } {
    this.claims.delete(owner);
    this.claims.set(owner, moneyTypes);
    this.apply();
    return {
      cancel: () => {
        if (this.claims.delete(owner)) this.apply();
      },
    };
  }

  /** Changes what an open window shows, without bringing it to the front. */
  change(owner: object, moneyTypes: readonly number[]): void {
    if (!this.claims.has(owner)) return;
    this.claims.set(owner, moneyTypes);
    this.apply();
  }

  private apply(): void {
    MoneyManager.getInstance().moneyTypes = [...this.claims.values()].at(-1);
  }
}
