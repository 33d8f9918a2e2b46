/*
 * Runs the stores whose goods are drawn at random for each player. One daily list holds for every
 * store its goods, the tally of purchases and the refreshes left; login, midnight, purchases and
 * refreshes all work on it. A refresh is paid for first, then draws new goods and a new tally into
 * the same store object, and the client gets the reply followed by the goods.
 */
import {
  C_REFRESH_STORE,
  C_STORE_BUY,
  M_REFRESH_STORE,
  M_STORE_BUY,
  M_STORE_DATA,
  M_STORE_REFRESH_CONFIG,
  StoreRefreshType,
} from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { stores } from '../../../content/economy/stores';
import { daily, on, type Rules } from '../../feature';
import { take } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { exceeds, refuse, sell, Tally } from './sell';

const REFRESHES_A_DAY = 10;
const FREE_A_DAY = 2;
const REFRESH_GOLD = 20;
const GOODS_SHOWN = 6;
const DAY_SECONDS = 24 * 3600;

type StoreRow = (typeof stores)[number];

/**
 * Strikes random goods until six are left; a pool of six or fewer is offered whole. Goods in
 * `always` are passed over and the draw repeated, so a store may name at most six there or the
 * loop would never end.
 */
function roll(player: Player, { pool, always }: StoreRow) {
  const goods = [...pool];
  while (goods.length > GOODS_SHOWN) {
    const index = player.random.between(0, goods.length - 1);
    if (!always.includes(goods[index].id)) goods.splice(index, 1);
  }
  return { goods, bought: new Tally() };
}

/**
 * The row is spread in whole, so `pool` and `always` stay on the store and a refresh can roll from
 * it again.
 */
const storesOf = daily((player) =>
  stores.map((row) => ({ ...row, ...roll(player, row), todayLeft: REFRESHES_A_DAY, freeLeft: FREE_A_DAY })),
);
type Store = ReturnType<typeof storesOf>[number];

const storeOf = (player: Player, type: number) => storesOf(player).find((store) => store.type === type);

function pushGoods(player: Player, { type, goods, bought }: Store): void {
  const storeInfoList = goods.map((it) => ({ ...it, itemNum: it.num, sort: it.id, buyTimes: bought.of(it.id) }));
  player.send(M_STORE_DATA.of({ type, storeInfoList }));
}

function pushStores(player: Player): void {
  const endTime = player.clock.startOfDay + DAY_SECONDS;
  const storeRefreshConfig = storesOf(player).map((store) => {
    return { ...store, refreshCostGold: store.takesGold ? REFRESH_GOLD : 0, endTime };
  });
  player.send(M_STORE_REFRESH_CONFIG.of({ storeRefreshConfig }));
  for (const store of storesOf(player)) pushGoods(player, store);
}

/**
 * The purchase is tallied only after `sell` succeeds, so a failed payment uses up none of the
 * limit.
 */
function buy(player: Player, store: Store | undefined, id: number, count: number): boolean {
  const goods = store?.goods.find((it) => it.id === id);
  if (!store || !goods) return refuse(player, SHOP_HINTS.notOffered);
  if (exceeds(goods.buyLimit, store.bought.of(id), count)) return refuse(player, SHOP_HINTS.soldOut);
  if (!sell(player, goods, count)) return false;
  store.bought.add(id, count);
  return true;
}

/** The client counts a free refresh off at every reply, so none may be paid for while one is left. */
function payForRefresh(player: Player, store: Store, kind: number): boolean {
  // With none left, a request of kind `FREE` matches neither line below and is refused.
  if (store.freeLeft > 0) return kind === StoreRefreshType.FREE;
  if (kind === StoreRefreshType.ITEM) return take(player, [{ tid: store.refreshItem, num: store.refreshItemNum }]);
  return kind === StoreRefreshType.GOLD && store.takesGold && pay(player, { goldCoin: REFRESH_GOLD });
}

function refresh(player: Player, storeType: number, refreshType: number): void {
  const store = storeOf(player, storeType);
  // Payment stands last because it takes something: an unknown store or a used-up day must be
  // refused before that.
  if (!store || store.todayLeft === 0 || !payForRefresh(player, store, refreshType)) {
    player.hint(SHOP_HINTS.noRefresh);
    return;
  }
  // The third refresh of a day goes from 8 and 0 left to 7 and 0, the free count being held at 0.
  Object.assign(store, roll(player, store), {
    todayLeft: store.todayLeft - 1,
    freeLeft: Math.max(store.freeLeft - 1, 0),
  });
  player.send(M_REFRESH_STORE.of({ storeType, refreshType }));
  pushGoods(player, store);
}

export const storeRules: Rules = {
  name: 'stores',
  login: pushStores,
  midnight: pushStores,
  requests: [
    on(C_REFRESH_STORE, (player, { storeType, refreshType }) => refresh(player, storeType.value, refreshType.value)),
    on(C_STORE_BUY, (player, { storeType: { value: storeType }, storeId, num: { value: num } }) => {
      if (buy(player, storeOf(player, storeType), storeId, num))
        player.send(M_STORE_BUY.of({ storeType, storeId, num }));
    }),
  ],
};
