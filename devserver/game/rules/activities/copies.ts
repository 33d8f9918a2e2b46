import { type Handler, type PayItem, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';

/** What an activity does on the server, for all its numbered copies. */
export interface ActivityBody<Copy, State extends object> {
  name: string;
  /** An entry for each copy: its message classes, and whatever else it has of its own. */
  copies: readonly Copy[];
  /** What a copy's state starts from in each player. */
  start(player: Player, copy: Copy): State;
  /** `daily` to start it afresh each day. */
  keep?: typeof slice;
  /** Sends a copy's state: at login, at midnight, after each payment, and whenever what `watch` gives has changed. */
  push(player: Player, copy: Copy, state: State): void;
  watch?(player: Player, copy: Copy): unknown;
  /** What a copy answers, with `on`. */
  requests(copy: Copy, stateOf: (player: Player) => State): readonly Handler[];
  /** Hears each payment, before the state is pushed. */
  paid?(player: Player, state: State, item: PayItem): void;
}

/** One rule for all copies of an activity. Only `rich` is told of them. */
export function activityRule<Copy, State extends object>(body: ActivityBody<Copy, State>): Rules {
  const keep = body.keep ?? slice;
  const copies = body.copies.map((copy) => ({
    copy,
    stateOf: keep((player) => body.start(player, copy)),
    watched: slice((): { value?: unknown } => ({})),
  }));
  type Entry = (typeof copies)[number];

  function push(player: Player, { copy, stateOf, watched }: Entry): void {
    watched(player).value = body.watch?.(player, copy);
    body.push(player, copy, stateOf(player));
  }
  function pushAll(player: Player): void {
    if (player.isRich) for (const entry of copies) push(player, entry);
  }

  return {
    name: body.name,
    login: pushAll,
    midnight: pushAll,
    requests: copies.flatMap(({ copy, stateOf }) => body.requests(copy, stateOf)),
    paid(player, item) {
      for (const { stateOf } of copies) body.paid?.(player, stateOf(player), item);
      pushAll(player);
    },
    update(player) {
      if (!player.isRich || !body.watch) return;
      for (const entry of copies)
        if (entry.watched(player).value !== body.watch(player, entry.copy)) push(player, entry);
    },
  };
}
