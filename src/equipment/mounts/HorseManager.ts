import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { HorseBaseVo } from './HorseBaseVo';

/** Holds the mount table, and what other screens ask about a mount. */
export class HorseManager extends Emitter {
  /** The counts of a mount's inner pills have arrived. */
  static readonly DAN_INFO_COMPLETE = eventType('DAN_INFO_COMPLETE');

  /** Each way to grow a mount adds its rule here, function gate included. */
  readonly growthRules: ((mount: PropsVo) => boolean)[] = [];
  private mounts = new Map<number, HorseBaseVo>();

  static getInstance(): HorseManager {
    return singleton(HorseManager);
  }

  parseConfigData(table: unknown): void {
    this.mounts = mapTable(table, (tid, row) => new HorseBaseVo(tid, row));
  }

  getBaseVoByTid(tid: number): HorseBaseVo | undefined {
    return this.mounts.get(tid);
  }

  /** The mount templates made for a general's template before quality-up. */
  getEquipListByGeneralId(baseTid: number): number[] {
    return [...this.mounts.values()].filter((mount) => mount.exclusiveList.includes(baseTid)).map(({ tid }) => tid);
  }

  /** Whether it can be grown now, and so deserves a red dot. */
  checkEquipFlag(mount: PropsVo | undefined): boolean {
    return mount !== undefined && this.growthRules.some((canGrow) => canGrow(mount));
  }
}
