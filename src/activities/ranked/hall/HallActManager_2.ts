import { singleton } from '#core/lib/singleton';
import { HallActManagerBase } from './HallActManagerBase';

/** The second copy of the dungeon-hall activity. */
export class HallActManager_2 extends HallActManagerBase {
  static getInstance(): HallActManager_2 {
    return singleton(HallActManager_2);
  }
}
