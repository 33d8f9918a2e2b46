import { singleton } from '#core/lib/singleton';

/** What the player's finger does on the battlefield. */
export class TouchManager {
  /** A finger lies on the field. */
  sceneTouching = false;

  static getInstance(): TouchManager {
    return singleton(TouchManager);
  }
}
