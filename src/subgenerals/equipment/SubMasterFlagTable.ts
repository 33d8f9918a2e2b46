import { singleton } from '#core/lib/singleton';

/** The sub-generals who have a red dot. Apart from their manager, so that the roster can read it without the rules. */
export class SubMasterFlagTable {
  readonly flagged = new Set<number>();

  static getInstance(): SubMasterFlagTable {
    return singleton(SubMasterFlagTable);
  }
}
