import { singleton } from '#core/lib/singleton';
import { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The first copy of the dungeon-general activity. */
export class DupGeneralActManager extends DupGeneralActManagerBase {
  static getInstance(): DupGeneralActManager {
    return singleton(DupGeneralActManager);
  }
}
