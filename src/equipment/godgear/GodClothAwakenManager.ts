import { singleton } from '#core/lib/singleton';
import { GodAwakenManagerBase } from './GodAwakenManagerBase';

/** The awakening steps of god armour: the table `god_cloth_awake`. */
export class GodClothAwakenManager extends GodAwakenManagerBase {
  protected readonly stepWord = 'starUnit';

  static getInstance(): GodClothAwakenManager {
    return singleton(GodClothAwakenManager);
  }
}
