import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { PropsVo } from '#items/PropsVo';

/** What other screens ask about god equipment. */
export class GodEquipManager extends Emitter {
  /** Whether a piece can be awakened now. The awakening puts its own rule here. */
  checkGodEquipFlag: (item: PropsVo | undefined) => boolean = () => false;

  static getInstance(): GodEquipManager {
    return singleton(GodEquipManager);
  }
}
