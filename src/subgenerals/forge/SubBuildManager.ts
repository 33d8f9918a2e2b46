/*
 * Ties the shared forge logic to the sub-generals: their equipment store, their strength and
 * advance managers, their first slot and their background pictures. The selection that
 * SubBuildController makes is inherited from ForgeManagerBase.
 */
import { UrlManager } from '#core/app/UrlManager';
import { singleton } from '#core/lib/singleton';
import { ForgeManagerBase } from '#equipment/shared/forge/ForgeManagerBase';
import { PropsEquipSubType } from '#protocol';
import { SubRoleEquipManager } from '../equipment/SubRoleEquipManager';
import { SubBuildAdvanceManager } from './advance/SubBuildAdvanceManager';
import { SubBuildStrengthManager } from './strength/SubBuildStrengthManager';

/** The item on the anvil of the sub-generals' forge, and the red dot of their equipment. */
export class SubBuildManager extends ForgeManagerBase {
  readonly firstSlot = PropsEquipSubType.SUB_WEAPON;
  readonly backgroundUrl = UrlManager.getSubBuildUrl;

  static getInstance(): SubBuildManager {
    return singleton(SubBuildManager);
  }

  /**
   * Narrows the inherited type. Like the two getters below, it fetches the singleton on access and
   * keeps no reference.
   */
  override get store(): SubRoleEquipManager {
    return SubRoleEquipManager.getInstance();
  }

  override get strength(): SubBuildStrengthManager {
    return SubBuildStrengthManager.getInstance();
  }

  override get advance(): SubBuildAdvanceManager {
    return SubBuildAdvanceManager.getInstance();
  }
}
