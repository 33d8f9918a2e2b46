/*
 * Offers the guild's goods to a player and sells them within daily limits. The list and the
 * purchase both use the same Tally for the day, and a purchase must pass the check of the guild's
 * level before sellDaily handles it.
 */
import { C_GUILD_SHOP, C_GUILD_SHOP_BUY, M_GUILD_SHOP, M_GUILD_SHOP_BUY } from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { guildGoods } from '../../../content/social/guildShop';
import { daily, on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { guildOf } from '../../people';
import { dailyList, refuse, sellDaily, Tally } from '../economy/sell';

const today = daily(() => new Tally());

function buy(player: Player, id: number, count: number): boolean {
  const goods = guildGoods.find((it) => it.id === id);
  // Without a guild the level is 0, and the floor of 1 below keeps even goods with a stepTowerLvl
  // of 0 from him.
  const level = guildOf(player)?.level ?? 0;
  if (!goods || level < Math.max(goods.stepTowerLvl, 1)) return refuse(player, SHOP_HINTS.notOffered);
  return sellDaily(player, today(player), goods, count);
}

export const guildShopRules: Rules = {
  name: 'guildShop',
  requests: [
    on(C_GUILD_SHOP, (player) => player.send(M_GUILD_SHOP.of({ shopInfo: dailyList(today(player), guildGoods) }))),
    on(C_GUILD_SHOP_BUY, (player, { id: { value: id }, num: { value: num } }) => {
      if (buy(player, id, num)) player.send(M_GUILD_SHOP_BUY.of({ id, num }));
    }),
  ],
};
