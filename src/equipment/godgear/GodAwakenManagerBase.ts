import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { ItemSacrificeManagerBase } from '../sacrifice/ItemSacrificeManagerBase';
import { GodAwakenBaseVo } from './GodAwakenBaseVo';
import type { GodAwakenConsumeVo } from './GodAwakenConsumeVo';
import type { GodGearManagerBase } from './GodGearManagerBase';
import type { Word } from './godGearTexts';

/** Holds the awakening steps of one kind of god gear, and the pieces chosen to be sacrificed for the next. */
export abstract class GodAwakenManagerBase extends ItemSacrificeManagerBase<GodAwakenConsumeVo> {
  /** The page asks to awaken the selected piece. */
  static readonly REQ_AWAKEN = eventType('REQ_AWAKEN');

  /** What this kind calls a step. */
  abstract readonly stepWord: Word;
  private readonly steps = new LevelTable<GodAwakenBaseVo>((row) => row.step);
  readonly getAwakenBaseVo = this.steps.getRow;
  readonly getMaxStepByTid = this.steps.getMaxLevel;

  abstract get selection(): GodGearManagerBase;

  get subject(): PropsVo | undefined {
    return this.selection.selecteEquip;
  }

  parseConfigData(table: unknown): void {
    this.steps.fill(readTable(table, { awake_list: raw.list((row) => row) }), (tid, { awake_list }) =>
      awake_list.map((row) => new GodAwakenBaseVo(tid, row, this.stepWord)),
    );
  }

  /** Nothing at the top step, or for a template that does not awaken. */
  getNextAwakenBaseVo({ tid, step }: PropsVo): GodAwakenBaseVo | undefined {
    return this.getAwakenBaseVo(tid, step + 1);
  }

  getNextCost(piece: PropsVo): GodAwakenBaseVo | undefined {
    return this.getNextAwakenBaseVo(piece);
  }

  checkCanAwaken(piece: PropsVo | undefined): boolean {
    return this.canGrow(piece);
  }
}
