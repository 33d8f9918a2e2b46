/*
 * Sells a fixed list of goods that open with the player's crusade chapter. One daily tally serves
 * both the list sent to the client and the limits in `sellDaily`, and a purchase is confirmed only
 * if it went through.
 */
import { C_STEP_TOWER_SHOP, C_STEP_TOWER_SHOP_BUY, M_STEP_TOWER_SHOP, M_STEP_TOWER_SHOP_BUY } from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { towerGoods } from '../../../content/economy/towerGoods';
import { daily, on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { crusadeChapterOf } from '../dungeons/chapters';
import { dailyList, refuse, sellDaily, Tally } from './sell';

const today = daily(() => new Tally());

function pushGoods(player: Player): void {
  player.send(M_STEP_TOWER_SHOP.of({ shopInfo: dailyList(today(player), towerGoods) }));
}

function buy(player: Player, id: number, count: number): boolean {
  const goods = towerGoods.find((it) => it.id === id);
  // Goods of level 5 need chapter 5 or higher; below that they are refused just like an unknown
  // id.
  if (!goods || goods.stepTowerLvl > crusadeChapterOf(player)) return refuse(player, SHOP_HINTS.notOffered);
  return sellDaily(player, today(player), goods, count);
}

export const towerMallRules: Rules = {
  name: 'towerMall',
  // Step-up asks for prices before the tower page was ever seen.
  login: pushGoods,
  midnight: pushGoods,
  requests: [
    on(C_STEP_TOWER_SHOP, pushGoods),
    on(C_STEP_TOWER_SHOP_BUY, (player, { id: { value: id }, num: { value: num } }) => {
      if (buy(player, id, num)) player.send(M_STEP_TOWER_SHOP_BUY.of({ id, num }));
    }),
  ],
};
