import { Debug } from '#core/app/Debug';
import { readTable } from '#core/config/readTable';
import type { M_GENERAL_CFG, M_HIGH_GENERAL_CFG } from '#protocol';
import { MasterConfigVo } from './MasterConfigVo';
import { MasterVo } from './MasterVo';
import { mapRows, masterTables, type TableRow } from './tables';

/** Templates from this id on may be known to the server alone. */
const FIRST_SERVER_TID = 2_000_000;

/** The general table, the templates that borrow its rows, and the monsters built from both; `MasterManager` offers them. */
export class MasterTemplates {
  private configs: Map<number, MasterConfigVo> | undefined;
  private derived = new Map<number, TableRow<'generals_derived'>>();
  private readonly monsters = new Map<number, MasterVo>();

  /** @param ask told of each template whose attributes only the server knows */
  constructor(private readonly ask: (tid: number) => void) {}

  get isParsed(): boolean {
    return this.configs !== undefined;
  }

  parseGenerals(table: unknown): void {
    this.configs = mapRows(readTable(table, masterTables.generals_list), (tid, row) => new MasterConfigVo(tid, row));
  }

  parseDerived(table: unknown): void {
    this.derived = readTable(table, masterTables.generals_derived);
  }

  readonly getAllConfigs = (): ReadonlyMap<number, MasterConfigVo> => this.configs ?? new Map();

  readonly getDerivedRow = (tid: number): { readonly tid: number } | undefined => this.derived.get(tid);

  readonly getConfig = (tid: number): MasterConfigVo | undefined => {
    if (!(tid > 0) || !this.configs) return undefined;
    const known = this.configs.get(tid);
    if (known) return known;
    const base = this.derived.get(tid);
    if (!base && tid < FIRST_SERVER_TID) {
      if (Debug.IS_DEBUG) throw new Error(`General ${tid} is not in generals_list: check the id or the configuration`);
      return undefined;
    }
    const config = base && this.ensureConfig(tid, base.tid);
    this.ask(tid);
    return config;
  };

  readonly getMonster = (tid: number): MasterVo | undefined => {
    if (!(tid > 0) || !this.configs) return undefined;
    const known = this.monsters.get(tid);
    if (known) return known;
    const monster = this.ensureMonster(tid);
    const config = this.getConfig(tid);
    if (config) monster.setConfigData(config);
    this.ask(tid);
    return monster;
  };

  lacksAttributes(tid: number): boolean {
    return !this.configs?.get(tid)?.hasInitAttr;
  }

  hasUnfilledMonster(tid: number): boolean {
    return this.monsters.get(tid)?.isPreData ?? false;
  }

  storeAttributes(message: M_GENERAL_CFG): MasterConfigVo | undefined {
    const config = this.ensureConfig(message.tid, message.baseTid.value);
    config?.setServerData(message);
    return config;
  }

  storeMonster({ tid, baseTid, color, generalInfo, subGeneralInfo }: M_HIGH_GENERAL_CFG): MasterVo | undefined {
    if (!this.ensureConfig(tid, baseTid.value)) return undefined;
    const monster = this.ensureMonster(tid);
    monster.setData(generalInfo, false, subGeneralInfo);
    // The row's own colour may still be on its way.
    monster.color = color.value || monster.color;
    return monster;
  }

  /** Builds a missing row from its base, and asks the server nothing. */
  private ensureConfig(tid: number, baseTid: number): MasterConfigVo | undefined {
    const config = this.configs?.get(tid) ?? this.configs?.get(baseTid)?.derive(tid);
    if (config) this.configs?.set(tid, config);
    return config;
  }

  private ensureMonster(tid: number): MasterVo {
    let monster = this.monsters.get(tid);
    if (!monster) {
      monster = new MasterVo();
      // Whoever waits for the server's record knows it by this.
      monster.tid = tid;
      this.monsters.set(tid, monster);
    }
    return monster;
  }
}
