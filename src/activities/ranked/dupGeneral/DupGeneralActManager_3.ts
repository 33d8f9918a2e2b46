import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The third copy of the dungeon-general activity. */
export class DupGeneralActManager_3 extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager_3 {
    return singleton(DupGeneralActManager_3);
  }
}
