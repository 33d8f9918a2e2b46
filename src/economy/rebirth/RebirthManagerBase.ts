import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { readTable } from '#core/config/readTable';
import { Emitter, eventType } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { type M_GENERAL_REBORN_CANNOT_LIST, MasterUseCode } from '#protocol';

/** What each kind of rebirth keeps: the generals chosen, those it can yield, and those that are busy elsewhere. */
export abstract class RebirthManagerBase extends Emitter {
  static readonly EVENT_SELECT_CHANGE = eventType('EVENT_SELECT_CHANGE');

  /** Templates, ascending. */
  previewMasterList: readonly number[] = [];
  private busyCodes = new Map<number, number>();

  /** How many generals one rebirth takes. */
  abstract get needCount(): number;

  /** Owned generals, without the empty places. */
  abstract get chosenIds(): readonly number[];

  get isComplete(): boolean {
    return this.chosenIds.length >= this.needCount;
  }

  parseConfigData(table: unknown): void {
    this.previewMasterList = [...readTable(table, {}).keys()].sort((a, b) => a - b);
  }

  parseCannotRebirthListMsg({ generalList }: M_GENERAL_REBORN_CANNOT_LIST): void {
    this.busyCodes = new Map(generalList.map(({ generalId, errorId }) => [generalId, errorId.value]));
    GameDispatcher.getInstance().emit(EventName.UPDATE_CANNOT_REBIRTH_LIST);
  }

  /** A `MasterUseCode`; a general whom the last list does not name is free. */
  getCannotGeneralError(generalId: number): number {
    return this.busyCodes.get(generalId) ?? MasterUseCode.OKAY;
  }

  clearChoice(): void {
    for (const id of this.chosenIds) this.release(id);
  }

  /** Whether he is of a kind that goes with those chosen so far. */
  abstract isCanRebirth(general: MasterVo): boolean;

  /** For an incomplete choice, and a general who is not in it. */
  abstract choose(generalId: number): void;

  abstract release(generalId: number): void;
}
