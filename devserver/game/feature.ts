import type { RequestMessage } from '#core/codec/index';
import type { ItemRow } from '../content/items/rows';
import type { Connection } from './Connection';
import type { GameServer } from './GameServer';
import type { Amount } from './inventory';
import type { Player } from './Player';

/** What one feature adds to the game server. Every member but the name is optional. */
export interface Rules {
  /** Also the group of its commands in the GM console. */
  name: string;
  /** Pushes the feature's data after the role is selected, at every reconnect too. */
  login?(player: Player): void;
  /** Pushes what has come due: runs after each request, once a second, and when a test moves the clock. */
  update?(player: Player): void;
  /** Pushes what a new day has changed, to a player who is online then. The state itself is best kept in `daily`. */
  midnight?(player: Player): void;
  requests?: readonly Handler[];
  /** What it sells for real money. */
  payItems?: readonly PayItem[];
  /** Hears every payment, for whatever item, after money, pay sums and VIP level have changed. */
  paid?(player: Player, item: PayItem): void;
  /** What using its items does; `onEffect` and `onCompose` of `rules/bagUses.ts` make these. */
  uses?: readonly UseRule[];
  gm?: readonly GmCommand[];
}

/** A row of the pay catalogue. */
export interface PayItem {
  /** Empty for the payment of a GM command. */
  id: string;
  /** A `RechargeType`. */
  type: number;
  /** In hundredths. */
  price: number;
  /** A `GiftSubType` or `FundSubType`. */
  subType?: string;
  /** The gift or tier that a pack is sold for. */
  condition?: string | number;
  /** Given twice the first time, later with `plusGold`. */
  gold?: number;
  plusGold?: number;
  /** Asked when it is ordered and again when it is paid; always, when left out. */
  canBuy?(player: Player): boolean;
}

/** A use of bag items that has passed the checks of count, level and expiry. */
export interface ItemUse {
  tid: number;
  row: ItemRow;
  count: number;
  /** A general, a sub-general or the chosen template, as the client named it. */
  target: number;
  /** Takes the items, and gives `gain` for them; false when the bag has no room. A rule that refuses never calls it. */
  consume(gain?: readonly Amount[]): boolean;
}

export interface UseRule {
  fits(row: ItemRow, tid: number): boolean;
  run(player: Player, use: ItemUse): void;
}

type RequestType<T = RequestMessage> = (new () => T) & { readonly CMD: number };

export interface Handler {
  type: RequestType;
  /** It may run before a role is selected. */
  isOpenToAll: boolean;
  run(connection: Connection, request: RequestMessage): void;
}

export interface GmCommand {
  /** The words before the numbers: "set gold". */
  cmd: string;
  desc: string;
  /** One example for each whole number that the command takes. */
  example: readonly number[];
  /** Returns a complaint, or nothing when it is done. */
  run(player: Player, ...numbers: number[]): string | undefined;
}

/** Handles a request of a player whose role is selected. */
export function on<T extends RequestMessage>(
  type: RequestType<T>,
  handle: (player: Player, request: T, game: GameServer) => void,
): Handler {
  const handler = onConnection(type, ({ player, game }, request) => player && handle(player, request, game));
  return { ...handler, isOpenToAll: false };
}

/** Handles a request that may come before a role is selected: for the account and the system only. */
export function onConnection<T extends RequestMessage>(
  type: RequestType<T>,
  handle: (connection: Connection, request: T) => void,
): Handler {
  return {
    type,
    isOpenToAll: true,
    run(connection, request) {
      if (request instanceof type) handle(connection, request);
    },
  };
}

/**
 * A feature's own state in each player. `start` gives the values that a sample begins with; the function returned
 * finds a player's, and is exported when other features need it.
 */
export function slice<State extends object>(start: (player: Player) => State): (player: Player) => State {
  const states = new WeakMap<Player, State>();
  return (player) => {
    const state = states.get(player) ?? start(player);
    states.set(player, state);
    return state;
  };
}

/** A `slice` that starts afresh on each day of the player's clock. */
export function daily<State extends object>(start: (player: Player) => State): (player: Player) => State {
  const dated = slice((player) => ({ day: player.clock.startOfDay, state: start(player) }));
  return (player) => {
    const held = dated(player);
    const day = player.clock.startOfDay;
    if (held.day !== day) Object.assign(held, { day, state: start(player) });
    return held.state;
  };
}
