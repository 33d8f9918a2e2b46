import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { GodEquipAwakenManager } from './GodEquipAwakenManager';
import { GodGearManagerBase } from './GodGearManagerBase';

/** The selected piece of god equipment, which is always a worn one. */
export class GodEquipManager extends GodGearManagerBase {
  static getInstance(): GodEquipManager {
    return singleton(GodEquipManager);
  }

  /** Whether a piece can be awakened now, and so deserves a red dot. */
  checkGodEquipFlag(piece: PropsVo | undefined): boolean {
    return GodEquipAwakenManager.getInstance().checkCanAwaken(piece);
  }
}
