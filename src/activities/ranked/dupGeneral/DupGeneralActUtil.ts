import { DupGeneralActManager } from './DupGeneralActManager';
import { DupGeneralActManager_2 } from './DupGeneralActManager_2';
import { DupGeneralActManager_3 } from './DupGeneralActManager_3';
import { DupGeneralActManager_4 } from './DupGeneralActManager_4';
import { DupGeneralActManager_5 } from './DupGeneralActManager_5';
import { DupGeneralActManager_6 } from './DupGeneralActManager_6';
import { DupGeneralActManager_7 } from './DupGeneralActManager_7';
import type { DupGeneralActManagerBase } from './DupGeneralActManagerBase';

/** The seven copies of the dungeon-general activity taken together. */
export class DupGeneralActUtil {
  static get managers(): DupGeneralActManagerBase[] {
    return [
      DupGeneralActManager,
      DupGeneralActManager_2,
      DupGeneralActManager_3,
      DupGeneralActManager_4,
      DupGeneralActManager_5,
      DupGeneralActManager_6,
      DupGeneralActManager_7,
    ].map((copy) => copy.getInstance());
  }

  static get isAnyOpen(): boolean {
    return DupGeneralActUtil.managers.some(({ isOpen }) => isOpen);
  }
}
