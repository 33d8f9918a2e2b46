/*
 * Keeps the equipment rows and the suits by id, together with an index from an owner's template to
 * the equipment made for it. Parsing the equipment table replaces the rows and rebuilds the index
 * from them, so both stay in step; the suits are loaded separately. Until a table is parsed, its
 * lookups return undefined.
 */
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { EquipBaseVo } from './EquipBaseVo';
import { EquipSuitBaseVo } from './EquipSuitBaseVo';

/** Holds the tables of suits and exclusive equipment. */
export class EquipSuitManager {
  private equips = new Map<number, EquipBaseVo>();
  private suits = new Map<number, EquipSuitBaseVo>();
  private readonly exclusives = new Map<number, number[]>();

  static getInstance(): EquipSuitManager {
    return singleton(EquipSuitManager);
  }

  parseConfigData(table: unknown): void {
    this.equips = mapTable(table, (tid, row) => new EquipBaseVo(tid, row));
    // Without this a second parse would append to the old lists, and an owner with [3, 9] would
    // end up with [3, 9, 3, 9].
    this.exclusives.clear();
    for (const { tid, exclusiveId } of this.equips.values()) {
      // An owner of 0 means none and is left out. Each addition makes a new array, so a list
      // handed out earlier does not change.
      if (exclusiveId > 0) this.exclusives.set(exclusiveId, [...(this.exclusives.get(exclusiveId) ?? []), tid]);
    }
  }

  parseSuitConfigData(table: unknown): void {
    this.suits = mapTable(table, (suitId, row) => new EquipSuitBaseVo(suitId, row));
  }

  getEquipBaseVoByTid(tid: number): EquipBaseVo | undefined {
    return this.equips.get(tid);
  }

  getEquipSuitBaseVoByTid(suitId: number): EquipSuitBaseVo | undefined {
    return this.suits.get(suitId);
  }

  /** The templates made for a general's template, ascending; nothing when there is none. */
  getEquipListByGeneralId(generalTid: number): readonly number[] | undefined {
    return this.exclusives.get(generalTid);
  }
}
