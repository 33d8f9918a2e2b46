/*
 * Sells goods for a score that grows with the player's payments. Each shop copy keeps its own
 * score and stock per player, made by start. A purchase goes through buy, which checks and changes
 * that state, and the handler then sends the result followed by the whole shop.
 */
import { PAY_SHOP_COPIES } from '#protocol/activityCopies';
import { PAY_SHOP_GOODS, SCORE_AT_START, SOLD_OUT_GOOD } from '../../../content/activities/shopGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { on } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

type Copy = (typeof PAY_SHOP_COPIES)[1];

/** Of a payment in hundredths. */
const SCORE_SHARE = 10;

/** The goods with the purchases left of each. */
function start() {
  // The field buy counts down the purchases left. The goods are copied for each state, so a
  // purchase does not touch the shared list.
  const goods = PAY_SHOP_GOODS.map((good) => ({ ...good, buy: good.id === SOLD_OUT_GOOD ? 0 : good.limit }));
  return { score: SCORE_AT_START, goods };
}

type State = ReturnType<typeof start>;

const push = (player: Player, { info }: Copy, { score, goods }: State) =>
  player.send(info.of({ score, itemList: goods, endTime: endOf(player) }));

/** Returns the good with all that was given, or nothing after telling the player why not. */
function buy(player: Player, state: State, id: number, times: number) {
  const good = state.goods.find((it) => it.id === id);
  if (!good || times < 1 || !areRunning(player)) {
    player.hint(SHOP_HINTS.notOffered);
    return undefined;
  }
  const cost = good.cost * times;
  // A limit of zero or less means no limit, so the stock is then not looked at. With 1 left,
  // asking for 2 is refused as a whole. If the score is short as well, the hint about the score
  // wins.
  if ((good.limit > 0 && good.buy < times) || state.score < cost) {
    player.hint(state.score < cost ? SHOP_HINTS.cannotPay : SHOP_HINTS.soldOut);
    return undefined;
  }
  const num = good.num * times;
  // Giving comes first because it can fail; the score and the stock are touched only afterwards.
  if (!give(player, [{ tid: good.tid, num }])) return undefined;
  state.score -= cost;
  if (good.limit > 0) good.buy -= times;
  // Copied after the stock was lowered, with num as the whole amount: 5 a piece and 2 times gives
  // 10.
  return { ...good, num };
}

export const payShopRules = activityRule({
  name: 'pay-shops',
  copies: Object.values<Copy>(PAY_SHOP_COPIES),
  start,
  push,
  requests: (copy, stateOf) => [
    on(copy.buy, (player, { id, times }) => {
      const state = stateOf(player);
      const bought = buy(player, state, id.value, times.value);
      if (!bought) return;
      player.send(copy.bought.of({ id, times, itemInfo: [bought] }));
      push(player, copy, state);
    }),
  ],
  paid(_player, state, { price }) {
    // The fraction is dropped, so a price of 605 adds 60.
    state.score += Math.floor(price / SCORE_SHARE);
  },
});
