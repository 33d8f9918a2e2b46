import { singleton } from '#core/lib/singleton';
import { EquipAdvanceManagerBase } from '#equipment/shared/forge/EquipAdvanceManagerBase';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { SubBuildManager } from '../SubBuildManager';

/** The advance steps of the sub-generals' equipment, and the copies chosen in their forge. */
export class SubBuildAdvanceManager extends EquipAdvanceManagerBase {
  readonly gate = FunctionOpenConst.FUNOPEN_SUB_BUILD_ADVANCE;

  static getInstance(): SubBuildAdvanceManager {
    return singleton(SubBuildAdvanceManager);
  }

  override get selection(): SubBuildManager {
    return SubBuildManager.getInstance();
  }
}
