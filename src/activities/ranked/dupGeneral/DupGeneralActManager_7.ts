import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The seventh copy of the dungeon-general activity. */
export class DupGeneralActManager_7 extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager_7 {
    return singleton(DupGeneralActManager_7);
  }
}
