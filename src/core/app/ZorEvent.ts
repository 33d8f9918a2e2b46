import { type DataEventType, GameEvent } from '#engine';

/** An event object whose payload is checked against its type, for `dispatchEvent`. `emit` is the short way. */
export class ZorEvent<T> extends GameEvent<T> {
  constructor(type: DataEventType<T>, data: NoInfer<T>, bubbles = false) {
    super(type, data, bubbles);
  }
}
