import { RankedActBaseManager } from '../RankedActBaseManager';

/** The state of one activity of the journeys. */
export class TravelActBaseManager extends RankedActBaseManager {
  /** The wheel earns it and the shop takes it; messages of both bring it. */
  myScore = 0;
}
