import type { ReplyMessage, RequestClass, RequestMessage } from '../codec/index';
import { singleton } from '../lib/singleton';
import { HandlerTable } from './HandlerTable';
import { WebSocket } from './WebSocket';

export enum ServerSoketState {
  CLOSE = 0,
  CONNECT = 1,
}

/** The server inside the client: while it is switched on, battles and tutorials answer their own requests. */
export class ServerSocket {
  private state = ServerSoketState.CLOSE;
  private readonly handlers = new HandlerTable();

  static getInstance(): ServerSocket {
    return singleton(ServerSocket);
  }

  get serverState(): ServerSoketState {
    return this.state;
  }

  connect(): void {
    this.state = ServerSoketState.CONNECT;
  }

  close(): void {
    this.state = ServerSoketState.CLOSE;
  }

  addCmdListener<C extends RequestMessage>(type: RequestClass<C>, handler: (cmd: C) => void, owner?: unknown): void {
    this.handlers.add(type.CMD, handler, owner);
  }

  removeCmdListener<C extends RequestMessage>(type: RequestClass<C>, handler: (cmd: C) => void, owner?: unknown): void {
    this.handlers.remove(type.CMD, handler, owner);
  }

  /** Whether the request was answered here; it then goes back to its pool. */
  receiveCmd(cmd: number, message?: RequestMessage): boolean {
    if (this.state === ServerSoketState.CLOSE || !this.handlers.has(cmd)) return false;
    this.handlers.call(cmd, message);
    message?.reset();
    return true;
  }

  sendMsg(msg: number, message?: ReplyMessage): void {
    if (this.state !== ServerSoketState.CLOSE) WebSocket.getInstance().receiveMsg(msg, message);
  }
}
