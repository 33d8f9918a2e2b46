/** The web queries that a test can make fail. */
export type WebQueryName =
  'serverList' | 'bulletin' | 'token' | 'loginInfo' | 'createPlayer' | 'rechargeOrder' | 'feedback';

/** An empty body, a gateway's error page, or a well-formed refusal (`status` 0 or the query's own bad `result`). */
export type WebFailure = 'empty' | 'notJson' | 'status0';

export type ControlAction =
  /** Cuts the account's socket now, as a lost network would. */
  | { do: 'cut' }
  /** Cuts it once: when that request number arrives, before it is handled, or right after the next upgrade. */
  | { do: 'cutAt'; at: number | 'upgrade' }
  /** Answers the next logins with `result`: 1 (failure) when left out, 3 is the refusal with a notice. */
  | { do: 'refuseLogins'; count: number; result?: number }
  /** Ends every token given out so far. */
  | { do: 'expireToken' }
  /** Ends the session, so that the next login is no reconnect (result 0, not 5). */
  | { do: 'endSession' }
  | { do: 'failQuery'; query: WebQueryName; count: number; how: WebFailure }
  /** Sends `M_SYS_KICK` and closes the socket. */
  | { do: 'kick' }
  /** Sets the account's clock (server seconds); it runs on from there and the client is told. */
  | { do: 'setClock'; time: number }
  | { do: 'advanceClock'; seconds: number }
  | { do: 'setSeed'; seed: number }
  /** Changes nothing: every command is answered with the account's status. */
  | { do: 'status' };

/** The JSON body of `POST /dev/control`. `account` is the start parameter `user_name`; it need not have logged in yet. */
export type ControlCommand = { account: string } & ControlAction;

/** The account after the command. */
export interface ControlStatus {
  /** The numbers of the requests it has sent, oldest first, over all its sockets. */
  requests: number[];
  connected: boolean;
  /** `C_ENTER_WORLD` has come on the open socket. */
  inWorld: boolean;
  /** Cuts asked for with `cutAt` that have not happened yet. */
  pendingCuts: (number | 'upgrade')[];
  /** Its clock, in server seconds. */
  time: number;
}
