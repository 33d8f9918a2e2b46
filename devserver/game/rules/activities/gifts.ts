/*
 * Sells gifts and hands out their awards on a separate claim. Payment marks a purchase as paid,
 * the claim gives the award and counts it, and the state sent to the client is derived from those
 * two values. Weekly, monthly and holiday shelves share this path, with packs and holiday fitting
 * their differing messages to the common GiftCopy. The shelves also share one map of purchases per
 * player.
 */
import type { ReplyMessage, RequestClass, RequestMessage } from '#core/codec/index';
import * as msg from '#protocol';
import { GIFT_PACK_COPIES, HOLIDAY_COPIES } from '#protocol/activityCopies';
import { GIFT_SHELVES, type GiftShelf, type PaidGift } from '../../../content/activities/giftGoods';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { on, type PayItem, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { activityRule } from './copies';
import { areRunning } from './running';

/** What a player has bought of a gift. */
interface Purchases {
  /** Those whose award was claimed. */
  claimed: number;
  /** One is paid, and its award waits. */
  isPaid: boolean;
}

interface ListedGift {
  gift: PaidGift;
  state: msg.GiftState;
  hasBuy: number;
}

/** One shelf of gifts: its messages, and how they name things. */
interface GiftCopy<Claim extends RequestMessage = RequestMessage> {
  shelf: GiftShelf;
  claim: RequestClass<Claim>;
  idOf(claim: Claim): number;
  info(gifts: readonly ListedGift[]): ReplyMessage;
  granted(gift: PaidGift): ReplyMessage;
  /** Without it a hint is all that a refused claim gets. */
  refused?(id: number): ReplyMessage;
}

/**
 * Serves as both the payment id and the key in purchases, which lets paid find the entry. It
 * leaves out the shelf, so gift ids must differ across shelves too.
 */
const itemId = ({ id }: PaidGift) => `gift${id}`;

const purchases = slice(() => new Map<string, Purchases>());

function purchasesOf(player: Player, gift: PaidGift): Purchases {
  const known = purchases(player).get(itemId(gift)) ?? { claimed: 0, isPaid: false };
  // Stores a fresh entry as well, so that later changes to the returned object last and paid can
  // find it.
  purchases(player).set(itemId(gift), known);
  return known;
}

function stateOf(player: Player, gift: PaidGift): msg.GiftState {
  const { claimed, isPaid } = purchasesOf(player, gift);
  // A waiting award comes first. With maxBuy 2, the first claim leads back to UN_BUY and the
  // second to HAS_REC.
  if (isPaid) return msg.GiftState.HAS_BUY;
  return claimed < gift.maxBuy ? msg.GiftState.UN_BUY : msg.GiftState.HAS_REC;
}

const packs = (
  shelf: GiftShelf,
  { claim, reply }: Omit<(typeof GIFT_PACK_COPIES)['WEEK'], 'info'>,
  info: (list: ReturnType<typeof packOf>[]) => ReplyMessage,
): GiftCopy<msg.C_WEEK_GIFT_BAG_AWARD> => ({
  shelf,
  claim,
  // Text that is no number becomes NaN, which matches no gift, so the claim is refused.
  idOf: ({ id }) => Number(id),
  info: (gifts) => info(gifts.map(packOf)),
  granted: ({ id }) => reply.of({ result: 1, id: String(id) }),
  refused: (id) => reply.of({ result: 0, id: String(id) }),
});

const packOf = ({ gift: { id, name, price, maxBuy, award }, state, hasBuy }: ListedGift) => ({
  id: String(id),
  name,
  payCount: price,
  state,
  hasBuy,
  maxBuy,
  awardList: awardList(award),
});

const holiday = (
  shelf: GiftShelf,
  { info, claim, reply }: (typeof HOLIDAY_COPIES)['NATIONAL_DAY']['gift'],
): GiftCopy<msg.C_NATIONAL_DAY_GIFT_GAIN> => ({
  shelf,
  claim,
  idOf: ({ id }) => id.value,
  // This message carries a hundredth of the stored price, so 600 goes out as 6, while packs send
  // it unchanged.
  info: (gifts) =>
    info.of({
      infoList: gifts.map(({ gift: { id, name, price, maxBuy, award }, state, hasBuy }) => ({
        id,
        name,
        price: price / 100,
        awards: awardList(award),
        state,
        totalLimit: maxBuy,
        totalHadExchange: hasBuy,
      })),
    }),
  granted: ({ id, award }) => reply.of({ id, awardList: awardList(award) }),
});

const { WEEK, MONTH } = GIFT_PACK_COPIES;
const COPIES: readonly GiftCopy[] = [
  packs(GIFT_SHELVES.week, WEEK, (weekGiftBagList) => WEEK.info.of({ weekGiftBagList })),
  packs(GIFT_SHELVES.month, MONTH, (monthGiftBagList) => MONTH.info.of({ monthGiftBagList })),
  holiday(GIFT_SHELVES.national, HOLIDAY_COPIES.NATIONAL_DAY.gift),
  holiday(GIFT_SHELVES.doubleTwelve, HOLIDAY_COPIES.DOUBLE_TWELVE.gift),
];

function claim(player: Player, copy: GiftCopy, id: number): void {
  const gift = copy.shelf.gifts.find((it) => it.id === id);
  // Stays undefined for an id that is not on this shelf, which ends in the same refusal as an
  // unpaid gift.
  const held = gift && purchasesOf(player, gift);
  if (!gift || !held?.isPaid) {
    if (copy.refused) player.send(copy.refused(id));
    else player.hint(CLAIM_HINTS.notEarned);
  } else if (give(player, gift.award)) {
    // Reached only once the award was given; if give fails, the gift stays paid and can be claimed
    // later.
    held.isPaid = false;
    held.claimed++;
    player.send(copy.granted(gift));
  } else if (copy.refused) player.send(copy.refused(id));
}

const packsOf = ({ subType, gifts }: GiftShelf): PayItem[] =>
  gifts.map((gift) => ({
    id: itemId(gift),
    type: msg.RechargeType.GIFT,
    subType,
    condition: gift.id,
    price: gift.price,
    // A gift cannot be bought again while its award waits, because isPaid can record just one
    // purchase.
    canBuy: (player) => areRunning(player) && stateOf(player, gift) === msg.GiftState.UN_BUY,
  }));

export const giftRules: Rules = {
  ...activityRule({
    name: 'paidGifts',
    copies: COPIES,
    start: purchases,
    push(player, copy) {
      const listed = copy.shelf.gifts.map((gift) => ({
        gift,
        state: stateOf(player, gift),
        hasBuy: purchasesOf(player, gift).claimed,
      }));
      player.send(copy.info(listed));
    },
    paid(_, bought, { id }) {
      // Ids without an entry in the map are ignored.
      const gift = bought.get(id);
      if (gift) gift.isPaid = true;
    },
    requests: (copy) => [on(copy.claim, (player, request) => claim(player, copy, copy.idOf(request)))],
  }),
  payItems: Object.values(GIFT_SHELVES).flatMap(packsOf),
};
