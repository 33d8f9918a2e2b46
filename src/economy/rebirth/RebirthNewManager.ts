import { singleton } from '#core/lib/singleton';
import type { MasterVo } from '#generals/data/MasterVo';
import { ColorType } from '#protocol';
import { RebirthManagerBase } from './RebirthManagerBase';

/** The rebirth of six violet generals. */
export class RebirthNewManager extends RebirthManagerBase {
  static readonly needCount = 6;

  /** The rebirth window is on this kind's tab. */
  isShown = false;
  private chosen: readonly number[] = [];

  static getInstance(): RebirthNewManager {
    return singleton(RebirthNewManager);
  }

  /** In the order of choosing. Writing it empties it, whatever is written. */
  get masterList(): readonly number[] {
    return this.chosen;
  }

  set masterList(_ignored: readonly number[]) {
    this.change([]);
  }

  get needCount(): number {
    return RebirthNewManager.needCount;
  }

  get chosenIds(): readonly number[] {
    return this.chosen;
  }

  isCanRebirth({ color }: MasterVo): boolean {
    return color === ColorType.VIOLET;
  }

  choose(generalId: number): void {
    this.change([...this.chosen, generalId]);
  }

  release(generalId: number): void {
    this.change(this.chosen.filter((id) => id !== generalId));
  }

  private change(ids: readonly number[]): void {
    this.chosen = ids;
    this.emit(RebirthNewManager.EVENT_SELECT_CHANGE);
  }
}
