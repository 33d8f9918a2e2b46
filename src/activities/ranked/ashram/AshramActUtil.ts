import { AshramActManager } from './AshramActManager';
import { AshramActManager_2 } from './AshramActManager_2';
import { AshramActManager_3 } from './AshramActManager_3';
import type { AshramActManagerBase } from './AshramActManagerBase';

/** The three copies of the retreat activity taken together. */
export class AshramActUtil {
  static get managers(): AshramActManagerBase[] {
    return [AshramActManager, AshramActManager_2, AshramActManager_3].map((copy) => copy.getInstance());
  }

  static get isAnyOpen(): boolean {
    return AshramActUtil.managers.some(({ isOpen }) => isOpen);
  }
}
