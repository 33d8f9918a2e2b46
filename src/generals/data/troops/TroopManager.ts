import { UrlManager } from '#core/app/UrlManager';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { mapRows, masterTables } from '../tables';
import { restraintBetween, SLOT_COUNT } from './slots';
import { TroopConfigVo, type TroopLvlUpConfigVo } from './TroopConfigVo';

/** Holds the table of troops. */
export class TroopManager {
  /** The troop slots of a general. */
  readonly gridNum = SLOT_COUNT;
  private troops = new Map<number, TroopConfigVo>();

  static getInstance(): TroopManager {
    return singleton(TroopManager);
  }

  get allIcon(): string[] {
    return Array.from(this.troops.keys(), (id) => UrlManager.getTroopIcon(id));
  }

  parseTroopConfigData(table: unknown): void {
    this.troops = mapRows(readTable(table, masterTables.troop), (id, row) => new TroopConfigVo(id, row));
  }

  getTroopConfigVo(id: number): TroopConfigVo | undefined {
    return this.troops.get(id);
  }

  getAllTroopConfigVo(): ReadonlyMap<number, TroopConfigVo> {
    return this.troops;
  }

  /** The price of leaving a level. */
  getTroopLvlUpConfigVo(id: number, level: number): TroopLvlUpConfigVo | undefined {
    return this.troops.get(id)?.lvlUpDic.get(level);
  }

  /** 1 when a counters b, else 2 when b counters a, else 0. */
  getRestraintType(a: number, b: number): number {
    return restraintBetween(this.troops, a, b);
  }
}
