import { randomUUID } from 'node:crypto';
import { Clock } from './Clock';
import type { Connection } from './Connection';
import { Player } from './Player';
import { Probe } from './Probe';
import { Random } from './Random';
import { SAMPLE_ROLE_NAMES, type Sample } from './samples';
import { SERVERS } from './servers';

/** What the developer login sends as its site. */
export const DEVELOPER_SITE = 'zor';

const TOKEN_SECONDS = 10 * 60;
const MAX_TOKENS = 8;
/** How long a session outlives its socket. */
const SESSION_SECONDS = 5 * 60;

interface Token {
  token: string;
  time: number;
}

/** One platform account: its tokens, its session and at most one role. */
export class Account {
  /** Decimal text above 2^53, so that a client that rounds ids is found out. */
  readonly id: string;
  /** The server's clock and seed, which a test can change for this account alone. */
  readonly clock: Clock;
  readonly random: Random;
  readonly probe = new Probe();
  player: Player | undefined;
  /** The socket that is logged in. */
  connection: Connection | undefined;
  /** The server it last played on; its role follows it to whichever it picks. */
  serverId = SERVERS[0].id;
  /** It came through the developer login, which has no token. */
  isDeveloper = false;
  /** The tutorial steps that its role starts with, in place of those of its sample. */
  startSteps: readonly number[] | undefined;
  /** The level that its role starts at, in place of that of its sample. */
  startLevel: number | undefined;
  /** Its role is a game master, to whom the client offers the console. */
  isGm = false;
  /** Its GM commands are carried out although the client sees a plain player: for tests. */
  mayCheat = false;
  /** The login brings only the summaries of the generals. */
  hasLightLogin = false;
  private lastSeen: number;
  private tokens: Token[] = [];
  private session = '';
  private sessionEnd = 0;

  constructor(
    readonly sample: Sample,
    private readonly serial: number,
    /** Tokens, sessions and idleness go by this one: a test that skips a day does not log the player out. */
    private readonly serverClock: Clock,
    seed: number,
  ) {
    this.id = `${9_007_199_254_740_993n + 2n * BigInt(serial)}`;
    this.clock = new Clock(() => serverClock.ms);
    this.random = new Random(seed);
    this.touch();
    const roleName = SAMPLE_ROLE_NAMES[sample];
    if (roleName) this.createPlayer(roleName, 1);
  }

  createPlayer(name: string, job: number): void {
    // The client reads the server's number from the last digits of a role id.
    this.player = new Player(this, `${9_100_000_000 + this.serial}000001`, name, job);
  }

  touch(): void {
    this.lastSeen = this.serverClock.now;
  }

  get isOnline(): boolean {
    return this.connection !== undefined || this.probe.connections.size > 0;
  }

  get idleSeconds(): number {
    return this.isOnline ? 0 : this.serverClock.now - this.lastSeen;
  }

  issueToken(): Token {
    const token = { token: randomUUID(), time: this.serverClock.now };
    this.tokens = [...this.tokens, token].slice(-MAX_TOKENS);
    return token;
  }

  acceptsToken(token: string, time: number): boolean {
    const isFresh = this.serverClock.now - time < TOKEN_SECONDS;
    return isFresh && this.tokens.some((issued) => issued.token === token && issued.time === time);
  }

  expireTokens(): void {
    this.tokens = [];
  }

  /** The running session, or a new one. */
  openSession(): string {
    this.session ||= randomUUID();
    return this.session;
  }

  isLiveSession(session: string): boolean {
    const isLive = this.connection !== undefined || this.serverClock.now < this.sessionEnd;
    return isLive && session !== '' && session === this.session;
  }

  endSession(): void {
    this.session = '';
  }

  disconnected(): void {
    this.connection = undefined;
    this.sessionEnd = this.serverClock.now + SESSION_SECONDS;
    this.touch();
  }
}
