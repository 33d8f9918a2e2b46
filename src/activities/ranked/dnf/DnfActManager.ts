import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** The state of the underground-dungeon activity. */
export class DnfActManager extends Emitter {
  /** The activity has opened or closed. */
  static readonly ACTIVITY_UPDATE = eventType('ACTIVITY_UPDATE');

  isOpen = false;

  static getInstance(): DnfActManager {
    return singleton(DnfActManager);
  }
}
