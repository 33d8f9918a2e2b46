/*
 * Sells equipment from a selection that is drawn at random for each player, one goods from each
 * shelf. A refresh draws a new selection, adds a blessing towards the mall's level and lengthens a
 * cool-down, which gold can clear a few times a day. Each successful action changes the player's
 * state first, then pushes the whole mall, and the reply to the request follows. A refusal gives a
 * hint and leaves the state alone.
 */
import {
  C_CLEAR_CD,
  C_EQUIP_SHOP,
  C_EQUIP_SHOP_BUY,
  C_REFRESH_EQUIP_SHOP,
  M_CLEAR_CD,
  M_EQUIP_SHOP,
  M_EQUIP_SHOP_BUY,
  M_REFRESH_EQUIP_SHOP,
} from '#protocol';
import { equipShelves } from '../../../content/economy/equipGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { daily, on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { exceeds, refuse, sell, Tally } from './sell';

const HOUR = 3600;
const REFRESH_SECONDS = 4 * HOUR;
const LOCK_SECONDS = 10 * HOUR;
const CLEAR_GOLD = 50;
const CLEARINGS_A_DAY = 3;
const BLESSINGS_A_LEVEL = 10;
/** Orange. */
const GOOD_COLOR = 5;

/**
 * The tally belongs to the selection, so a refresh also starts the purchase counts anew.
 */
const roll = ({ random }: Player) => ({
  goods: equipShelves.map((shelf) => shelf[random.between(0, shelf.length - 1)]),
  bought: new Tally(),
});

const mall = slice((player) => ({ ...roll(player), blessings: 0, cdEndTime: 0 }));
const today = daily(() => ({ clearings: CLEARINGS_A_DAY }));

function pushMall(player: Player): void {
  // The level follows from the blessings: 23 of them show as level 3 with 3 of 10 towards the
  // next.
  const { goods, bought, blessings, cdEndTime } = mall(player);
  player.send(
    M_EQUIP_SHOP.of({
      level: 1 + Math.floor(blessings / BLESSINGS_A_LEVEL),
      blessNum: blessings % BLESSINGS_A_LEVEL,
      blessMax: BLESSINGS_A_LEVEL,
      cdEndTime,
      clearCdCost: CLEAR_GOLD,
      leftClearTimes: today(player).clearings,
      colorLimit: GOOD_COLOR,
      itemList: goods.map((it, sort) => ({
        ...it,
        itemNum: it.num,
        ylPrice: it.price,
        sort,
        buyCount: bought.of(it.id),
      })),
    }),
  );
}

function refresh(player: Player): boolean {
  const state = mall(player);
  const { now } = player.clock;
  // What counts is the time still to run, so refreshes in a row leave 4, 8 and then 12 hours, and
  // the fourth is refused. With just under 10 hours left a refresh is still granted.
  if (state.cdEndTime - now >= LOCK_SECONDS) return refuse(player, SHOP_HINTS.coolingDown);
  const cdEndTime = Math.max(state.cdEndTime, now) + REFRESH_SECONDS;
  Object.assign(state, roll(player), { cdEndTime, blessings: state.blessings + 1 });
  pushMall(player);
  return true;
}

function clear(player: Player): boolean {
  if (mall(player).cdEndTime <= player.clock.now) return refuse(player, SHOP_HINTS.nothingToClear);
  if (today(player).clearings === 0) return refuse(player, SHOP_HINTS.noClearingLeft);
  // Payment is the last check, so a player with no cool-down or no clearing left is not charged.
  if (!pay(player, { goldCoin: CLEAR_GOLD })) return refuse(player, SHOP_HINTS.cannotPay);
  today(player).clearings--;
  mall(player).cdEndTime = 0;
  pushMall(player);
  return true;
}

function buy(player: Player, id: number): boolean {
  const { goods: offered, bought } = mall(player);
  const goods = offered.find((it) => it.id === id);
  if (!goods) return refuse(player, SHOP_HINTS.notOffered);
  if (exceeds(goods.buyLimit, bought.of(id), 1)) return refuse(player, SHOP_HINTS.soldOut);
  if (!sell(player, goods)) return false;
  // Counted only after `sell` has succeeded, so a failed purchase does not use up the limit.
  bought.add(id);
  pushMall(player);
  return true;
}

export const equipMallRules: Rules = {
  name: 'equipMall',
  login: pushMall,
  midnight: pushMall,
  requests: [
    on(C_EQUIP_SHOP, pushMall),
    on(C_REFRESH_EQUIP_SHOP, (player) => player.send(M_REFRESH_EQUIP_SHOP.of({ result: Number(refresh(player)) }))),
    on(C_CLEAR_CD, (player) => player.send(M_CLEAR_CD.of({ result: Number(clear(player)) }))),
    on(C_EQUIP_SHOP_BUY, (player, { id: { value: id } }) => {
      if (buy(player, id)) player.send(M_EQUIP_SHOP_BUY.of({ id }));
    }),
  ],
};
