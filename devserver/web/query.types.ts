import type { WebQueryName } from '../control.types';
import type { Account } from '../game/Account';
import type { GameServer } from '../game/GameServer';

export interface Call {
  game: GameServer;
  url: URL;
  /** A field of the query, or of its `data` when it is signed; empty when absent. */
  field(name: string): string;
}

interface QueryBase {
  name: WebQueryName;
  path: string;
  signed: boolean;
  /** All fields that the signed data may hold; given where a player's own text is among them. */
  allowedFields?: readonly string[];
  /** The answer to a call that is malformed, or that a test wants refused. */
  refusal: object;
}

/** One web query: either it names its account in a field, or it is the same for all. */
export type Query = QueryBase &
  (
    | { accountField: string; answer(call: Call, account: Account): object }
    | { accountField?: undefined; answer(call: Call): object }
  );
