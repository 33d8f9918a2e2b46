/*
 * Keeps the running emergencies by type and joins them with the configured stages. Server lists
 * enter through the set, add and remove methods, recordOf turns each entry into a record, and one
 * UPDATE_DATA per call tells the icon and the panel to read again. The config tables must be
 * parsed before any list is handled, since rows are looked up at that moment and not later.
 */
import { raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { EmergenciesInfoSocketVo } from '#protocol';
import { SuddenDupBaseVo } from './SuddenDupBaseVo';

/** A stage of a running emergency. */
export interface SuddenStage {
  row: SuddenDupBaseVo;
  state: number;
}

/** A running emergency. */
export interface SuddenVo {
  type: number;
  /** Its end, in server seconds. */
  time: number;
  dupList: SuddenStage[];
}

/** The emergencies that run, their stages, and which of those are passed. */
export class SuddenManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** As the state of a stage. */
  static readonly PASSED = 1;

  /** The emergency whose stages are on show. */
  type = 0;

  private stages = new Map<number, SuddenDupBaseVo>();
  private types = new Map<number, { evetnType: number }>();
  /**
   * Keyed by type, so a type runs once at most, and adding it again replaces its record with the
   * new end and states.
   */
  private readonly running = new Map<number, SuddenVo>();

  static getInstance(): SuddenManager {
    return singleton(SuddenManager);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new SuddenDupBaseVo().parseConfigData(id, row));
  }

  parseTypeData(table: unknown): void {
    this.types = readTable(table, { evetnType: raw.number });
  }

  setEmergencies(list: readonly EmergenciesInfoSocketVo[]): void {
    // Goes on through addEmergencies, so listeners hear one update for the whole exchange and
    // never see the list empty in between, unless the new one is.
    this.running.clear();
    this.addEmergencies(list);
  }

  addEmergencies(list: readonly EmergenciesInfoSocketVo[]): void {
    for (const info of list) this.running.set(info.type.value, this.recordOf(info));
    this.emit(SuddenManager.UPDATE_DATA);
  }

  removeEmergencies(list: readonly EmergenciesInfoSocketVo[]): void {
    // Only the type of an entry is read; one that is not running is passed over.
    for (const { type } of list) this.running.delete(type.value);
    this.emit(SuddenManager.UPDATE_DATA);
  }

  /** The first to end comes first. */
  getSuddenVoList(): SuddenVo[] {
    // Sorts a fresh array, not the map. Equal ends fall back to the type, which keeps the order of
    // the cards steady.
    return [...this.running.values()].sort((a, b) => a.time - b.time || a.type - b.type);
  }

  getSuddenVoByType(type: number): SuddenVo | undefined {
    return this.running.get(type);
  }

  getSuddenVoByStage(stageId: number): SuddenVo | undefined {
    // Searches in order of ending, so a stage found in two emergencies belongs to the one that
    // ends first.
    return this.getSuddenVoList().find(({ dupList }) => dupList.some(({ row }) => row.id === stageId));
  }

  getSuddenBaseVoByType(type: number): { evetnType: number } | undefined {
    return this.types.get(type);
  }

  getSuddenDupBaseVoById(stageId: number): SuddenDupBaseVo | undefined {
    return this.stages.get(stageId);
  }

  /** 0 for a stage of no running emergency. */
  getSuddenDupStateById(stageId: number): number {
    return this.getSuddenVoByStage(stageId)?.dupList.find(({ row }) => row.id === stageId)?.state ?? 0;
  }

  private recordOf({ type, endTime, emergenciesTask }: EmergenciesInfoSocketVo): SuddenVo {
    // A task whose id has no config row is left out here, so users of a SuddenStage can count on
    // its row.
    const dupList = emergenciesTask.flatMap(({ id, state }) => {
      const row = this.stages.get(id);
      return row ? [{ row, state: state.value }] : [];
    });
    // The server's order of tasks is not relied on; stages are put in the order of their
    // configured sort.
    return { type: type.value, time: endTime, dupList: dupList.sort((a, b) => a.row.sort - b.row.sort) };
  }
}
