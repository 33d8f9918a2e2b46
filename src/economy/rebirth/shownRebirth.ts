import { RebirthManager } from './RebirthManager';
import type { RebirthManagerBase } from './RebirthManagerBase';
import { RebirthNewManager } from './RebirthNewManager';

/** The kind of rebirth whose tab the window is on. */
export function shownRebirth(): RebirthManagerBase {
  const purple = RebirthNewManager.getInstance();
  return purple.isShown ? purple : RebirthManager.getInstance();
}
