/*
 * Answers questions about the dupGeneral activities as a group by collecting the instances of
 * their managers.
 */
import type { RankedActBaseManager } from '../RankedActBaseManager';
import * as manager from './DupGeneralActManager';

/** The seven copies of the dungeon-general activity taken together. */
export class DupGeneralActUtil {
  static get managers(): RankedActBaseManager[] {
    // The instances are fetched on each access, so loading this class asks for none of them.
    return [
      manager.DupGeneralActManager,
      manager.DupGeneralActManager_2,
      manager.DupGeneralActManager_3,
      manager.DupGeneralActManager_4,
      manager.DupGeneralActManager_5,
      manager.DupGeneralActManager_6,
      manager.DupGeneralActManager_7,
    ].map((copy) => copy.getInstance());
  }

  static get isAnyOpen(): boolean {
    // Stops at the first open copy.
    return DupGeneralActUtil.managers.some(({ isOpen }) => isOpen);
  }
}
