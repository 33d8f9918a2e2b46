import type { EventType, GameEvent } from '#engine';
import type { ReplyClass, ReplyMessage } from '../codec/index';
import { ConfigBacklog } from '../net/ConfigBacklog';
import { SocketProxy } from '../net/SocketProxy';
import { GameDispatcher } from './GameDispatcher';

/** The base of a feature's controller: it hears the bus and the server, checks, sends, and fills its manager. */
export class Controller {
  protected readonly dispatcher = GameDispatcher.getInstance();
  protected readonly socket = SocketProxy.getInstance();

  /** Runs once, at start-up. */
  init(): void {
    this.listNotification();
    this.registerMsgHandler();
  }

  /** Runs once, after the world is entered. */
  gameStartCallBack(): void {}

  /** The place for `on`. */
  protected listNotification(): void {}

  /** The place for `onMsg` and `onMsgAfterConfig`. */
  protected registerMsgHandler(): void {}

  /** Hears an event of the bus for the rest of the run. */
  protected on<E extends GameEvent<unknown>>(type: EventType<E>, handler: (event: NoInfer<E>) => void): void {
    this.dispatcher.addEventListener(type, handler, this);
  }

  /** Hears a message of the server for the rest of the run. */
  protected onMsg<M extends ReplyMessage>(type: ReplyClass<M>, handler: (message: M) => void): void {
    this.socket.addMsgListener(type, handler, this);
  }

  /** As `onMsg`, for a handler that needs tables: messages that come before those are decoded wait, in order. */
  protected onMsgAfterConfig<M extends ReplyMessage>(type: ReplyClass<M>, handler: (message: M) => void): void {
    const backlog = ConfigBacklog.getInstance();
    this.onMsg(type, (message) => backlog.run(() => handler.call(this, message)));
  }
}
