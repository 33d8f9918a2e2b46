import { Emitter, eventType } from '#engine';

/** The base of a manager that keeps a red-dot flag, 0 or 1, for each of its keys. Every flag starts at 0. */
export class FlagManagerBase extends Emitter {
  /** The data is the key. */
  static readonly FLAG_VALUE_CHANGE = eventType<number>('flag_change');

  private readonly flagged = new Set<number>();

  /** Whether any flag is 1. */
  get isFlag(): boolean {
    return this.flagged.size > 0;
  }

  getFlagValue(key: number): number {
    return Number(this.flagged.has(key));
  }

  setFlagValue(key: number, value: number): void {
    if (Boolean(value) === this.flagged.has(key)) return;
    if (value) this.flagged.add(key);
    else this.flagged.delete(key);
    this.emit(FlagManagerBase.FLAG_VALUE_CHANGE, key);
    this.flagChanged(key);
  }

  /** The place to pass `isFlag` on to the screen above. */
  protected flagChanged(_key: number): void {}
}
