import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { Emitter } from '#engine';
import { GodAwakenBaseVo } from './GodAwakenBaseVo';
import type { Word } from './godGearTexts';

/** Holds the awakening steps of one kind of god gear. */
export abstract class GodAwakenManagerBase extends Emitter {
  /** The language id of what this kind calls a step. */
  protected abstract readonly stepWord: Word;
  private readonly steps = new LevelTable<GodAwakenBaseVo>((row) => row.step);
  readonly getAwakenBaseVo = this.steps.getRow;
  readonly getMaxStepByTid = this.steps.getMaxLevel;

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { awake_list: raw.list(raw.record({ step: raw.number, step_skill: raw.number })) });
    this.steps.fill(rows, (tid, row) =>
      row.awake_list.map(({ step, step_skill }) => new GodAwakenBaseVo(tid, step, step_skill, this.stepWord)),
    );
  }
}
