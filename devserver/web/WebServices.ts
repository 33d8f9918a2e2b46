/*
 * Turns a web request into a reply, or into undefined when the path belongs to no query here. The
 * path picks an entry of QUERIES, then the signature and the fields are checked, and only then is
 * an account opened and the entry's answer run. A failure ordered by a test takes the place of
 * that answer.
 */
import type { IncomingMessage } from 'node:http';
import type { Account } from '../game/Account';
import type { GameServer } from '../game/GameServer';
import { json, labelOf, type Reply, readBody, text, urlOf, withLabel } from './http';
import { PLATFORM_PATHS, platformConfig } from './platformConfig';
import { failure, QUERIES } from './queries';
import type { Call, Query } from './query.types';
import { isSigned, parseData } from './signing';

const MAX_ACCOUNT_NAME = 64;

/** The failure that a test has ordered for this account's query, if any. */
function orderedFailure(query: Query, account: Account | undefined): Reply | undefined {
  // Without an account the value is undefined and falls through to the default, so the query is
  // answered normally.
  switch (account?.probe.takeQueryFailure(query.name)) {
    case 'empty':
      return text(200, '');
    case 'notJson':
      // Status 200, or the client would never get to read it.
      return text(200, '<html><body><h1>Bad Gateway</h1></body></html>', 'text/html');
    case 'status0':
      return json(query.refusal);
    default:
      return undefined;
  }
}

/** The operator's web services and the game server's web port: checks a query and hands it to its answer. */
export class WebServices {
  constructor(
    private readonly game: GameServer,
    private readonly signingKey: string,
  ) {}

  async serve(request: IncomingMessage): Promise<Reply | undefined> {
    const url = urlOf(request);
    const path = url.pathname;
    if (path === '/platform.json') return json(platformConfig(url.origin, this.signingKey));
    if (path === PLATFORM_PATHS.reportUrl || path === PLATFORM_PATHS.reportLoadingTimeUrl) return json({ status: 1 });

    const query = QUERIES.find((query) => query.path === path);
    if (!query) return undefined;
    // An oversized body reads as empty, so a signed query then ends as `bad_sign`.
    const given = request.method === 'POST' ? new URLSearchParams(await readBody(request)) : url.searchParams;
    if (query.signed && !isSigned(given, this.signingKey)) return json(failure('bad_sign'));
    // An empty `data` parses to an empty map, not to undefined; the missing account name is
    // refused later, in `answer`.
    const fields = query.signed ? parseData(given.get('data') ?? '', query.allowedFields) : given;
    if (!fields) return json(failure('bad_data'));
    return this.answer(query, { game: this.game, url, field: (name) => fields.get(name) ?? '' }, labelOf(request));
  }

  private answer(query: Query, call: Call, label: string | undefined): Reply {
    if (query.accountField === undefined) {
      // The ordered failure is tried first, so a query that is to fail never runs its answer and
      // changes nothing.
      return orderedFailure(query, this.game.accounts.find(label)) ?? json(query.answer(call));
    }
    const name = call.field(query.accountField);
    // This must precede `open`, so that a refused name leaves no account behind.
    if (name === '' || name.length > MAX_ACCOUNT_NAME) return json(query.refusal);
    const account = this.game.accounts.open(name);
    return withLabel(orderedFailure(query, account) ?? json(query.answer(call, account)), name);
  }
}
