/*
 * Takes a connection from login to a selected role. A login attaches an account to the connection,
 * listing shows that account's role, and selecting it attaches the player, opens a session and
 * pushes the game data. Each step relies on what the one before it left on the connection. The
 * session id handed out at selection is what a later login presents to count as a reconnect.
 */
import {
  AccountLoginResult,
  C_ACCOUNT_LOGIN,
  C_ACCOUNT_PLAYER_LIST,
  C_ACCOUNT_SELECT_PLAYER,
  C_ENTER_WORLD,
  C_GUEST_LOGIN,
  M_ACCOUNT_LOGIN,
  M_ACCOUNT_PLAYER_LIST,
  M_ACCOUNT_SELECT_PLAYER,
} from '#protocol';
import { type Account, DEVELOPER_SITE } from '../Account';
import type { Connection } from '../Connection';
import { onConnection, type Rules } from '../feature';
import { levelOf } from '../level';

const { ACCEPTED, RECONNECTED } = AccountLoginResult;
/** Not the refusal with a notice: on this one the client tries again. */
const FAILED = 1;

function isProven(account: Account, request: C_ACCOUNT_LOGIN): boolean {
  // Holds for the developer as well: the id must belong to the name that found the account.
  if (request.accId.toString() !== account.id) return false;
  // Both conditions are needed; any other account that names this platform still has to show its
  // token.
  if (account.isDeveloper && request.platform === DEVELOPER_SITE) return true;
  return account.acceptsToken(request.sign, request.time);
}

function logIn(connection: Connection, request: C_ACCOUNT_LOGIN): number {
  const account = connection.game.accounts.find(request.accName);
  if (!account || !isProven(account, request)) return FAILED;
  // Read before the session is ended, or no login could ever count as a reconnect.
  const isReconnect = account.isLiveSession(request.session);
  if (!isReconnect) account.endSession();
  connection.logIn(account);
  return isReconnect ? RECONNECTED : ACCEPTED;
}

/** A guest proves nothing, so it never gets an account that exists, not even after a lost connection. */
function logInGuest(connection: Connection): number {
  connection.logIn(connection.game.accounts.createGuest());
  return ACCEPTED;
}

function answerLogin(connection: Connection, attempt: () => number): void {
  // The attempt runs only when the probe gives no refusal, so a forced refusal attaches no
  // account, ends no session and creates no guest.
  connection.send(M_ACCOUNT_LOGIN.of({ result: connection.probe?.takeLoginRefusal() ?? attempt() }));
}

function listPlayers(connection: Connection): void {
  if (!connection.account) return;
  const { player } = connection.account;
  // An account without a role gets an empty list, not silence.
  const playerList = player
    ? [{ playerId: player.id, name: player.name, job: player.job, level: levelOf(player) }]
    : [];
  connection.send(M_ACCOUNT_PLAYER_LIST.of({ playerList }));
}

function selectPlayer(connection: Connection, { playerId }: C_ACCOUNT_SELECT_PLAYER): void {
  const { account } = connection;
  // Only the account's own role can be selected; any other id leaves the connection without a
  // player.
  if (!account?.player || account.player.id !== playerId.toString()) {
    connection.send(M_ACCOUNT_SELECT_PLAYER.of({ result: FAILED }));
    return;
  }
  // The answer with the new session goes out before the player data, and the client gets them in
  // that order.
  connection.player = account.player;
  connection.send(M_ACCOUNT_SELECT_PLAYER.of({ result: ACCEPTED, session: account.openSession() }));
  connection.game.pushPlayerData(account.player);
}

export const accountRules: Rules = {
  name: 'account',
  requests: [
    onConnection(C_ACCOUNT_LOGIN, (connection, request) => answerLogin(connection, () => logIn(connection, request))),
    onConnection(C_GUEST_LOGIN, (connection) => answerLogin(connection, () => logInGuest(connection))),
    onConnection(C_ACCOUNT_PLAYER_LIST, listPlayers),
    onConnection(C_ACCOUNT_SELECT_PLAYER, selectPlayer),
    onConnection(C_ENTER_WORLD, (connection) => {
      // Entering before a role is selected leaves this false.
      connection.inWorld = connection.player !== undefined;
    }),
  ],
};
