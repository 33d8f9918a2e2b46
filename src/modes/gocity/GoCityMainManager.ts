/*
 * Keeps the menu in two maps that share the entry type as their key: one for the fixed data of an
 * entry, one for the state its feature has registered. `baseList` joins them, so an entry appears
 * only when both maps know it and its function is open. The maps can be filled in either order,
 * but only a registration emits `GO_CITY_LIST_UPDATE`.
 */
import { mapTable } from '#core/config/readTable';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { languageTexts } from '#ui/util/languageTexts';
import { GoCityConst } from './GoCityConst';
import { GoCityBaseVo } from './menu/GoCityBaseVo';
import { GoCityVo } from './menu/GoCityVo';

const word = languageTexts({ travelAwards: 100863, ashramAwards: 100864, dnfAwards: 100865 });

/**
 * `gives` is a key of `word`, not a field of the entry; `setBaseData` swaps it for the text.
 */
const BUILT_IN = [
  { type: GoCityConst.TYPE_TRAVEL, pic: 1, sort: 1, gives: 'travelAwards' },
  { type: GoCityConst.TYPE_ASHRAM, pic: 2, sort: 2, gives: 'ashramAwards' },
  { type: GoCityConst.TYPE_DNF, pic: 3, sort: 4, gives: 'dnfAwards' },
] as const;

/** The menu at the city gate. A feature registers its entry with `setGoCityVo`, and its red dot with `setFlagValue`. */
export class GoCityMainManager extends FlagManagerBase {
  static readonly GO_CITY_LIST_UPDATE = eventType('GO_CITY_LIST_UPDATE');

  private baseEntries = new Map<number, GoCityBaseVo>();
  private readonly entries = new Map<number, GoCityVo>();

  static getInstance(): GoCityMainManager {
    return singleton(GoCityMainManager);
  }

  /** Whether there is anything that a menu could show. */
  get hasBaseData(): boolean {
    return this.baseEntries.size > 0;
  }

  /** The entries to show, in their order. */
  get baseList(): GoCityBaseVo[] {
    // An entry that no feature has registered yields undefined here and drops out. Equal `sort`
    // values fall back to the type, so types 1 and 2 with the same `sort` keep that order.
    return [...this.baseEntries.values()]
      .filter(({ type }) => this.entries.get(type)?.funntionIsOpen)
      .sort((a, b) => a.sort - b.sort || a.type - b.type);
  }

  parseConfigData(table: unknown): void {
    this.fileByType(mapTable(table, (id, row) => new GoCityBaseVo().parseConfigData(id, row)).values());
  }

  /** Files the built-in entries, for a pack without the table. */
  setBaseData(): void {
    this.fileByType(
      BUILT_IN.map(({ gives, ...entry }) => Object.assign(new GoCityBaseVo(), entry, { awardDec: word(gives) })),
    );
  }

  getBaseVoByType(type: number): GoCityBaseVo | undefined {
    return this.baseEntries.get(type);
  }

  /**
   * A known entry is changed in place, so those who hold it see the new state. The event goes out
   * even if the state is the same as before.
   */
  setGoCityVo(type: number, state: number): void {
    const entry = this.entries.get(type) ?? new GoCityVo(type);
    entry.state = state;
    this.entries.set(type, entry);
    this.emit(GoCityMainManager.GO_CITY_LIST_UPDATE);
  }

  getGoCityVoByType(type: number): GoCityVo | undefined {
    return this.entries.get(type);
  }

  /**
   * Builds a new map each time, so earlier entries do not survive; of two with the same type the
   * later one stays.
   */
  private fileByType(entries: Iterable<GoCityBaseVo>): void {
    this.baseEntries = new Map([...entries].map((entry) => [entry.type, entry]));
  }
}
