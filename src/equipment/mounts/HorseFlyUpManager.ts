import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import { HorseFlyUpBaseVo } from './HorseFlyUpBaseVo';

/**
 * Holds the fly-up levels of mounts: the table `ride_evolution`, by the first template of each chain. A mount changes
 * its template as it flies up, so every template of a chain finds the same levels.
 */
export class HorseFlyUpManager extends Emitter {
  private readonly levels = new LevelTable<HorseFlyUpBaseVo>((row) => row.flyUpLv);
  private firstTids = new Map<number, number>();

  static getInstance(): HorseFlyUpManager {
    return singleton(HorseFlyUpManager);
  }

  parseConfigData(table: unknown): void {
    const chains = readTable(table, { evolution_list: raw.list((row) => row) });
    this.levels.fill(chains, (tid, chain) => chain.evolution_list.map((row) => new HorseFlyUpBaseVo(tid, row)));
    this.firstTids = new Map(this.levels.getAllRows().map(({ flyUpTid, tid }) => [flyUpTid, tid]));
  }

  getFlyUpBaseVo(tid: number, level: number): HorseFlyUpBaseVo | undefined {
    return this.levels.getRow(this.firstTids.get(tid) ?? tid, level);
  }

  /** 0 for a mount that does not fly up. */
  getMaxStepByTid(tid: number): number {
    return this.levels.getMaxLevel(this.firstTids.get(tid) ?? tid);
  }
}
