import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { HorseAdvanceBaseVo } from './HorseAdvanceBaseVo';

/** Holds the advance steps of mounts: the table `ride_upgrade`. */
export class HorseAdvanceManager extends Emitter {
  private readonly steps = new LevelTable<HorseAdvanceBaseVo>((row) => row.step);
  readonly getAdvanceBaseVo = this.steps.getRow;
  readonly getMaxStepByTid = this.steps.getMaxLevel;

  static getInstance(): HorseAdvanceManager {
    return singleton(HorseAdvanceManager);
  }

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { equip_upgrade: raw.list(raw.record({ step: raw.number, dec: raw.text })) });
    this.steps.fill(rows, (tid, row) => row.equip_upgrade.map(({ step, dec }) => ({ tid, step, des: dec })));
  }
}
