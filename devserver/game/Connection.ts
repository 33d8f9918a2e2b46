import { encodeFrame, type ReplyMessage } from '#core/codec/index';
import { M_SYS_KICK } from '#protocol';
import type { Account } from './Account';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import type { Probe } from './Probe';

const KICK_LOGGED_IN_ELSEWHERE = 1;

/** All that the game needs of a socket. */
export interface Transport {
  send(frame: Uint8Array): void;
  /** Ends it after all that was sent has gone out. */
  close(): void;
  /** Ends it at once and without a goodbye. */
  cut(): void;
}

/** One client's socket and how far it has come: logged in, role selected, in the world. */
export class Connection {
  account: Account | undefined;
  player: Player | undefined;
  inWorld = false;
  isOpen = true;
  probe: Probe | undefined;

  constructor(
    readonly game: GameServer,
    private readonly transport: Transport,
  ) {}

  send(message: ReplyMessage): void {
    const frame = this.isOpen && encodeFrame(message.MSG, message);
    if (frame) this.transport.send(frame);
  }

  /** Takes the account over; the socket that had it is kicked. */
  logIn(account: Account): void {
    this.logOut();
    account.connection?.kick();
    account.connection = this;
    this.account = account;
  }

  logOut(): void {
    this.account?.disconnected();
    this.account = undefined;
    this.player = undefined;
    this.inWorld = false;
  }

  /** Lets a test of that account see and disturb this socket. */
  watchBy(probe: Probe | undefined): void {
    this.probe?.connections.delete(this);
    this.probe = probe;
    probe?.connections.add(this);
  }

  kick(): void {
    this.send(M_SYS_KICK.of({ reason: KICK_LOGGED_IN_ELSEWHERE }));
    this.closed();
    this.transport.close();
  }

  cut(): void {
    this.closed();
    this.transport.cut();
  }

  /** The socket is gone, whoever ended it. */
  closed(): void {
    this.isOpen = false;
    this.logOut();
    this.watchBy(undefined);
    this.game.connections.delete(this);
  }
}
