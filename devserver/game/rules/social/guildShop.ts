import { C_GUILD_SHOP, C_GUILD_SHOP_BUY, M_GUILD_SHOP, M_GUILD_SHOP_BUY } from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { guildGoods } from '../../../content/social/guildShop';
import { daily, on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { guildOf } from '../../people';
import { exceeds, refuse, sell, Tally } from '../economy/sell';

const today = daily(() => new Tally());

function buy(player: Player, id: number, count: number): boolean {
  const goods = guildGoods.find((it) => it.id === id);
  const level = guildOf(player)?.level ?? 0;
  if (!goods || level < Math.max(goods.stepTowerLvl, 1)) return refuse(player, SHOP_HINTS.notOffered);
  if (exceeds(goods.dayCount, today(player).of(id), count)) return refuse(player, SHOP_HINTS.soldOut);
  if (!sell(player, goods, count)) return false;
  today(player).add(id, count);
  return true;
}

export const guildShopRules: Rules = {
  name: 'guildShop',
  requests: [
    on(C_GUILD_SHOP, (player) => {
      const shopInfo = guildGoods.map((goods) => ({ ...goods, todayBuy: today(player).of(goods.id), sort: goods.id }));
      player.send(M_GUILD_SHOP.of({ shopInfo }));
    }),
    on(C_GUILD_SHOP_BUY, (player, { id: { value: id }, num: { value: num } }) => {
      if (buy(player, id, num)) player.send(M_GUILD_SHOP_BUY.of({ id, num }));
    }),
  ],
};
