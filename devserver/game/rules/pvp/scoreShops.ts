// The goods that a best rank in the arena or a contest score unlocks. Each is sold once.
import {
  C_ARENA_SHOP,
  C_ARENA_SHOP_BUY,
  C_WUDAO_SHOP,
  C_WUDAO_SHOP_BUY,
  M_ARENA_SHOP,
  M_ARENA_SHOP_BUY,
  M_WUDAO_SHOP,
  M_WUDAO_SHOP_BUY,
} from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { CONTEST_GOODS, HONOR_GOODS } from '../../../content/pvp/scoreShops';
import { on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { refuse, sell } from '../economy/sell';
import { standing } from './arenaLadder';
import { contestStanding } from './contestLadder';

type Goods = (typeof HONOR_GOODS)[number];

/**
 * Ids that a rich player has already bought at the start, so that sold-out goods show at once.
 */
const START = { honor: [3], contest: [2] };

const shops = slice((player) => ({
  honor: new Set(player.isRich ? START.honor : []),
  contest: new Set(player.isRich ? START.contest : []),
  /** The best contest score that the client knows. */
  toldScore: contestStanding(player).best,
}));

/**
 * The client's field is called itemNum, so num is taken out and sent under that name; the other
 * fields pass unchanged.
 */
const wire = (goods: readonly Goods[]) => goods.map(({ num, ...rest }) => ({ ...rest, itemNum: num }));

function pushHonorShop(player: Player): void {
  player.send(M_ARENA_SHOP.of({ shopInfo: wire(HONOR_GOODS), hadBuy: [...shops(player).honor] }));
}

function pushContestShop(player: Player): void {
  const { best } = contestStanding(player);
  // Must be stored on every push, or update would find the best score still above it and send the
  // shop again.
  shops(player).toldScore = best;
  player.send(M_WUDAO_SHOP.of({ myNum: best, shopInfo: wire(CONTEST_GOODS), hadBuy: [...shops(player).contest] }));
}

/**
 * The caller decides whether the goods are open, since ranks and scores compare in opposite
 * directions. The id is recorded after the sale succeeds, so a failed payment leaves the goods for
 * sale.
 */
function buy(player: Player, goods: Goods | undefined, isOpen: boolean, bought: Set<number>): boolean {
  if (!goods || !isOpen) return refuse(player, SHOP_HINTS.notOffered);
  if (bought.has(goods.id)) return refuse(player, SHOP_HINTS.soldOut);
  if (!sell(player, goods)) return false;
  bought.add(goods.id);
  return true;
}

export const scoreShopRules: Rules = {
  name: 'scoreShops',
  update(player) {
    // Compares with the last score sent, so a new best is pushed once and an equal or lower result
    // sends nothing.
    if (contestStanding(player).best > shops(player).toldScore) pushContestShop(player);
  },
  requests: [
    on(C_ARENA_SHOP, pushHonorShop),
    on(C_WUDAO_SHOP, pushContestShop),
    on(C_ARENA_SHOP_BUY, (player, { id }) => {
      const { best } = standing(player);
      const goods = HONOR_GOODS.find((each) => each.id === id.unsigned);
      // A lower rank is better: with a limit of 10, best 7 opens the goods, 11 does not, and
      // neither does 0, which is no rank. An unknown id counts as open here, but buy refuses it
      // for want of goods.
      const isOpen = !goods?.rankLimit || (best > 0 && best <= goods.rankLimit);
      if (buy(player, goods, isOpen, shops(player).honor)) player.send(M_ARENA_SHOP_BUY.of({ id }));
    }),
    on(C_WUDAO_SHOP_BUY, (player, { id }) => {
      const goods = CONTEST_GOODS.find((each) => each.id === id.unsigned);
      // Here higher is better: a limit of 500 opens at a best score of 500 or more.
      const isOpen = !goods?.rankLimit || contestStanding(player).best >= goods.rankLimit;
      if (buy(player, goods, isOpen, shops(player).contest)) player.send(M_WUDAO_SHOP_BUY.of({ id }));
    }),
  ],
};
