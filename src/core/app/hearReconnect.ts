import { together } from '../lib/together';
import { EventName } from './EventName';
import { GameDispatcher } from './GameDispatcher';

/**
 * Hears the return into the world after a lost connection, to the old session or a new one. What was asked for before it
 * may never be answered; from then on the server answers again.
 */
export function hearReconnect(handler: () => void, owner: object): { cancel(): void } {
  const bus = GameDispatcher.getInstance();
  const returns = [EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL];
  const listeners = returns.map((type) => bus.addEventListener(type, handler, owner));
  return together(listeners);
}
