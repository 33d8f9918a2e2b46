/*
 * Serves two POST routes: one runs a command on an account and answers with its status, the other
 * reports an order as paid. Both check where the request comes from before they look at the method
 * or read the body. A command is parsed and checked against `FIELDS` before its account is opened,
 * so a malformed one changes nothing.
 */
import type { IncomingMessage } from 'node:http';
import type { ControlCommand, ControlStatus } from './control.types';
import type { Account } from './game/Account';
import type { GameServer } from './game/GameServer';
import { payOrder } from './game/recharge';
import { json, type Reply, readBody, text } from './web/http';
import { QUERIES } from './web/queries';

type Check = (value: unknown) => boolean;

/**
 * Zero and negative numbers pass, so `advanceClock` can also go back; a number written as text
 * does not.
 */
const isWhole: Check = Number.isSafeInteger;

/**
 * The record type demands an entry for each action, so a new one does not compile until its fields
 * are listed here.
 */
const FIELDS: Record<ControlCommand['do'], Record<string, Check>> = {
  cut: {},
  cutAt: { at: (at) => at === 'upgrade' || isWhole(at) },
  refuseLogins: { count: isWhole, result: (result) => result === undefined || isWhole(result) },
  expireToken: {},
  endSession: {},
  failQuery: {
    query: (name) => QUERIES.some((query) => query.name === name),
    count: isWhole,
    how: (how) => how === 'empty' || how === 'notJson' || how === 'status0',
  },
  kick: {},
  setClock: { time: isWhole },
  advanceClock: { seconds: isWhole },
  setSeed: { seed: isWhole },
  status: {},
};

function isCommand(value: unknown): value is ControlCommand {
  if (typeof value !== 'object' || value === null) return false;
  const given = new Map(Object.entries(value));
  // Searching the entries finds just the actions listed; a plain lookup would also hit inherited
  // names such as `toString`.
  const checks = Object.entries(FIELDS).find(([action]) => action === given.get('do'))?.[1];
  if (!checks || typeof given.get('account') !== 'string') return false;
  // A missing field reaches its check as undefined, which only the optional `result` accepts.
  // Fields that are not listed are ignored.
  return Object.entries(checks).every(([field, check]) => check(given.get(field)));
}

function parseCommand(body: string): ControlCommand | undefined {
  try {
    const value: unknown = JSON.parse(body);
    return isCommand(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** Only this machine, and in a browser only our own pages. */
function isTrusted({ socket, headers }: IncomingMessage): boolean {
  // Accepts the loopback of IPv6 and that of IPv4, the latter also in its IPv4-mapped form. A
  // socket without an address does not match and is refused.
  const isLoopback = /^(::1$|(::ffff:)?127\.)/.test(socket.remoteAddress ?? '');
  return isLoopback && (!headers.origin || headers.origin.replace(/^https?:\/\//, '') === headers.host);
}

/**
 * What the cases return differs and is not used by `serveControl`, which reads the outcome from
 * the account afterwards.
 */
function run(game: GameServer, account: Account, command: ControlCommand): unknown {
  const { probe, clock } = account;
  switch (command.do) {
    case 'cut':
      return probe.cut();
    case 'cutAt':
      return probe.pendingCuts.push(command.at);
    case 'refuseLogins':
      return probe.refuseLogins(command.count, command.result);
    case 'expireToken':
      return account.expireTokens();
    case 'endSession':
      return account.endSession();
    case 'failQuery':
      return probe.failQuery(command.query, command.count, command.how);
    case 'kick':
      return probe.kick();
    case 'setClock':
      return game.setClock(account, command.time);
    case 'advanceClock':
      // Counts from the account's own clock, which may already differ from the server's.
      return game.setClock(account, clock.now + command.seconds);
    case 'setSeed':
      return account.random.seed(command.seed);
    case 'status':
      return undefined;
  }
}

function statusOf({ probe, clock }: Account): ControlStatus {
  return {
    requests: probe.requests,
    connected: probe.connections.size > 0,
    inWorld: [...probe.connections].some((connection) => connection.inWorld),
    pendingCuts: probe.pendingCuts,
    time: clock.now,
  };
}

/** Answers `POST /dev/control`, the door through which a test disturbs and watches one account. */
export async function serveControl(game: GameServer, request: IncomingMessage): Promise<Reply> {
  if (!isTrusted(request)) return text(403, 'The control door opens only to this machine and its own pages.');
  if (request.method !== 'POST') return text(405, 'Send a command with POST.');
  const command = parseCommand(await readBody(request));
  if (!command) return text(400, 'Not a command: see devserver/control.types.ts.');
  // A new name gets its account here, so orders can be given before the first login.
  const account = game.accounts.open(command.account);
  run(game, account, command);
  return json(statusOf(account));
}

/** Answers `POST /dev/pay`, whose body is an order id: the channel's word that the money has arrived. */
export async function servePayment(game: GameServer, request: IncomingMessage): Promise<Reply> {
  if (!isTrusted(request)) return text(403, 'Only this machine and its own pages may pay.');
  if (request.method !== 'POST') return text(405, 'Send an order id with POST.');
  // The text returned is the reason for refusing; without one the order counts as paid.
  const refusal = payOrder(game, await readBody(request));
  return refusal ? text(409, refusal) : text(200, 'paid');
}
