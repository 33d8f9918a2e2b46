import { Emitter } from '#engine';

/** The state of one copy of the dungeon-hall activity. */
export class HallActManagerBase extends Emitter {
  isOpen = false;
  /** How many more fights of each material dungeon may be bought; 0 while the activity is closed. */
  dupAddCount = 0;
}
