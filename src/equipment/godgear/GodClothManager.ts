import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { PropsVo } from '#items/PropsVo';

/** What other screens ask about god armour. */
export class GodClothManager extends Emitter {
  /** Whether a piece can be awakened now. The awakening puts its own rule here. */
  checkGodClothFlag: (item: PropsVo | undefined) => boolean = () => false;

  static getInstance(): GodClothManager {
    return singleton(GodClothManager);
  }
}
