import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { ColorType, openWashRows } from '#protocol';
import { BuildWashConsumeVo, type WashPool } from './BuildWashConsumeVo';
import type { BuildWashPreVo } from './BuildWashPreVo';

/** The thresholds of the colour bands count in these parts of the highest value. */
const WHOLE = 10_000;
const BANDS = [1, 2, 3, 4, 5] as const;

/** The table of washing with what follows from it, and the rows that the player has locked. */
export class BuildWashManager extends Emitter {
  static readonly WASH_BACK = eventType('WASH_BACK');
  static readonly UPDATE_LOCK = eventType('UPDATE_LOCK');

  /** Missing lock items are bought without a question, for the rest of the run. */
  todayNoTips = false;
  private rows = new Map<string, BuildWashConsumeVo>();
  private readonly previews = new Map<string, readonly BuildWashPreVo[]>();
  private thresholds: number[] | undefined;
  private locked: number[] = [];

  static getInstance(): BuildWashManager {
    return singleton(BuildWashManager);
  }

  /** The lock items that a wash with the present locks consumes. */
  get needLockCount(): number {
    if (this.locked.length === 0) return 0;
    return SysParamManager.numberOf(
      this.locked.length === 1 ? SysParamConst.EQUIP_WASH_ONE : SysParamConst.EQUIP_WASH_TWO,
    );
  }

  parseConfigData(table: unknown): void {
    const rows = raw.list((row, place) => new BuildWashConsumeVo(row, place))(table);
    this.rows = new Map(rows.map((row) => [row.key, row]));
    this.previews.clear();
  }

  /** Nothing for an item that cannot be washed. */
  getWashBaseVo(item: PropsVo | undefined): BuildWashConsumeVo | undefined {
    return item && this.rows.get(BuildWashConsumeVo.keyOf(item.color, item.subType));
  }

  hasWashItems({ itemTid, itemCount }: BuildWashConsumeVo): boolean {
    return BagManager.getInstance().getPropsCountByTid(itemTid) >= itemCount;
  }

  /** One open row must be left to wash. */
  canLockAnother({ color }: PropsVo): boolean {
    return this.locked.length < openWashRows(color) - 1;
  }

  getWashPreList(color: number, subType: number): readonly BuildWashPreVo[] {
    const key = BuildWashConsumeVo.keyOf(color, subType);
    const list = this.previews.get(key) ?? this.rows.get(key)?.pools.flatMap((it) => this.getWashPreVoByList(it) ?? []);
    if (list) this.previews.set(key, list);
    return list ?? [];
  }

  getWashPreVoByList(pool: WashPool): BuildWashPreVo | undefined {
    const key = pool.at(-1)?.key ?? 0;
    const values = pool.flatMap(({ value }) => value);
    return key > 0 && values.length > 0 ? { key, min: Math.min(...values), max: Math.max(...values) } : undefined;
  }

  /** 0 for an attribute that no pool ends with. */
  getWashAttMax(color: number, subType: number, attribute: number): number {
    const lines = this.getWashPreList(color, subType).filter(({ key }) => key === attribute);
    return Math.max(0, ...lines.map(({ max }) => max));
  }

  /** The quality whose colour tells how near a value is to the highest. */
  getWashColorByValue(value: number, highest: number): number {
    if (highest <= 0) return BANDS[0];
    this.thresholds ??= BANDS.map((band) => SysParamManager.numberOf(SysParamConst[`EQUIP_WASH_COLOR_${band}`]));
    const share = Math.floor((value * WHOLE) / highest);
    return BANDS[this.thresholds.findIndex((threshold) => threshold >= share)] ?? ColorType.RED;
  }

  /** Row numbers from 1, in the order of locking. */
  getSelectList(): readonly number[] {
    return this.locked;
  }

  addSelect(row: number): void {
    if (!this.locked.includes(row)) this.setLocked([...this.locked, row]);
  }

  delSelect(row: number): void {
    if (this.locked.includes(row)) this.setLocked(this.locked.filter((other) => other !== row));
  }

  clearSelectList(): void {
    this.setLocked([]);
  }

  private setLocked(rows: number[]): void {
    this.locked = rows;
    this.emit(BuildWashManager.UPDATE_LOCK);
  }
}
