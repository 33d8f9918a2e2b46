import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The fourth copy of the dungeon-general activity. */
export class DupGeneralActManager_4 extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager_4 {
    return singleton(DupGeneralActManager_4);
  }
}
