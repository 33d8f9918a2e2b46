import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType } from '#protocol';
import type { GodAwakenConsumeVo } from './GodAwakenConsumeVo';
import { GodAwakenManagerBase } from './GodAwakenManagerBase';
import { GodEquipManager } from './GodEquipManager';

/** The awakening of god equipment: the table `god_equip_awake`. */
export class GodEquipAwakenManager extends GodAwakenManagerBase {
  readonly stepWord = 'stepUnit';
  /** Skips the question about better pieces for the rest of the run. */
  todayNoTips = false;
  protected readonly subType = PropsEquipSubType.GOD_WEAPON;

  static getInstance(): GodEquipAwakenManager {
    return singleton(GodEquipAwakenManager);
  }

  get selection(): GodEquipManager {
    return GodEquipManager.getInstance();
  }

  /** A better piece will do too; the player is asked before it is eaten. */
  protected fits({ subType, color, step }: PropsVo, slot: GodAwakenConsumeVo): boolean {
    return subType === slot.type && color >= slot.color && step >= slot.stepLv;
  }
}
