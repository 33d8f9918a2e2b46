/*
 * Expands each table row into one object per strengthening level and finds the one that matches an
 * item's template and level. The table must be parsed before a lookup can find anything.
 */
import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { StrengthManagerBase } from '#equipment/shared/forge/StrengthManagerBase';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import type { PropsVo } from '#items/PropsVo';
import { SubBuildStrengthBaseVo } from './SubBuildStrengthBaseVo';

const readRows = raw.list(raw.record({ tid: raw.number, max_lv: raw.number }));

/** The strengthening levels of the sub-generals' equipment: the table `sub_equip_strength`. */
export class SubBuildStrengthManager extends StrengthManagerBase {
  readonly gate = FunctionOpenConst.FUNOPEN_SUB_BUILD_STRENG;
  /** By template, from level 0. */
  private readonly levels = new Map<number, SubBuildStrengthBaseVo[]>();

  static getInstance(): SubBuildStrengthManager {
    return singleton(SubBuildStrengthManager);
  }

  parseConfigData(table: unknown): void {
    // Emptied first, so that templates absent from a newly read table do not linger.
    this.levels.clear();
    for (const { tid, max_lv } of readRows(table)) {
      // Level 0 has an entry too, so a maximum of 3 makes four entries, 0 to 3, and the index
      // equals the level.
      const levels = Array.from({ length: max_lv + 1 }, (_, level) => new SubBuildStrengthBaseVo(tid, level, max_lv));
      this.levels.set(tid, levels);
    }
  }

  override getStrengBaseVo(item: PropsVo | undefined): SubBuildStrengthBaseVo | undefined {
    // No item, an unknown template or a level past the maximum gives undefined.
    return item && this.levels.get(item.tid)?.[item.strengthenLv];
  }
}
