import { Emitter } from '#engine';
import { C_ENTER_WORLD } from '#protocol';
import { ConfigManager } from '../app/ConfigManager';
import { GameManager } from '../app/GameManager';
import type { ReplyClass, ReplyMessage, RequestClass, RequestMessage } from '../codec/index';
import { singleton } from '../lib/singleton';
import { OpenQuestions } from './OpenQuestions';
import { ServerSocket } from './ServerSocket';
import { WebSocket } from './WebSocket';

/** The only way to the game server, and to the simulated one. It raises the events of `WebSocket` again on itself. */
export class SocketProxy extends Emitter {
  private readonly socket = WebSocket.getInstance();
  private readonly simulated = ServerSocket.getInstance();
  private readonly questions = new OpenQuestions();
  private readonly simulationOwners = new Set<object>();

  static getInstance(): SocketProxy {
    return singleton(SocketProxy);
  }

  get connected(): boolean {
    return this.socket.connected;
  }

  connect(host: string, port: number | string): void {
    for (const type of [WebSocket.CONNECT, WebSocket.CLOSE, WebSocket.ON_DATA]) {
      this.socket.addEventListener(type, this.dispatchEvent, this);
    }
    this.socket.connectByUrl(`${ConfigManager.isHttps ? 'wss' : 'ws'}://${host}:${port}`);
  }

  close(): void {
    this.socket.close();
  }

  /** `sendCmd` under the request's own number: `this.socket.send(C_VIP_FREE_GIFT.of({ vipLv }))`. */
  send(message: RequestMessage): boolean {
    return this.sendCmd(message.CMD, message);
  }

  /**
   * False when the request was dropped: without player data only the login gets through. Nothing is queued, but what an
   * open window has asked is asked again after a lost connection.
   */
  sendCmd(cmd: number, message?: RequestMessage): boolean {
    if (this.simulated.receiveCmd(cmd, message)) return true;
    if (message?.asks) this.questions.note(message);
    if (cmd > C_ENTER_WORLD.CMD && !GameManager.getInstance().isGotPlayerData) return false;
    return this.socket.sendCmd(cmd, message);
  }

  /** The handler may keep the message; it is never reset. */
  addMsgListener<M extends ReplyMessage>(type: ReplyClass<M>, handler: (message: M) => void, owner?: unknown): void {
    this.socket.addMsgListener(type, handler, owner);
  }

  removeMsgListener<M extends ReplyMessage>(type: ReplyClass<M>, handler: (message: M) => void, owner?: unknown): void {
    this.socket.removeMsgListener(type, handler, owner);
  }

  /** Answers a request inside the client while the simulated server is on. The handler must not keep the request. */
  addCmdListener<C extends RequestMessage>(type: RequestClass<C>, handler: (cmd: C) => void, owner?: unknown): void {
    this.simulated.addCmdListener(type, handler, owner);
  }

  removeCmdListener<C extends RequestMessage>(type: RequestClass<C>, handler: (cmd: C) => void, owner?: unknown): void {
    this.simulated.removeCmdListener(type, handler, owner);
  }

  /** Delivers a message that the client built, as if it had come from the server. */
  receiveMsg(msg: number, message?: ReplyMessage): void {
    this.socket.receiveMsg(msg, message);
  }

  /** As `receiveMsg`, but never waits for the message in hand: the battle's rules read what they have just set. */
  receiveMsgNow(msg: number, message?: ReplyMessage): void {
    this.socket.receiveMsgNow(msg, message);
  }

  /** Switches the simulated server on until its last owner closes it. */
  connectSimulateServer(owner: object): void {
    this.simulationOwners.add(owner);
    this.simulated.connect();
  }

  closeSimulateServer(owner: object): void {
    this.simulationOwners.delete(owner);
    if (this.simulationOwners.size === 0) this.simulated.close();
  }
}
