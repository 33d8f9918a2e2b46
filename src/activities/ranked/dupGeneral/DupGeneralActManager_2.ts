import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The second copy of the dungeon-general activity. */
export class DupGeneralActManager_2 extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager_2 {
    return singleton(DupGeneralActManager_2);
  }
}
