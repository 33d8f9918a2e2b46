import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The sixth copy of the dungeon-general activity. */
export class DupGeneralActManager_6 extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager_6 {
    return singleton(DupGeneralActManager_6);
  }
}
