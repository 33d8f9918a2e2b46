import { singleton } from '#core/lib/singleton';
import { GodAwakenManagerBase } from './GodAwakenManagerBase';

/** The awakening steps of god equipment: the table `god_equip_awake`. */
export class GodEquipAwakenManager extends GodAwakenManagerBase {
  protected readonly stepWord = 'stepUnit';

  static getInstance(): GodEquipAwakenManager {
    return singleton(GodEquipAwakenManager);
  }
}
