import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { together } from '#core/lib/together';
import { DupMainManager } from './DupMainManager';

/** Hears one record and the whole list alike. In a view: `this.whileActive(hearRecords(this.redraw, this))`. */
export function hearRecords(handler: () => void, owner: object): { cancel(): void } {
  const events = [DupMainManager.DUP_LIST_INIT, DupMainManager.DUP_LIST_UPDATE];
  const listeners = events.map((type) => DupMainManager.getInstance().addEventListener(type, handler, owner));
  return together(listeners);
}

/** For red dots, for the rest of the run: the login's records come while all gates are still closed. */
export function hearRecordsAndGates(handler: () => void, owner: object): void {
  const bus = GameDispatcher.getInstance();
  hearRecords(handler, owner);
  bus.addEventListener(EventName.FUNCTION_OPEN_INIT_COMPLETE, handler, owner);
  bus.addEventListener(EventName.FUNCTION_ADD, handler, owner);
}
