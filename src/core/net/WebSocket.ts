import { Emitter, eventType } from '#engine';
import { decodeFrame, encodeFrame, type ReplyClass, type ReplyMessage, type RequestMessage } from '../codec/index';
import { log } from '../lib/log';
import { singleton } from '../lib/singleton';
import { HandlerTable } from './HandlerTable';

/** The connection to the game server: one message in each binary frame. Features use it through `SocketProxy`. */
export class WebSocket extends Emitter {
  static readonly CONNECT = eventType('connect');
  /** The connection was closed, was lost or could not be made. */
  static readonly CLOSE = eventType('close');
  /** A frame has come in. */
  static readonly ON_DATA = eventType('ON_DATA');

  private link: globalThis.WebSocket | undefined;
  private readonly classes = new Map<number, ReplyClass>();
  private readonly handlers = new HandlerTable();
  /** The first entry is being delivered. */
  private readonly inbox: [number, ReplyMessage | undefined][] = [];

  static getInstance(): WebSocket {
    return singleton(WebSocket);
  }

  get connected(): boolean {
    return this.link?.readyState === globalThis.WebSocket.OPEN;
  }

  /** An earlier connection is dropped without an event. */
  connectByUrl(url: string): void {
    this.abandon();
    try {
      this.link = new globalThis.WebSocket(url);
    } catch (error) {
      log.error('Cannot open the socket', error);
      this.emit(WebSocket.CLOSE);
      return;
    }
    this.link.binaryType = 'arraybuffer';
    this.link.onopen = () => this.emit(WebSocket.CONNECT);
    this.link.onclose = () => this.close();
    this.link.onmessage = ({ data }) => this.onFrame(data);
  }

  /** Raises `CLOSE` at once: on a dead network the browser's own goodbye can take a minute. */
  close(): void {
    if (this.abandon()) this.emit(WebSocket.CLOSE);
  }

  /** Drops the connection without an event; false when there was none. */
  abandon(): boolean {
    const { link } = this;
    if (!link) return false;
    this.link = undefined;
    link.onopen = link.onclose = link.onmessage = null;
    link.close();
    return true;
  }

  /** False when nothing went out: the socket is closed or the message has no wire form. */
  sendCmd(cmd: number, message?: RequestMessage): boolean {
    const frame = this.connected ? encodeFrame(cmd, message) : null;
    if (frame) this.link?.send(frame);
    return frame !== null;
  }

  addMsgListener<M extends ReplyMessage>(type: ReplyClass<M>, handler: (message: M) => void, owner?: unknown): void {
    this.classes.set(type.MSG, type);
    this.handlers.add(type.MSG, handler, owner);
  }

  removeMsgListener<M extends ReplyMessage>(type: ReplyClass<M>, handler: (message: M) => void, owner?: unknown): void {
    this.handlers.remove(type.MSG, handler, owner);
  }

  /** Delivers a message to its handlers. One that a handler injects waits until all have had the current one. */
  receiveMsg(msg: number, message?: ReplyMessage): void {
    if (this.inbox.push([msg, message]) > 1) return;
    while (this.inbox.length > 0) {
      this.handlers.call(...this.inbox[0]);
      this.inbox.shift();
    }
  }

  /** Delivers before it returns, also from inside a handler. */
  receiveMsgNow(msg: number, message?: ReplyMessage): void {
    this.handlers.call(msg, message);
  }

  private onFrame(data: unknown): void {
    this.emit(WebSocket.ON_DATA);
    if (!(data instanceof ArrayBuffer)) {
      log.warn('Dropped a frame that is not binary');
      return;
    }
    const frame = decodeFrame(data, (msg) => (this.handlers.has(msg) ? this.classes.get(msg) : undefined));
    if (frame) this.receiveMsg(frame.number, frame.message);
  }
}
