import { Emitter, eventType } from '#engine';

/** The base of a hub's manager: a red-dot flag for each tab. */
export class HubFlagManagerBase extends Emitter {
  /** Raised by every `setFlag` but the one that leaves a flag on. */
  static readonly FLAG_CHANGE = eventType<{ type: number; flag: boolean }>('FLAG_CHANGE');
  /** Raised by a tab that may have opened or closed, or ends at another time: the hub's icon follows. */
  static readonly CHECK_ICON_SHOW = eventType('CHECK_ICON_SHOW');

  private readonly flags = new Map<number, boolean>();

  setFlag(type: number, flag: boolean): void {
    if (flag && this.getFlag(type)) return;
    this.flags.set(type, flag);
    this.emit(HubFlagManagerBase.FLAG_CHANGE, { type, flag });
  }

  getFlag(type: number): boolean {
    return this.flags.get(type) ?? false;
  }

  /** Every flag that was ever set, also of tabs that have closed. */
  getFlagDic(): ReadonlyMap<number, boolean> {
    return this.flags;
  }

  /** Whether the flag of an open tab is on. */
  hasFlag(): boolean {
    return [...this.flags].some(([type, flag]) => flag && this.isTabOpen(type));
  }

  protected isTabOpen(_type: number): boolean {
    return true;
  }
}
