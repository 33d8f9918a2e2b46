/*
 * Holds the log records in the order they were added and tells listeners about new ones and about
 * opening or closing. The open state does not stop addLog by itself; the caller checks it first.
 */
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { FightLogType } from './FightLogType';
import type { FightLogVo } from './FightLogVo';

/** Keeps the accounts of the round's calculations, for whoever looks for a fault. No rule reads them. */
export class FightLogManager extends Emitter {
  static readonly STATE_CHANGE = eventType('STATE_CHANGE');
  static readonly ADD_LOG = eventType<FightLogVo>('ADD_LOG');

  private open = true;
  private records: FightLogVo[] = [];

  static getInstance(): FightLogManager {
    return singleton(FightLogManager);
  }

  get isOpen(): boolean {
    return this.open;
  }

  set isOpen(value: boolean) {
    // Setting the same value again raises no event.
    if (value === this.open) return;
    this.open = value;
    this.emit(FightLogManager.STATE_CHANGE);
  }

  get allLogList(): readonly FightLogVo[] {
    return this.records;
  }

  get allLogStr(): string {
    return this.records.map(({ content }) => `${content}\n`).join('');
  }

  getLogList(type: FightLogType): FightLogVo[] {
    return this.records.filter((record) => record.type === type);
  }

  addLog(record: FightLogVo): void {
    this.records.push(record);
    this.emit(FightLogManager.ADD_LOG, record);
  }

  clearLog(): void {
    // A new array, so a list handed out earlier by allLogList keeps its records. No event tells
    // listeners of the clearing.
    this.records = [];
  }
}
