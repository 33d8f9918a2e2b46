import { singleton } from '../lib/singleton';

/** How patient the client is with its connection; times in milliseconds. Tests shorten them. */
export class ConnectionWaits {
  /** The pause after the first, second ... failure in a row. One more failure ends in the reload alert. */
  retry = [1000, 3000, 10_000, 30_000];
  /** For the socket to open. */
  open = 15_000;
  /** For the answer to a step of the login. */
  reply = 30_000;
  ping = 15_000;
  /** Phones drop sockets while the page sleeps, so the pings after it come faster until one is answered. */
  pingAfterSleep = 4000;
  /** A connection that stays silent over this many pings is lost. */
  silentPings = 2;

  static getInstance(): ConnectionWaits {
    return singleton(ConnectionWaits);
  }
}
