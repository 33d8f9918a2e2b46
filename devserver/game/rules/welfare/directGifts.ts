/*
 * Sells gifts that stay on offer for a limited number of hours. A payment only marks the gift as
 * bought and sends the list again; the award waits for the player's claim, which `claimOnce` gives
 * and notes. The same deadline governs both the sale and the claim.
 */
import {
  C_DIRECT_GIFT_AWARD,
  GiftSubType,
  M_DIRECT_GIFT_AWARD,
  M_DIRECT_GIFT_INFO,
  ReceiveState,
  RechargeType,
} from '#protocol';
import { DIRECT_GIFTS } from '../../../content/welfare/offers/goods';
import { on, type PayItem, type Rules, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { claimOnce } from './goals';

type Gift = (typeof DIRECT_GIFTS)[number];

/**
 * One starting time serves all the gifts, and each adds its own hours to it.
 */
const gifts = slice((player) => ({ since: player.clock.now, bought: new Set<number>(), claimed: new Set<number>() }));

/**
 * With `hours` at 24 and a start of 1,000, the gift ends at 1,000 + 86,400 = 87,400.
 */
const endOf = (player: Player, { hours }: Gift) => gifts(player).since + hours * 3600;
const isLive = (player: Player, gift: Gift) => endOf(player, gift) > player.clock.now;

function stateOf(player: Player, id: number): ReceiveState {
  // A claimed gift stays in `bought`, so the claim has to be asked first.
  if (gifts(player).claimed.has(id)) return ReceiveState.HasReceive;
  return gifts(player).bought.has(id) ? ReceiveState.CanReceive : ReceiveState.UnReceive;
}

function pushInfo(player: Player): void {
  const directGiftData = DIRECT_GIFTS.map((gift) => ({
    showLv: gift.id,
    state: stateOf(player, gift.id),
    endTime: endOf(player, gift),
    awardList: awardList(gift.award),
  }));
  player.send(M_DIRECT_GIFT_INFO.of({ directGiftData }));
}

const packOf = (gift: Gift): PayItem => ({
  id: `direct${gift.id}`,
  type: RechargeType.GIFT,
  subType: GiftSubType.DIRECTBUY,
  condition: gift.id,
  price: gift.price,
  // A gift is sold once per player, even while its time still runs.
  canBuy: (player) => isLive(player, gift) && !gifts(player).bought.has(gift.id),
});

function paid(player: Player, { subType, condition }: PayItem): void {
  // Payments for the items of other rules come through here too.
  if (subType !== GiftSubType.DIRECTBUY) return;
  gifts(player).bought.add(Number(condition));
  pushInfo(player);
}

function claim(player: Player, { showLv: { value: id } }: C_DIRECT_GIFT_AWARD): void {
  const { bought, claimed } = gifts(player);
  // Existing, bought and still live are tested together, so a failure of any one leaves no gift
  // and ends in the hint for an unearned award.
  const gift = DIRECT_GIFTS.find((it) => it.id === id && bought.has(id) && isLive(player, it));
  if (claimOnce(player, claimed, id, gift?.award)) player.send(M_DIRECT_GIFT_AWARD.of({ showLv: id }));
}

export const directGiftRules: Rules = {
  name: 'directGifts',
  login: pushInfo,
  midnight: pushInfo,
  payItems: DIRECT_GIFTS.map(packOf),
  paid,
  requests: [on(C_DIRECT_GIFT_AWARD, claim)],
};
