import { clock, DOUBLE_TAP_MS } from '#engine';
import { BaseContainer } from './BaseContainer';

/** The base of a list's cells. A cell is reused for other entries, so `dataChanged` must draw all of it anew. */
export class BaseItemRenderer<T = unknown> extends BaseContainer {
  private cellData: T;
  private cellIndex: number | undefined;
  private cellSelected: boolean | undefined;
  /** When taps began to mean something else here, on the engine's clock. */
  private turnedAt: number | undefined;

  /** The entry shown. Every write redraws, also of the same entry. */
  get data(): T {
    return this.cellData;
  }

  set data(value: T) {
    if (this.cellData !== undefined && this.entryKey(this.cellData) !== this.entryKey(value)) this.unsettle();
    this.cellData = value;
    this.dataChanged();
  }

  /** The entry's position in the list. */
  get itemIndex(): number {
    return this.cellIndex ?? 0;
  }

  set itemIndex(value: number) {
    this.cellIndex = value;
  }

  get selected(): boolean {
    return this.cellSelected ?? false;
  }

  set selected(value: boolean) {
    if (value === this.selected) return;
    this.cellSelected = value;
    this.selectedChanged();
  }

  /**
   * False just after the entry has taken the place of another. What a tap does may take its entry off the list, and the
   * second tap of a double one is not meant for the next.
   */
  get isSettled(): boolean {
    return this.turnedAt === undefined || clock.now - this.turnedAt > DOUBLE_TAP_MS;
  }

  /** Tells entries apart for `isSettled`. A list that the server sends anew brings its old ones as new records. */
  protected entryKey(entry: T): unknown {
    return entry;
  }

  /** For a button that turns into another. */
  protected unsettle(): void {
    this.turnedAt = clock.now;
  }

  protected dataChanged(): void {}

  protected selectedChanged(): void {}
}
