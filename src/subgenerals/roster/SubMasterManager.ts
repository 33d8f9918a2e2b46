import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { SubMasterTabType } from '#generals/data/SubMasterTabType';
import { SubMasterFlagTable } from '../equipment/SubMasterFlagTable';
import { SubMasterConfigVo } from './SubMasterConfigVo';
import type { SubMasterVo } from './SubMasterVo';

/** `roleId` is the general, `subRoleId` the sub-general. */
interface Pairing {
  roleId: number;
  subRoleId: number;
}

/** Owns the player's sub-generals and their table. A changed sub-general is a new record: look it up again. */
export class SubMasterManager extends Emitter {
  /** A whole roster has arrived; `UPDATE_DATA` follows. */
  static readonly INIT_DATA = eventType('INIT_DATA');
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The record is full now; `UPDATE_DATA` follows. */
  static readonly UPDATE_DETAIL = eventType<{ id: number }>('UPDATE_DETAIL');
  static readonly SELECTE_CHANGE = eventType('selecte_change');

  // Views raise these three.
  static readonly REQ_DETAIL = eventType<{ id: number }>('REQ_DETAIL');
  static readonly REQ_LOAD_SUB_MASTER = eventType<Pairing>('REQ_LOAD_SUB_MASTER');
  static readonly REQ_UNLOAD_SUB_MASTER = eventType<Pairing>('REQ_UNLOAD_SUB_MASTER');

  private readonly roster = new Map<number, SubMasterVo>();
  private configs = new Map<number, SubMasterConfigVo>();
  private selectedGeneral = 0;
  /** Undefined while the selection follows the general. */
  private selectedSubGeneral: number | undefined;

  static getInstance(): SubMasterManager {
    return singleton(SubMasterManager);
  }

  get subMasterListLen(): number {
    return this.roster.size;
  }

  /** The general chosen in the list. Choosing one selects whomever he carries, now and later. */
  get roleSelId(): number {
    return this.selectedGeneral;
  }

  set roleSelId(generalId: number) {
    this.select(generalId, undefined);
  }

  /** 0 while the chosen general carries nobody. */
  get subRoleSelId(): number {
    return this.selectedSubGeneral ?? this.getVoByMasterId(this.selectedGeneral)?.id ?? 0;
  }

  set subRoleSelId(id: number) {
    this.select(this.selectedGeneral, id);
  }

  /** A light record counts as none: there is nothing to work on until its detail has come. */
  get selSubMasterVo(): SubMasterVo | undefined {
    const selected = this.roster.get(this.subRoleSelId);
    return selected?.isPreData ? undefined : selected;
  }

  parseConfigData(table: unknown): void {
    this.configs = mapTable(table, (tid, row) => new SubMasterConfigVo().parseConfig(tid, row));
  }

  getSubMasterConfigVo(tid: number): SubMasterConfigVo | undefined {
    return this.configs.get(tid);
  }

  getAllSubMasterConfigVo(): SubMasterConfigVo[] {
    return [...this.configs.values()];
  }

  getSubMasterVo(id: number): SubMasterVo | undefined {
    return this.roster.get(id);
  }

  getSubMasterDic(): ReadonlyMap<number, SubMasterVo> {
    return this.roster;
  }

  /** A new list, in order of arrival. */
  getSubMasterList(): SubMasterVo[] {
    return [...this.roster.values()];
  }

  /** Those of a `SubMasterTabType`, the best first. */
  getMasterListByType(type: number): SubMasterVo[] {
    return this.getSubMasterList()
      .filter(({ masterType }) => type === SubMasterTabType.ALL || masterType === type)
      .sort(this.sortSubMaster);
  }

  getListByMasterTid(tid: number): SubMasterVo[] {
    return this.getSubMasterList().filter((subGeneral) => subGeneral.tid === tid);
  }

  /** The one that a general carries. */
  getVoByMasterId(generalId: number): SubMasterVo | undefined {
    return generalId > 0 ? this.getSubMasterList().find(({ generald }) => generald === generalId) : undefined;
  }

  /** Whether it has a red dot. */
  checkSubMasterFlag(subGeneral: SubMasterVo | undefined): boolean {
    return subGeneral?.isMySelf === true && SubMasterFlagTable.getInstance().flagged.has(subGeneral.id);
  }

  /** For `sort`: the best first. */
  sortSubMaster(this: void, a: SubMasterVo, b: SubMasterVo): number {
    return b.color - a.color || b.awakenLv - a.awakenLv || b.level - a.level || a.tid - b.tid || a.id - b.id;
  }

  /** Asks the server if the record is a light one. */
  completeRecord(id: number): void {
    if (this.roster.get(id)?.isPreData) this.emit(SubMasterManager.REQ_DETAIL, { id });
  }

  setRoster(subGenerals: readonly SubMasterVo[]): void {
    this.change(subGenerals, [...this.roster.keys()]);
    this.emit(SubMasterManager.INIT_DATA);
    this.emit(SubMasterManager.UPDATE_DATA);
  }

  setDetail(subGeneral: SubMasterVo): void {
    this.change([subGeneral]);
    this.emit(SubMasterManager.UPDATE_DETAIL, { id: subGeneral.id });
    this.emit(SubMasterManager.UPDATE_DATA);
  }

  updateRoster(changed: readonly SubMasterVo[], removedIds: readonly number[]): void {
    this.change(
      changed.filter(({ id }) => !removedIds.includes(id)),
      removedIds,
    );
    this.emit(SubMasterManager.UPDATE_DATA);
  }

  /** Gives a sub-general to a general, who lets go of any other; 0 sets him free. */
  setCarrier(id: number, generalId: number): void {
    const subGeneral = this.roster.get(id);
    if (!subGeneral || subGeneral.generald === generalId) return;
    const replaced = this.getVoByMasterId(generalId);
    this.updateRoster([...(replaced ? [replaced.carriedBy(0)] : []), subGeneral.carriedBy(generalId)], []);
  }

  /** The chosen general may carry somebody else afterwards. */
  private change(added: readonly SubMasterVo[], removedIds: readonly number[] = []): void {
    const selected = this.subRoleSelId;
    for (const id of removedIds) this.roster.delete(id);
    for (const subGeneral of added) this.roster.set(subGeneral.id, subGeneral);
    if (this.subRoleSelId !== selected) this.emit(SubMasterManager.SELECTE_CHANGE);
  }

  private select(generalId: number, subGeneralId: number | undefined): void {
    if (generalId === this.selectedGeneral && subGeneralId === this.selectedSubGeneral) return;
    this.selectedGeneral = generalId;
    this.selectedSubGeneral = subGeneralId;
    this.emit(SubMasterManager.SELECTE_CHANGE);
  }
}
