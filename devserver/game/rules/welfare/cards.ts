/*
 * Sells cards that run for a number of days and hands out their awards. A payment stores the buy
 * time, and the end, the state and whether the card is on sale are all derived from it. Cards in
 * `BONUSES` then wait for the player's claim, while the others are activated by the payment
 * itself. The month card has a daily award besides, noted in a set of the day. `update` forgets
 * the cards that have ended and sends both panels again.
 */
import {
  C_GET_PRIVILEGE_AWARD,
  C_MONTH_CARD_AWARD,
  GiftSubType,
  M_MONTH_CARD_AWARD,
  M_MONTH_CARD_PANEL,
  M_PRIVILEGE_AWARD,
  M_PRIVILEGE_PANEL,
  M_RETURN_PRIVILEGE_BUY,
  PRIVILEGE_STATE,
  PRIVILEGE_TYPE,
  RechargeType,
} from '#protocol';
import { MASTER_GIFT, MONTH_CARD, MONTHCARD_GIFT, privilegeRows } from '../../../content/welfare/offers/goods';
import { daily, on, type PayItem, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { privilegeEnds } from '../../privileges';
import { claimOnce } from './goals';
import { packageOf } from './packages';

const DAY = 86_400;
const TYPES = Object.values(PRIVILEGE_TYPE);
/** The cards that a claim makes active, with the package that it gives besides their own. */
const BONUSES: Partial<Record<number, number>> = {
  [PRIVILEGE_TYPE.MASTER]: MASTER_GIFT,
  [PRIVILEGE_TYPE.MONTHCARD]: MONTHCARD_GIFT,
};

/** When each card was bought, and which of them have handed out their awards. The month card is that of its type. */
const cards = slice(() => ({ buyTimes: new Map<PRIVILEGE_TYPE, number>(), claimed: new Set<number>() }));
/**
 * Holds the month card's type once its daily award is taken, and nothing else.
 */
const claimedToday = daily(() => new Set<number>());

const buyTimeOf = (player: Player, type: PRIVILEGE_TYPE) => cards(player).buyTimes.get(type) ?? 0;

function endOf(player: Player, type: PRIVILEGE_TYPE): number {
  const buyTime = buyTimeOf(player, type);
  // A buy time of 0 stays 0, so a card that was not bought has no end. One bought at 1,000,000
  // with a `day` of 30 ends at 1,000,000 + 2,592,000 = 3,592,000.
  return buyTime && buyTime + privilegeRows[type].day * DAY;
}

/**
 * In the very second of its end a card is already over.
 */
const isRunning = (player: Player, type: PRIVILEGE_TYPE) => endOf(player, type) > player.clock.now;

function stateOf(player: Player, type: PRIVILEGE_TYPE): PRIVILEGE_STATE {
  // This has to come first: `claimed` keeps its entry after a card ends, and would show the ended
  // card as active.
  if (!isRunning(player, type)) return PRIVILEGE_STATE.UN_BUY;
  return cards(player).claimed.has(type) ? PRIVILEGE_STATE.ACTIVE : PRIVILEGE_STATE.HAS_BUY;
}

/**
 * The key is the item object itself. The rules offer these same keys for sale and `paid` looks
 * them up by identity, so a copy of an item would not be found.
 */
const packs = new Map(
  TYPES.map((type): [PayItem, PRIVILEGE_TYPE] => {
    const kind =
      type === PRIVILEGE_TYPE.MONTHCARD
        ? { id: 'monthCard', type: RechargeType.MONTH_CARD }
        : { id: `privilege${type}`, type: RechargeType.GIFT, subType: GiftSubType.PRIVILEGE, condition: type };
    // A running card cannot be bought again, so a purchase never has to extend one.
    return [{ ...kind, price: privilegeRows[type].target, canBuy: (player) => !isRunning(player, type) }, type];
  }),
);

function pushPrivileges(player: Player): void {
  const privilegeList = TYPES.map((type) => ({ type, state: stateOf(player, type), endBuyTime: endOf(player, type) }));
  player.send(M_PRIVILEGE_PANEL.of({ privilegeList }));
}

function pushMonthCard(player: Player): void {
  const { MONTHCARD } = PRIVILEGE_TYPE;
  player.send(
    M_MONTH_CARD_PANEL.of({
      buyTime: isRunning(player, MONTHCARD) ? buyTimeOf(player, MONTHCARD) : 0,
      isAward: Number(claimedToday(player).has(MONTHCARD)),
      firstAward: awardList(MONTH_CARD.firstAward),
      dailyAward: awardList(MONTH_CARD.dailyAward),
    }),
  );
}

function pushAll(player: Player): void {
  pushPrivileges(player);
  pushMonthCard(player);
}

/** Gives the card's awards and puts it into effect. */
function activate(player: Player, type: PRIVILEGE_TYPE): boolean {
  const bonus = BONUSES[type];
  // Both packages are joined into one award, so that `claimOnce` gives and notes them together.
  const award = [...packageOf(privilegeRows[type].awards), ...(bonus ? packageOf(bonus) : [])];
  if (!claimOnce(player, cards(player).claimed, type, isRunning(player, type) ? award : undefined)) return false;
  // The end counts from the purchase, not from the claim: a card of 30 days that is claimed 5 days
  // late has 25 left. Until this line runs, a paid card is not entered among the player's
  // privileges.
  privilegeEnds(player).set(type, endOf(player, type));
  return true;
}

function paid(player: Player, item: PayItem): void {
  const type = packs.get(item);
  // Payments for the items of other rules arrive here as well.
  if (!type) return;
  cards(player).buyTimes.set(type, player.clock.now);
  // The buy time and this reset must both precede `activate`, which needs a running card and
  // refuses a type that is still noted as claimed from an earlier purchase.
  cards(player).claimed.delete(type);
  // If there is no room for the awards, the card stays in the state HAS_BUY and can still be
  // claimed by request.
  if (!BONUSES[type]) activate(player, type);
  if (type === PRIVILEGE_TYPE.MONTHCARD) {
    // A card renewed on the day when the old one's daily award was taken gives that award once
    // more.
    claimedToday(player).clear();
    give(player, MONTH_CARD.firstAward);
    pushMonthCard(player);
  }
  player.send(M_RETURN_PRIVILEGE_BUY.of({ result: 1, type }));
  pushPrivileges(player);
}

function update(player: Player): void {
  const { buyTimes } = cards(player);
  const ended = [...buyTimes.keys()].filter((type) => !isRunning(player, type));
  // Without a buy time the card no longer counts as ended, so the panels go out once and not on
  // every update.
  for (const type of ended) buyTimes.delete(type);
  if (ended.length > 0) pushAll(player);
}

function claimCard(player: Player, request: C_GET_PRIVILEGE_AWARD): void {
  // A type that is not in the list gets result 0 alone, as `claimOnce` and its hint are not
  // reached.
  const type = TYPES.find((known) => known === request.type);
  const isGranted = type !== undefined && activate(player, type);
  player.send(M_PRIVILEGE_AWARD.of({ result: Number(isGranted), type: request.type }));
  if (isGranted) pushPrivileges(player);
}

function claimDay(player: Player): void {
  const { MONTHCARD } = PRIVILEGE_TYPE;
  const { dailyAward } = MONTH_CARD;
  // On a refusal the hint comes from `claimOnce`, and the reply with result 0 follows it.
  if (claimOnce(player, claimedToday(player), MONTHCARD, isRunning(player, MONTHCARD) ? dailyAward : undefined)) {
    player.send(M_MONTH_CARD_AWARD.of({ result: 1, awardList: awardList(dailyAward) }));
    pushMonthCard(player);
  } else player.send(M_MONTH_CARD_AWARD.of({ result: 0 }));
}

/** The privilege cards. One payment starts both the month card and the privilege of that name. */
export const cardRules: Rules = {
  name: 'cards',
  login: pushAll,
  midnight: pushAll,
  update,
  payItems: [...packs.keys()],
  paid,
  requests: [on(C_GET_PRIVILEGE_AWARD, claimCard), on(C_MONTH_CARD_AWARD, claimDay)],
};
