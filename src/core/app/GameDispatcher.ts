import { Emitter } from '#engine';
import { singleton } from '../lib/singleton';

/** The one event bus of views, controllers and managers; `EventName` has its events. */
export class GameDispatcher extends Emitter {
  static getInstance(): GameDispatcher {
    return singleton(GameDispatcher);
  }
}
