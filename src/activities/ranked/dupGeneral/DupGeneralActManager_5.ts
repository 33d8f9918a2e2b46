import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The fifth copy of the dungeon-general activity. */
export class DupGeneralActManager_5 extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager_5 {
    return singleton(DupGeneralActManager_5);
  }
}
