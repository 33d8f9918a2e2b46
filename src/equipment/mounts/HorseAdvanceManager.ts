import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { CopyAdvanceManagerBase } from '../shared/CopyAdvanceManagerBase';
import type { HorseAdvanceBaseVo } from './HorseAdvanceBaseVo';
import { HorseManager } from './HorseManager';

/** Holds the advance steps of mounts, the table `ride_upgrade`, and the copies chosen for the next. */
export class HorseAdvanceManager extends CopyAdvanceManagerBase<HorseAdvanceBaseVo> {
  static readonly ADVANCE_SUC = eventType('ADVANCE_SUC');

  static getInstance(): HorseAdvanceManager {
    return singleton(HorseAdvanceManager);
  }

  override get selection(): HorseManager {
    return HorseManager.getInstance();
  }

  parseConfigData(table: unknown): void {
    this.readSteps(table, { dec: raw.text }, (cost, { dec }) => ({ ...cost, des: dec }));
  }
}
