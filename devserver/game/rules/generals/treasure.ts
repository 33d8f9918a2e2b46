/*
 * Raises a player's treasure step by step in exchange for material. An upgrade request looks up
 * the row of the current step, has takeMaterial collect the cost, and adds experience only when no
 * refusal came back. The state is sent whenever the client asks for it and after each successful
 * upgrade, ahead of the result message.
 */
import {
  C_PLAYER_TREASURE_DATA,
  C_TREASURE_UPGRADE,
  M_TREASURE_UPGRADE,
  M_UPDATE_PLAYER_TREASURE,
  MallConst,
  MoneyType,
} from '#protocol';
import { mallGoods } from '../../../content/economy/mallGoods';
import { ACCOUNT_HINTS, TREASURE_GAIN, treasureRows } from '../../../content/generals/accountTables';
import { on, type Rules, slice } from '../../feature';
import { BAG_HINTS, canAfford, countOf, give, hasRoomFor } from '../../inventory';
import type { Player } from '../../Player';
import { tidOfMoneyType } from '../../wallet';
import { charge, type Refusal } from './roster';

const treasure = slice(() => ({ step: 1, stepExp: 0 }));

function pushState(player: Player): void {
  const state = treasure(player);
  player.send(M_UPDATE_PLAYER_TREASURE.of({ ...state, attrList: treasureRows[state.step]?.treasure_attr }));
}

/** Takes the material; with `mayBuy` it first buys whole packs for what is missing, and the rest of them stays. */
function takeMaterial(player: Player, tid: number, count: number, mayBuy: boolean): Refusal {
  const missing = count - countOf(player, tid);
  const goods = mallGoods.find((it) => it.type === MallConst.VIEW_PAGE_GOLD && it.itemTid === tid);
  // Without a shortage, without leave to buy or without a matching offer, the outcome is left to
  // charge.
  if (missing <= 0 || !mayBuy || !goods) return charge(player, [tid, count]);
  // Packs are rounded up: with 7 missing and packs of 5, two packs are bought and 3 pieces are
  // left over.
  const packs = Math.ceil(missing / goods.num);
  const price = { tid: tidOfMoneyType(MoneyType.GOLD_COIN), num: packs * goods.price };
  const bought = [{ tid, num: packs * goods.num }];
  // Both checks stand before give, so a refusal here leaves bag and gold as they were.
  if (!canAfford(player, [price])) return BAG_HINTS.notEnough;
  if (!hasRoomFor(player, bought)) return BAG_HINTS.full;
  give(player, bought);
  return charge(player, [tid, count], [price.tid, price.num]);
}

function upgrade(player: Player, mayBuy: boolean): Refusal {
  const state = treasure(player);
  const row = treasureRows[state.step];
  // The last step has a row but no successor, so it is refused before any material is taken.
  if (!row || !treasureRows[state.step + 1]) return ACCOUNT_HINTS.atTop;
  const refusal = takeMaterial(player, row.material_tid, row.material_num, mayBuy);
  if (refusal) return refusal;
  state.stepExp += TREASURE_GAIN;
  // Surplus experience carries over, and one upgrade climbs a single step at most: if 100 is
  // needed and the gain lifts 95 to 105, the next step starts at 5.
  if (state.stepExp >= row.step_exp) {
    state.stepExp -= row.step_exp;
    state.step++;
  }
  pushState(player);
}

export const treasureRules: Rules = {
  name: 'treasure',
  requests: [
    on(C_PLAYER_TREASURE_DATA, pushState),
    on(C_TREASURE_UPGRADE, (player, { autoBuy }) => {
      const refusal = upgrade(player, autoBuy.value === 1);
      if (refusal) player.hint(refusal);
      // A refused request is answered too, with result 0 after the hint; success gives 1.
      player.send(M_TREASURE_UPGRADE.of({ result: Number(!refusal) }));
    }),
  ],
};
