import type { ReplyClass, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import { PAY_SHOP_GOODS, SCORE_AT_START, SOLD_OUT_GOOD } from '../../../content/activities/shopGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { on } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

type Copy = readonly [
  Info: ReplyClass<msg.M_PAY_SHOP_INFO>,
  Buy: RequestClass<msg.C_PAY_SHOP_BUY>,
  Bought: ReplyClass<msg.M_PAY_SHOP_BUY>,
];

const COPIES: readonly Copy[] = [
  [msg.M_PAY_SHOP_INFO, msg.C_PAY_SHOP_BUY, msg.M_PAY_SHOP_BUY],
  [msg.M_PAY_SHOP_INFO_2, msg.C_PAY_SHOP_BUY_2, msg.M_PAY_SHOP_BUY_2],
  [msg.M_PAY_SHOP_INFO_3, msg.C_PAY_SHOP_BUY_3, msg.M_PAY_SHOP_BUY_3],
  [msg.M_PAY_SHOP_INFO_4, msg.C_PAY_SHOP_BUY_4, msg.M_PAY_SHOP_BUY_4],
  [msg.M_PAY_SHOP_INFO_5, msg.C_PAY_SHOP_BUY_5, msg.M_PAY_SHOP_BUY_5],
  [msg.M_PAY_SHOP_INFO_6, msg.C_PAY_SHOP_BUY_6, msg.M_PAY_SHOP_BUY_6],
];

/** Of a payment in hundredths. */
const SCORE_SHARE = 10;

/** The goods with the purchases left of each. */
function start() {
  const goods = PAY_SHOP_GOODS.map((good) => ({ ...good, buy: good.id === SOLD_OUT_GOOD ? 0 : good.limit }));
  return { score: SCORE_AT_START, goods };
}

type State = ReturnType<typeof start>;

const push = (player: Player, [Info]: Copy, { score, goods }: State) =>
  player.send(Info.of({ score, itemList: goods, endTime: endOf(player) }));

/** Returns the good with all that was given, or nothing after telling the player why not. */
function buy(player: Player, state: State, id: number, times: number) {
  const good = state.goods.find((it) => it.id === id);
  if (!good || times < 1 || !areRunning(player)) {
    player.hint(SHOP_HINTS.notOffered);
    return undefined;
  }
  const cost = good.cost * times;
  if ((good.limit > 0 && good.buy < times) || state.score < cost) {
    player.hint(state.score < cost ? SHOP_HINTS.cannotPay : SHOP_HINTS.soldOut);
    return undefined;
  }
  const num = good.num * times;
  if (!give(player, [{ tid: good.tid, num }])) return undefined;
  state.score -= cost;
  if (good.limit > 0) good.buy -= times;
  return { ...good, num };
}

export const payShopRules = activityRule({
  name: 'pay-shops',
  copies: COPIES,
  start,
  push,
  requests: (copy, stateOf) => [
    on(copy[1], (player, { id, times }) => {
      const state = stateOf(player);
      const bought = buy(player, state, id.value, times.value);
      if (!bought) return;
      player.send(copy[2].of({ id, times, itemInfo: [bought] }));
      push(player, copy, state);
    }),
  ],
  paid(_player, state, { price }) {
    state.score += Math.floor(price / SCORE_SHARE);
  },
});
