import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '../MasterManager';
import { mapRows, masterTables } from '../tables';
import { MasterFetterConfigVo } from './MasterFetterConfigVo';

/** Holds the fetter table. */
export class MasterFetterManager {
  private fetters = new Map<number, MasterFetterConfigVo>();

  static getInstance(): MasterFetterManager {
    return singleton(MasterFetterManager);
  }

  parseConfigData(table: unknown): void {
    this.fetters = mapRows(
      readTable(table, masterTables.general_fetter),
      (id, row) => new MasterFetterConfigVo(id, row),
    );
  }

  getFetterConfigVo(fetterId: number): MasterFetterConfigVo | undefined {
    return this.fetters.get(fetterId);
  }

  /** The player has every general of the fetter, in any of its forms. */
  hasAllGenerals(fetterId: number): boolean {
    const roster = MasterManager.getInstance();
    return this.fetters.get(fetterId)?.masterList.every((tid) => roster.getOwnedByTid(tid)) ?? false;
  }

  /** The fetter can be activated (from a level below 0) or raised now. */
  getIsCanUp(fetterId: number, level: number): boolean {
    const hasNext = this.fetters.get(fetterId)?.effectDic.has(Math.max(level + 1, 0)) ?? false;
    return hasNext && this.hasAllGenerals(fetterId);
  }
}
