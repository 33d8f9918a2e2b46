import { BaseContainer } from './BaseContainer';

/** The base of a list's cells. A cell is reused for other entries, so `dataChanged` must draw all of it anew. */
export class BaseItemRenderer<T = unknown> extends BaseContainer {
  private cellData: T;
  private cellIndex: number | undefined;
  private cellSelected: boolean | undefined;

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

  /** Tells entries apart for `isSettled`. A list that the server sends anew brings its old ones as new records. */
  protected entryKey(entry: T): unknown {
    return entry;
  }

  protected dataChanged(): void {}

  protected selectedChanged(): void {}
}
