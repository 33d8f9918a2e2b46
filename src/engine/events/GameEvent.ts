import type { Emitter } from './Emitter';

declare const carries: unique symbol;

/** The name of an event, tagged with the class of event that its listeners get. */
export type EventType<E extends GameEvent<unknown> = GameEvent> = string & { readonly [carries]: (event: E) => E };

/** The name of a plain event whose `data` is a `T`. */
export type DataEventType<T = void> = EventType<GameEvent<T>>;

/** Declares an event and its payload: `static readonly PICKED = eventType<number>('picked')`. */
export function eventType<T = void>(name: string): DataEventType<T> {
  return name as DataEventType<T>;
}

const CAPTURE = 'capture:';

/** The same event on its way down the display tree, heard before its target hears it. */
export function captured<E extends GameEvent<unknown>>(type: EventType<E>): EventType<E> {
  return (CAPTURE + type) as EventType<E>;
}

/** Something that happened, as its listeners see it. */
export class GameEvent<T = void> {
  /** Where the event was raised. */
  target: Emitter;
  /** Whose listeners are being called: the target, or one of its ancestors while the event travels. */
  currentTarget: Emitter;
  _stopped = false;
  _stoppedAtOnce = false;

  constructor(
    readonly type: string,
    readonly data: T,
    /** Whether the event goes on to the ancestors of its target in the display tree. */
    readonly bubbles = false,
  ) {}

  /** Ends the event's way once the listeners of the current object have run. */
  stopPropagation(): void {
    this._stopped = true;
  }

  /** Ends the event's way and skips the remaining listeners of the current object. */
  stopImmediatePropagation(): void {
    this._stopped = true;
    this._stoppedAtOnce = true;
  }
}
