import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { PropsManager } from '#items/PropsManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import type { SubMasterUpBaseVo } from './SubMasterUpBaseVo';

const readLevels = raw.list(raw.record({ lvl: raw.number, lv_cost: raw.list(raw.number) }));

/** Holds the table `sub_general_grow`, and knows who can take experience pills and how many. */
export class SubMasterUpManager extends Emitter {
  /** What every level-up takes, whatever the table says. */
  readonly materialList = [{ tid: PropsConst.SUB_MASTER_EXP_DAN, count: 1 }] as const;
  private readonly levels = new LevelTable<SubMasterUpBaseVo>((row) => row.lv);
  readonly getUpBaseVo = this.levels.getRow;

  static getInstance(): SubMasterUpManager {
    return singleton(SubMasterUpManager);
  }

  private get pillsHeld(): number {
    return BagManager.getInstance().getPropsCountByTid(PropsConst.SUB_MASTER_EXP_DAN);
  }

  parseConfigData(table: unknown): void {
    this.levels.fill(readTable(table, { sub_general_grow: readLevels }), (tid, row) =>
      row.sub_general_grow.map(({ lvl, lv_cost: [itemTid, count] }) => ({
        tid,
        lv: lvl,
        materialList: itemTid ? [{ tid: itemTid, count }] : [],
      })),
    );
  }

  getUpNextBaseVo(subGeneral: SubMasterVo | undefined): SubMasterUpBaseVo | undefined {
    return subGeneral && this.getUpBaseVo(subGeneral.tid, subGeneral.level + 1);
  }

  checkCanUp(subGeneral: SubMasterVo | undefined): boolean {
    return subGeneral !== undefined && subGeneral.level < subGeneral.maxLvllimit && this.pillsHeld > 0;
  }

  /** The pills for the next level, or all that are held; `isWasteful` when experience would be lost at the limit. */
  choosePills({ level, maxLvllimit, exp, maxExp }: SubMasterVo): { count: number; isWasteful: boolean } {
    const worth = PropsManager.getInstance().getPropConfigData(PropsConst.SUB_MASTER_EXP_DAN)?.effectList[0] ?? 0;
    const missing = maxExp - exp;
    // A full bar below the limit still takes one pill to turn over.
    const needed = worth > 0 ? Math.max(Math.ceil(missing / worth), 1) : 0;
    const count = Math.min(needed, this.pillsHeld, PropsConst.MAX_REQUEST_COUNT);
    return { count, isWasteful: level + 1 >= maxLvllimit && count * worth > missing };
  }
}
