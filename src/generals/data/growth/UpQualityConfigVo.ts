import { MasterManager } from '../MasterManager';
import type { MasterVo } from '../MasterVo';
import type { ConsumeMasterVo, LevelRow, StepItemVo } from '../tables';
import { listMaterialGenerals } from './materialGenerals';
import { UpQualityManager } from './UpQualityManager';

/** One quality step of a template: the price of reaching it, and what it brings. */
export class UpQualityConfigVo {
  readonly colorLvl: number;
  /** The template after the step; mostly the same. */
  readonly targetTid: number;
  readonly effectValue: number;
  readonly desList: readonly string[];
  readonly skillIdList: readonly number[];
  readonly propsMaterialList: readonly StepItemVo[];
  /** By material slot. */
  readonly masterMaterialList: readonly ConsumeMasterVo[];

  constructor(
    readonly masterTid: number,
    row: LevelRow<'general_evolution'>,
  ) {
    this.colorLvl = row.evolution;
    this.targetTid = row.evolution_id || masterTid;
    this.effectValue = row.attr_persent;
    this.desList = row.dex;
    this.skillIdList = row.skill_id;
    this.propsMaterialList = row.evolution_cost1;
    this.masterMaterialList = row.evolution_cost2;
  }

  /** The template's, which material generals must share. */
  get color(): number {
    return MasterManager.getInstance().getMasterConfigVo(this.masterTid)?.color ?? -1;
  }

  /** The candidates for a material slot. Pickers pass the general who rises, or it would be offered to itself. */
  getMasterListByIndex(slot: number, exceptId?: number): MasterVo[] {
    return listMaterialGenerals(this, slot, UpQualityManager.getInstance().getAllUpQualityMaterialDic(), exceptId);
  }
}
