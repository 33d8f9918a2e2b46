import { UrlManager } from '#core/app/UrlManager';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType } from '#protocol';
import { ForgeManagerBase } from '../shared/forge/ForgeManagerBase';
import { BuildAdvanceManager } from './advance/BuildAdvanceManager';
import { BuildMosiaManager } from './gems/BuildMosiaManager';
import { RoleEquipManager } from './RoleEquipManager';
import { BuildStrengthManager } from './strength/BuildStrengthManager';

/** The item on the anvil of the generals' forge, and the red dot of their equipment. */
export class BuildManager extends ForgeManagerBase {
  readonly firstSlot = PropsEquipSubType.WEAPON;
  readonly backgroundUrl = UrlManager.getBuildUrl;
  /** The slot for which the equipment pick list was last opened. */
  pos = 0;

  static getInstance(): BuildManager {
    return singleton(BuildManager);
  }

  override get store(): RoleEquipManager {
    return RoleEquipManager.getInstance();
  }

  override get strength(): BuildStrengthManager {
    return BuildStrengthManager.getInstance();
  }

  override get advance(): BuildAdvanceManager {
    return BuildAdvanceManager.getInstance();
  }

  override checkEquipFlag(item: PropsVo | undefined): boolean {
    return super.checkEquipFlag(item) || BuildMosiaManager.getInstance().checkCanMosia(item);
  }
}
