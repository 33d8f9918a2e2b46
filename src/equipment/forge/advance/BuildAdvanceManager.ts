import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { EquipAdvanceManagerBase } from '../../shared/forge/EquipAdvanceManagerBase';
import { BuildManager } from '../BuildManager';

/** The advance steps of the generals' equipment, and the copies chosen in their forge. */
export class BuildAdvanceManager extends EquipAdvanceManagerBase {
  readonly gate = FunctionOpenConst.FUNOPEN_BUILD_ADVANCE;

  static getInstance(): BuildAdvanceManager {
    return singleton(BuildAdvanceManager);
  }

  override get selection(): BuildManager {
    return BuildManager.getInstance();
  }
}
