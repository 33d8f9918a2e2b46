/*
 * Turns each incoming frame into a request, runs the one handler registered for its command
 * number, and then gives every rule a chance to push what has come due. Requests, the one-second
 * tick, clock changes and payments all end in `update`, which also detects a change of day. Each
 * call into a rule goes through `guard`, so one that throws is logged and the rest still run.
 * `pushPlayerData` records the day that later updates compare with.
 */
import { decodeFrame, type RequestMessage } from '#core/codec/index';
import { C_ACCOUNT_LOGIN, M_PLAYER_END_DATA, requestsByCmd } from '#protocol';
import type { Account } from './Account';
import { Accounts } from './Accounts';
import { Clock } from './Clock';
import { Connection, type Transport } from './Connection';
import { defaultReply } from './defaultReply';
import type { Handler, PayItem, Rules } from './feature';
import type { Player } from './Player';
import { RULES } from './rules/index';
import { pushDate } from './rules/system';

export interface GameOptions {
  log(line: string): void;
  clock?: Clock;
  /** Where each account's generator starts; by chance when left out. */
  seed?: number;
  rules?: readonly Rules[];
}

/** The game server without its transport: takes frames from connections and hands them to the rules. */
export class GameServer {
  readonly clock: Clock;
  readonly accounts: Accounts;
  readonly rules: readonly Rules[];
  readonly connections = new Set<Connection>();
  readonly log: (line: string) => void;
  private readonly handlers = new Map<number, Handler>();
  /** The day that each player's client was last told about. */
  private readonly days = new WeakMap<Player, number>();
  private readonly logged = new Set<string>();

  /**
   * Defaults are evaluated from left to right, so `seed` can read the `clock` before it; moving it
   * ahead would throw when both are left out.
   */
  constructor({ log, clock = new Clock(), seed = clock.ms, rules = RULES }: GameOptions) {
    this.log = log;
    this.clock = clock;
    this.accounts = new Accounts(clock, seed);
    this.rules = rules;
    for (const handler of rules.flatMap((feature) => feature.requests ?? [])) {
      // Without this check the later rule would silently replace the earlier one in the map.
      if (this.handlers.has(handler.type.CMD)) throw new Error(`${handler.type.name} has two rules`);
      this.handlers.set(handler.type.CMD, handler);
    }
  }

  /** @param label the account that the browser last named, by which a test finds the socket before its login. */
  connect(transport: Transport, label?: string): Connection {
    const connection = new Connection(this, transport);
    this.connections.add(connection);
    connection.watchBy(this.accounts.find(label)?.probe);
    if (connection.probe?.takeCut('upgrade')) connection.cut();
    return connection;
  }

  receive(connection: Connection, frame: Uint8Array): void {
    if (!connection.isOpen) return;
    const request = decodeFrame(frame, (cmd) => {
      if (!requestsByCmd.has(cmd)) this.logOnce(`${cmd} is no request`);
      return requestsByCmd.get(cmd);
    })?.message;
    if (!request) return;

    // The login names its account, so the probe is attached before the lines below: a cut ordered
    // for the login command then hits this very request.
    if (request instanceof C_ACCOUNT_LOGIN) connection.watchBy(this.accounts.find(request.accName)?.probe);
    const { probe } = connection;
    probe?.record(request.CMD);
    // The request is already recorded but not yet dispatched, so a test sees it arrive while no
    // rule acts on it.
    if (probe?.takeCut(request.CMD)) {
      connection.cut();
      return;
    }
    this.guard(request.constructor.name, () => this.dispatch(connection, request));
    // Read after the dispatch, so a request that selects a role gets its first update at once.
    if (connection.player) this.update(connection.player);
  }

  /** Every feature's data in the order of the rules, then the mark that it is complete. */
  pushPlayerData(player: Player): void {
    this.days.set(player, player.clock.startOfDay);
    for (const feature of this.rules) this.guard(`${feature.name} login`, () => feature.login?.(player));
    player.send(M_PLAYER_END_DATA.of());
  }

  /** The transport's owner calls this once a second. */
  tick(): void {
    for (const { player } of this.connections) if (player) this.update(player);
  }

  setClock(account: Account, seconds: number): void {
    account.clock.set(seconds);
    const player = account.connection?.player;
    if (!player) return;
    pushDate(player);
    this.update(player);
  }

  announcePayment(player: Player, item: PayItem): void {
    for (const feature of this.rules) this.guard(`${feature.name} paid`, () => feature.paid?.(player, item));
    // Rules hear the payment even when the player is away; only the pushes need him to be the role
    // in play.
    if (player.account.connection?.player === player) this.update(player);
  }

  private dispatch(connection: Connection, request: RequestMessage): void {
    const { name } = request.constructor;
    const handler = this.handlers.get(request.CMD);
    // Also true without a handler, so before a role is selected an unknown request is refused and
    // never gets a default reply.
    if (!connection.player && !handler?.isOpenToAll) {
      this.logOnce(`${name} (${request.CMD}) is refused: no role is selected`);
    } else if (handler) {
      handler.run(connection, request);
    } else {
      const reply = defaultReply(request);
      if (reply) connection.send(reply);
      else this.logOnce(`${name} (${request.CMD}) stays unanswered: it has no rule`);
    }
  }

  private update(player: Player): void {
    const day = player.clock.startOfDay;
    // A player without a recorded day counts as up to date. Any difference counts once: a clock
    // moved on by three days, or back by one, runs `midnight` a single time.
    if ((this.days.get(player) ?? day) !== day) {
      this.days.set(player, day);
      for (const feature of this.rules) this.guard(`${feature.name} midnight`, () => feature.midnight?.(player));
    }
    for (const feature of this.rules) this.guard(`${feature.name} update`, () => feature.update?.(player));
  }

  /** A faulty rule must not end the process, which also serves the page. */
  private guard(what: string, run: () => void): void {
    try {
      run();
    } catch (error) {
      this.logOnce(`${what} failed: ${error instanceof Error ? error.stack : error}`);
    }
  }

  logOnce(line: string): void {
    // A rule that fails in the same way on every tick fills one line, not one a second.
    if (!this.logged.has(line)) this.log(line);
    this.logged.add(line);
  }
}
