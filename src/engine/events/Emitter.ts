import { type DataEventType, type EventType, GameEvent } from './GameEvent';

/** One registration. Whoever made it ends it, with `cancel` or `removeEventListener`. */
export class Listener {
  /** False once it is cancelled. */
  live = true;

  constructor(
    readonly emitter: Emitter,
    readonly type: string,
    readonly handler: (event: never) => void,
    readonly receiver: unknown,
    readonly once: boolean,
  ) {}

  cancel(): void {
    if (!this.live) return;
    this.live = false;
    this.emitter._drop(this);
  }
}

/** The payload argument of `emit`: it may be left out only where the event allows none. */
type Payload<T> = undefined extends T ? [data?: T] : [data: T];

/**
 * Raises events to its listeners: at once, in order of adding, and to those who listened when the event began.
 * A listener that throws is reported and the others still run.
 */
export class Emitter {
  /** Told of every new listener; tests find leftovers with it. */
  static onListen: ((listener: Listener) => void) | undefined;

  /** The lists are replaced, never changed, so a running dispatch keeps its snapshot for free. */
  _listeners: Map<string, readonly Listener[]> | undefined;

  /** Listens with `handler` called on `receiver`. The same three are kept once, however often they are added. */
  addEventListener<E extends GameEvent<unknown>>(
    type: EventType<E>,
    handler: (event: NoInfer<E>) => void,
    receiver?: unknown,
  ): Listener {
    return this._listen(type, handler, receiver, false);
  }

  /** Listens to the next event of the type only. */
  once<E extends GameEvent<unknown>>(
    type: EventType<E>,
    handler: (event: NoInfer<E>) => void,
    receiver?: unknown,
  ): Listener {
    return this._listen(type, handler, receiver, true);
  }

  removeEventListener<E extends GameEvent<unknown>>(
    type: EventType<E>,
    handler: (event: NoInfer<E>) => void,
    receiver?: unknown,
  ): void {
    this._find(type, handler, receiver)?.cancel();
  }

  hasEventListener(type: string): boolean {
    return this._listeners?.has(type) ?? false;
  }

  /** Raises a plain event that stays on this object. */
  emit<T>(type: DataEventType<T>, ...[data]: Payload<NoInfer<T>>): void {
    if (this.hasEventListener(type)) this.dispatchEvent(new GameEvent(type, data));
  }

  /** Raises a plain event that may bubble up the display tree. */
  dispatchEventWith<T>(type: DataEventType<T>, bubbles: boolean, ...[data]: Payload<NoInfer<T>>): void {
    this.dispatchEvent(new GameEvent(type, data, bubbles));
  }

  /** Raises an event object of any class. */
  dispatchEvent(event: GameEvent<unknown>): void {
    event.target = this;
    this._notify(event.type, event);
  }

  _notify(type: string, event: GameEvent<unknown>): void {
    const listeners = this._listeners?.get(type);
    if (!listeners) return;
    event.currentTarget = this;
    for (const listener of listeners) {
      if (listener.once) {
        // A nested dispatch may have used it up.
        if (!listener.live) continue;
        listener.cancel();
      }
      try {
        listener.handler.call(listener.receiver, event as never);
      } catch (error) {
        reportError(error);
      }
      if (event._stoppedAtOnce) return;
    }
  }

  _find(type: string, handler: unknown, receiver: unknown): Listener | undefined {
    return this._listeners?.get(type)?.find((it) => it.handler === handler && it.receiver === receiver);
  }

  _listen(type: string, handler: (event: never) => void, receiver: unknown, once: boolean): Listener {
    const known = this._find(type, handler, receiver);
    if (known) return known;
    const listener = new Listener(this, type, handler, receiver, once);
    this._listeners ??= new Map();
    this._listeners.set(type, [...(this._listeners.get(type) ?? []), listener]);
    Emitter.onListen?.(listener);
    return listener;
  }

  _drop(listener: Listener): void {
    const rest = this._listeners?.get(listener.type)?.filter((it) => it !== listener);
    if (rest?.length) this._listeners?.set(listener.type, rest);
    else this._listeners?.delete(listener.type);
  }
}
