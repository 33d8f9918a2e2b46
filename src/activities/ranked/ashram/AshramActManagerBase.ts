import { Emitter, eventType } from '#engine';

/** The state of one copy of the retreat activity. */
export class AshramActManagerBase extends Emitter {
  /** The activity has opened or closed. */
  static readonly ACTIVITY_UPDATE = eventType('ACTIVITY_UPDATE');

  isOpen = false;
}
