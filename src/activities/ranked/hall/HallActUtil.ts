/*
 * Joins the two copies' states at each read: open if either is, with their extra fights added up.
 */
import { HallActManager, HallActManager_2 } from './HallActManager';

/**
 * A function, so no manager is asked for at loading.
 */
const copies = () => [HallActManager.getInstance(), HallActManager_2.getInstance()];

/** Both copies of the dungeon-hall activity taken together. */
export class HallActUtil {
  static get isAnyOpen(): boolean {
    return copies().some(({ isOpen }) => isOpen);
  }

  static get dupAddCount(): number {
    return copies().reduce((sum, { dupAddCount }) => sum + dupAddCount, 0);
  }
}
