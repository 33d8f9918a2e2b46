import { once } from 'node:events';
import { WebSocket } from 'ws';
import { decodeFrame, encodeFrame, type ReplyMessage, type RequestMessage } from '#core/codec/index';
import {
  C_ACCOUNT_LOGIN,
  C_ACCOUNT_PLAYER_LIST,
  C_ACCOUNT_SELECT_PLAYER,
  C_GM_COMMAND,
  C_SYS_PING,
  M_ACCOUNT_LOGIN,
  M_ACCOUNT_PLAYER_LIST,
  M_ACCOUNT_SELECT_PLAYER,
  M_SYS_HINT,
  M_SYS_PING,
  repliesByMsg,
} from '#protocol';

export interface Credentials {
  accName: string;
  accId: string;
  time: number;
  sign: string;
}

export const all = <T>(type: new () => T, messages: readonly unknown[]): T[] =>
  messages.filter((message): message is T => message instanceof type);

/** The one message of that class among those given. */
export function only<T>(type: new () => T, messages: readonly unknown[]): T {
  const found = all(type, messages);
  if (found.length !== 1) throw new Error(`Expected one ${type.name}, got ${found.length}`);
  return found[0];
}

/** The text ids of the hints among them. */
export const hintsIn = (messages: readonly unknown[]) => all(M_SYS_HINT, messages).map(({ langId }) => langId);

export const gm = (command: string) => C_GM_COMMAND.of({ command });

export const numbersOf = (messages: readonly ReplyMessage[]) => messages.map((message) => message.MSG);

/** A game client reduced to its socket and the real codec. */
export class TestClient {
  /** Settles when the socket has closed, with what came unasked before. */
  readonly closed: Promise<ReplyMessage[]>;
  session = '';
  /** What the server pushed when the role was selected. */
  loginData: ReplyMessage[] = [];
  private readonly socket: WebSocket;
  private readonly opened: Promise<unknown>;
  private readonly inbox: ReplyMessage[] = [];
  private onPong: (() => void) | undefined;

  constructor(origin: string, cookie = '') {
    this.socket = new WebSocket(origin.replace('http', 'ws'), { headers: { cookie } });
    this.opened = once(this.socket, 'open').catch(() => undefined);
    this.closed = new Promise((resolve) => this.socket.on('close', () => resolve(this.inbox)));
    this.socket.on('message', (frame: Buffer) => {
      const message = decodeFrame(frame, (number) => repliesByMsg.get(number))?.message;
      if (!message) throw new Error('The server sent a frame that does not decode');
      this.inbox.push(message);
      if (message instanceof M_SYS_PING) this.onPong?.();
    });
  }

  /** Sends them and returns all that the server has sent since the last call. A ping marks the end: no waiting. */
  async ask(...requests: (RequestMessage | Uint8Array)[]): Promise<ReplyMessage[]> {
    await this.opened;
    for (const request of [...requests, C_SYS_PING.of({ time: 0 })]) {
      const frame = request instanceof Uint8Array ? request : encodeFrame(request.CMD, request);
      if (!frame) throw new Error('The request does not encode');
      this.socket.send(frame);
    }
    await Promise.race([new Promise<void>((resolve) => (this.onPong = resolve)), this.closed]);
    return this.inbox.splice(0).filter((message) => !(message instanceof M_SYS_PING));
  }

  gm(command: string): Promise<ReplyMessage[]> {
    return this.ask(gm(command));
  }

  /** The login's result. */
  async logIn(credentials: Credentials, more: { session?: string; platform?: string } = {}): Promise<number> {
    const request = C_ACCOUNT_LOGIN.of({ session: '', platform: '', ...credentials, ...more });
    return only(M_ACCOUNT_LOGIN, await this.ask(request)).result.value;
  }

  async listRoles() {
    return only(M_ACCOUNT_PLAYER_LIST, await this.ask(C_ACCOUNT_PLAYER_LIST.of({}))).playerList;
  }

  async selectRole(): Promise<this> {
    const [{ playerId }] = await this.listRoles();
    this.loginData = await this.ask(C_ACCOUNT_SELECT_PLAYER.of({ playerId }));
    this.session = only(M_ACCOUNT_SELECT_PLAYER, this.loginData).session;
    return this;
  }
}
