/*
 * Runs one prize wheel and one score shop for each copy in the travel table, and keeps separate
 * state per player and copy. At login, pushShop and pushWheel send that state; later requests
 * reach draw, refresh, buy and pushLog through requestsOf. A draw takes wheel items, gives prizes
 * and adds score, which buy spends in the shop of the same copy. Draw, refresh and buy return a
 * hint number when they refuse and undefined otherwise, and they check first and change state
 * last.
 */
import { RANKED_COPIES } from '#protocol/activityCopies';
import {
  SCORE_GOODS,
  WHEEL_COSTS,
  WHEEL_ITEM,
  WHEEL_SCORE_AT_START,
  wheelPrizes,
} from '../../../content/activities/wheelGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { type Handler, on, type Rules, slice } from '../../feature';
import { awardList, BAG_HINTS, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';
import { DrawLog } from '../recruit/DrawLog';
import { accrue, startRefreshes, takeRefresh } from './freeRefreshes';
import { isGateRunning } from './ranked';

const SCORE_PER_DRAW = 10;
const LOG_ENTRIES = 20;
/** The number of the prize that a set gives only once. */
const TOP_PRIZE = 1;

/**
 * Makes the state of one copy. The log gets a function that turns an entry's number into a gain:
 * with 8 prizes, log id 19 shows the prize at index 3. It uses the set of zero refreshes, so it
 * doesn't depend on the player's own wheel.
 */
function start(player: Player, copy: number) {
  const strangersGain = (logId: number) => {
    const prizes = wheelPrizes(0, copy);
    return { awardList: awardList([prizes[logId % prizes.length]]) };
  };
  return {
    score: WHEEL_SCORE_AT_START,
    refreshes: 0,
    isTopWon: false,
    freeRefreshes: startRefreshes(player),
    bought: new Map<number, number>(),
    log: new DrawLog(player, strangersGain),
  };
}

type Copy = (typeof RANKED_COPIES.travel)[1];

/** Each copy with its number and its own state in each player. */
const copies = Object.values<Copy>(RANKED_COPIES.travel).map((copy, index) => ({
  copy,
  number: index + 1,
  stateOf: slice((player) => start(player, index + 1)),
}));
type Entry = (typeof copies)[number];
type State = ReturnType<typeof start>;

function pushWheel(player: Player, { copy, number, stateOf }: Entry): void {
  const state = stateOf(player);
  accrue(player, state.freeRefreshes);
  // Prize numbers count from 1 in the order of the set. The state is 0 only for the top prize once
  // it is won, and 1 for everything else.
  const turnAwardList = wheelPrizes(state.refreshes, number).map((prize, index) => {
    const id = index + 1;
    return { id, state: Number(id !== TOP_PRIZE || !state.isTopWon), award: awardList([prize]) };
  });
  const {
    score: myScore,
    freeRefreshes: { next: nextFreeTime, free: myFreeTime },
  } = state;
  player.send(copy.wheel.info.of({ myScore, nextFreeTime, myFreeTime, turnAwardList }));
}

function pushShop(player: Player, { copy, stateOf }: Entry): void {
  const { score: myScore, bought } = stateOf(player);
  const shopList = SCORE_GOODS.map((good) => ({ ...good, buyTimes: bought.get(good.id) ?? 0 }));
  player.send(copy.shop.info.of({ myScore, shopList }));
}

/** The numbers of the prizes drawn, one after the other. */
function drawPrizes(player: Player, { isTopWon }: State, prizes: number, times: number): number[] {
  const drawn: number[] = [];
  while (drawn.length < times) {
    // Asked again before each draw, so ten draws can't yield the top prize twice. With 8 prizes
    // the range is 1 to 8 until number 1 falls, and 2 to 8 from then on.
    const isTopGone = isTopWon || drawn.includes(TOP_PRIZE);
    drawn.push(player.random.between(isTopGone ? TOP_PRIZE + 1 : TOP_PRIZE, prizes));
  }
  return drawn;
}

/** Gives all at once: the wheel may never report that it has stopped. Returns the hint of a refusal. */
function draw(player: Player, entry: Entry, times: number): number | undefined {
  const { copy, number, stateOf } = entry;
  const state = stateOf(player);
  // The count comes from the client, and only 1 and 10 have a price, so other values are refused
  // before anything is drawn.
  if ((times !== 1 && times !== 10) || !isGateRunning(player, copy.funcOpenId)) return CLAIM_HINTS.notEarned;
  const prizes = wheelPrizes(state.refreshes, number);
  const drawn = drawPrizes(player, state, prizes.length, times);
  const gain = drawn.map((id) => prizes[id - 1]);
  // Room is checked before the items are taken, because the result of the later give isn't looked
  // at. A refusal here or at the payment throws the drawn numbers away and leaves the state as it
  // was.
  if (!hasRoomFor(player, gain)) return BAG_HINTS.full;
  if (!take(player, [{ tid: WHEEL_ITEM, num: times === 1 ? 1 : WHEEL_COSTS.tenDraws }])) return BAG_HINTS.notEnough;
  give(player, gain);
  state.isTopWon ||= drawn.includes(TOP_PRIZE);
  state.score += SCORE_PER_DRAW * times;
  state.log.add({ awardList: awardList(gain) });
  // With ten draws the wheel is told the last number drawn, while the award list holds all ten
  // gains.
  player.send(copy.wheel.drawn.of({ times, bingoId: drawn[times - 1], awardList: awardList(gain) }));
  pushWheel(player, entry);
  return undefined;
}

function refresh(player: Player, entry: Entry): number | undefined {
  const { copy, stateOf } = entry;
  const state = stateOf(player);
  if (!isGateRunning(player, copy.funcOpenId)) return CLAIM_HINTS.notEarned;
  if (!takeRefresh(player, state.freeRefreshes, WHEEL_COSTS.refresh)) return SHOP_HINTS.cannotPay;
  // The count of refreshes selects the prize set, so the new set starts with its top prize open
  // again. Both fields must change together.
  state.refreshes++;
  state.isTopWon = false;
  player.send(copy.wheel.refreshed.of({}));
  pushWheel(player, entry);
  return undefined;
}

function buy(player: Player, { copy, stateOf }: Entry, id: number, num: number): number | undefined {
  const state = stateOf(player);
  const good = SCORE_GOODS.find((it) => it.id === id);
  if (!good || num < 1 || !isGateRunning(player, copy.funcOpenId)) return SHOP_HINTS.notOffered;
  // The total includes this purchase: with a limit of 5 and 3 already bought, 2 more pass and 3
  // are refused. A limit of 0 means that there is none.
  const bought = (state.bought.get(id) ?? 0) + num;
  if (good.buyLimit > 0 && bought > good.buyLimit) return SHOP_HINTS.soldOut;
  if (state.score < good.price * num) return SHOP_HINTS.cannotPay;
  // It tells a full bag by itself.
  if (!give(player, [{ tid: good.itemTid, num: good.itemNum * num }])) return undefined;
  // Score and count change only after the goods were given, so a full bag costs nothing.
  state.score -= good.price * num;
  state.bought.set(id, bought);
  player.send(copy.shop.bought.of({ id, num, myScore: state.score }));
  return undefined;
}

function pushLog(player: Player, { copy, stateOf }: Entry): void {
  const { log } = stateOf(player);
  log.news();
  const entries = log.all().slice(0, LOG_ENTRIES);
  player.send(copy.wheel.log.of({ logList: entries.map(({ playerName: name, ...entry }) => ({ ...entry, name })) }));
}

function requestsOf(entry: Entry): Handler[] {
  const { shop, wheel } = entry.copy;
  const hint = (player: Player, refusal: number | undefined) => refusal && player.hint(refusal);
  return [
    on(wheel.draw, (player, { times }) => hint(player, draw(player, entry, times.value))),
    on(wheel.refresh, (player) => hint(player, refresh(player, entry))),
    on(shop.buy, (player, { id, num }) => hint(player, buy(player, entry, id.value, num.value))),
    on(wheel.askLog, (player) => pushLog(player, entry)),
    // All was given with the draw.
    on(wheel.end, () => undefined),
  ];
}

/** The wheels of the journeys' activities, and the shops that take their score. */
export const travelWheelRules: Rules = {
  name: 'travelWheel',
  // Players who aren't rich get no wheel or shop message at login.
  login(player) {
    if (!player.isRich) return;
    for (const entry of copies) {
      pushShop(player, entry);
      pushWheel(player, entry);
    }
  },
  requests: copies.flatMap(requestsOf),
};
