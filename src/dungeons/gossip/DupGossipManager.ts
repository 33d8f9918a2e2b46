import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** The state of the gossip dungeon. */
export class DupGossipManager extends Emitter {
  /** Above 0 while a run is under way. */
  startTime = 0;

  static getInstance(): DupGossipManager {
    return singleton(DupGossipManager);
  }
}
