import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { SubMasterAwakenBaseVo } from './SubMasterAwakenBaseVo';

/** Holds the awakening levels of sub-generals: the table `sub_general_awake`. */
export class SubMasterAwakenManager extends Emitter {
  private readonly levels = new LevelTable<SubMasterAwakenBaseVo>((row) => row.awakenLv);
  readonly getAwakenBaseVo = this.levels.getRow;
  readonly getMaxStepByTid = this.levels.getMaxLevel;

  static getInstance(): SubMasterAwakenManager {
    return singleton(SubMasterAwakenManager);
  }

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { awake_list: raw.list(raw.record({ awake: raw.number, dex: raw.text })) });
    this.levels.fill(rows, (tid, row) => row.awake_list.map(({ awake, dex }) => ({ tid, awakenLv: awake, des: dex })));
  }
}
