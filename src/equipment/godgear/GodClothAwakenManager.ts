import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType, PropsType } from '#protocol';
import type { GodAwakenConsumeVo } from './GodAwakenConsumeVo';
import { GodAwakenManagerBase } from './GodAwakenManagerBase';
import { GodClothManager } from './GodClothManager';

/** The awakening of god armour: the table `god_cloth_awake`. */
export class GodClothAwakenManager extends GodAwakenManagerBase {
  readonly stepWord = 'starUnit';
  protected readonly subType = PropsEquipSubType.GOD_CLOTH;

  static getInstance(): GodClothAwakenManager {
    return singleton(GodClothAwakenManager);
  }

  get selection(): GodClothManager {
    return GodClothManager.getInstance();
  }

  /** Also those who wear none: the window lets them put some on. */
  getMasterListByType(type: number): MasterVo[] {
    return MasterManager.getInstance().getMasterListByType(type);
  }

  /** Worn or in the bag. */
  getAllGodCloth(subType: number): PropsVo[] {
    const inBag = BagManager.getInstance().getPropListByType(PropsType.EQUIP, subType);
    return [...this.selection.store.getEquipListBySubType(subType), ...inBag];
  }

  /** Exactly, since nobody asks before a better piece is eaten. */
  protected fits({ subType, color, step }: PropsVo, slot: GodAwakenConsumeVo): boolean {
    return subType === slot.type && color === slot.color && step === slot.stepLv;
  }
}
