import { eventType } from '#engine';

/** Marks the payload of an event in `defineEvents`; without a type argument the event has none. */
export const payload = <T = void>() => eventType<T>('');

/** Gives every event its own name as its text. */
export function defineEvents<Events extends Record<string, string>>(events: Events): Events {
  return Object.fromEntries(Object.keys(events).map((name) => [name, name])) as Events;
}
