import { singleton } from '#core/lib/singleton';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { GodClothAwakenManager } from './GodClothAwakenManager';
import { GodGearManagerBase } from './GodGearManagerBase';

/** The selected piece of god armour, worn or in the bag. */
export class GodClothManager extends GodGearManagerBase {
  static getInstance(): GodClothManager {
    return singleton(GodClothManager);
  }

  /** Whether a piece can be awakened now, and so deserves a red dot. */
  checkGodClothFlag(piece: PropsVo | undefined): boolean {
    return GodClothAwakenManager.getInstance().checkCanAwaken(piece);
  }

  protected override findUnworn(id: number): PropsVo | undefined {
    return BagManager.getInstance().getPropsById(id);
  }
}
