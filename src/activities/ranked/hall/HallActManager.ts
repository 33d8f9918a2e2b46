import { singleton } from '#core/lib/singleton';
import { HallActManagerBase } from './HallActManagerBase';

/** The first copy of the dungeon-hall activity. */
export class HallActManager extends HallActManagerBase {
  static getInstance(): HallActManager {
    return singleton(HallActManager);
  }
}
