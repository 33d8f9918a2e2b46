/*
 * Answers for the three retreat copies at once, computed at each reading.
 */
import type { RankedActBaseManager } from '../RankedActBaseManager';
import { AshramActManager, AshramActManager_2, AshramActManager_3 } from './AshramActManager';

/** The three copies of the retreat activity taken together. */
export class AshramActUtil {
  static get managers(): RankedActBaseManager[] {
    return [AshramActManager, AshramActManager_2, AshramActManager_3].map((copy) => copy.getInstance());
  }

  /**
   * Turns false by itself when the last end time passes. An unknown server time gives NaN, which
   * counts as closed.
   */
  static get isAnyOpen(): boolean {
    return AshramActUtil.managers.some(({ isOpen }) => isOpen);
  }
}
