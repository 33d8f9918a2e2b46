/*
 * Lets players swap items in the activities of the general dungeon, several times in one request
 * and up to a limit per exchange. Each copy has its own exchanges and its own counts per player. A
 * request passes through exchange, which either returns a hint for the handler to show or trades
 * the items, stores the new count and sends the reply followed by all counts.
 */
import { RANKED_COPIES } from '#protocol/activityCopies';
import { itemExchanges, USED_UP_EXCHANGE } from '../../../content/activities/itemExchanges';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { on, type Rules, slice } from '../../feature';
import { awardList, BAG_HINTS, canAfford, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';
import { isGateRunning } from './ranked';

type Copy = (typeof RANKED_COPIES.dupGeneral)[1];

/** Each copy with its exchanges and, in each player, how often they were made. */
const copies = Object.values<Copy>(RANKED_COPIES.dupGeneral).map(({ funcOpenId: gate, exchange: messages }, index) => ({
  gate,
  messages,
  exchanges: itemExchanges(index + 1),
  madeBy: slice(() => new Map([[USED_UP_EXCHANGE, 1]])),
}));
type Entry = (typeof copies)[number];

function pushCounts(player: Player, { messages, exchanges, madeBy }: Entry): void {
  // An exchange that was never made has no entry in the map and is sent as 0.
  const exchangeList = exchanges.map(({ id }) => ({ id, times: madeBy(player).get(id) ?? 0 }));
  player.send(messages.info.of({ exchangeList }));
}

/** Returns the hint of a refusal. */
function exchange(player: Player, entry: Entry, id: number, times: number): number | undefined {
  const { gate, messages, exchanges, madeBy } = entry;
  const wanted = exchanges.find((it) => it.id === id);
  // This is the count as it would be after the request. With a limit of 5 and 3 made, asking for 2
  // gives 5 and passes, while asking for 3 gives 6 and is refused.
  const made = (madeBy(player).get(id) ?? 0) + times;
  // Counts below 1 have to stop here, since a negative one would lower the count and turn cost and
  // award into negative amounts.
  if (!wanted || times < 1 || made > wanted.limit || !isGateRunning(player, gate)) return CLAIM_HINTS.notEarned;
  // Both lists are built anew, so the shared content keeps its amounts: an item with num 5 and
  // times 2 becomes 10.
  const [cost, award] = [wanted.cost, wanted.award].map((items) =>
    items.map(({ tid, num }) => ({ tid, num: num * times })),
  );
  if (!canAfford(player, cost)) return BAG_HINTS.notEnough;
  if (!hasRoomFor(player, award)) return BAG_HINTS.full;
  // Both the cost and the room were checked above, while the cost was still in the bag.
  take(player, cost);
  give(player, award);
  madeBy(player).set(id, made);
  player.send(messages.reply.of({ id, times, awardList: awardList(award) }));
  pushCounts(player, entry);
  return undefined;
}

/** The exchange of items in the activities of the general dungeon. */
export const itemExchangeRules: Rules = {
  name: 'itemExchange',
  login(player) {
    if (player.isRich) for (const entry of copies) pushCounts(player, entry);
  },
  requests: copies.map((entry) =>
    on(entry.messages.claim, (player, { id, times }) => {
      const refusal = exchange(player, entry, id.value, times.value);
      if (refusal) player.hint(refusal);
    }),
  ),
};
