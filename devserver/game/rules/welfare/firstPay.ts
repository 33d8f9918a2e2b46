/*
 * Runs three offers tied to payments: awards spread over the days after a lifetime sum is reached,
 * tiers by lifetime sum, and one award for having paid today. A payment first notes which targets
 * are now met and then sends all three panels. Claims are recorded by `claimOnce`, in lasting sets
 * for the first two offers and in a daily set for the third.
 */
import {
  C_FIRST_PAY_AWARD,
  C_GAIN_DAILY_FIRST_PAY_AWARD,
  C_GAIN_DOUBLE_FIRST_PAY_AWARD,
  FirstPayState,
  M_DAILY_FIRST_PAY,
  M_DOUBLE_FIRST_PAY_PANEL,
  M_FIRST_PAY_AWARD,
  M_FIRST_PAY_PANEL,
  M_GAIN_DOUBLE_FIRST_PAY_AWARD,
} from '#protocol';
import { DAILY_FIRST_PAY, DOUBLE_FIRST_PAY, FIRST_PAY_TIERS } from '../../../content/welfare/offers/goods';
import { daily, on, type Rules, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { paidEver, paidToday } from '../../recharge';
import { claimOnce } from './goals';

const DAY = 86_400;
/** The daily first pay has this one award. */
const DAILY_ID = 1;

/** `reachedOn` is the midnight before the target was reached; `claimed` holds days, counted from 1. */
const doubles = slice(() => DOUBLE_FIRST_PAY.map((offer) => ({ ...offer, reachedOn: 0, claimed: new Set<number>() })));
type Offer = ReturnType<typeof doubles>[number];
const claimedTiers = slice(() => new Set<number>());
const claimedToday = daily(() => new Set<number>());

function stateOf(isClaimed: boolean, isDue: boolean): FirstPayState {
  // Claimed wins over due, since the condition for an award usually still holds after it is taken.
  if (isClaimed) return FirstPayState.HasRec;
  return isDue ? FirstPayState.CanRec : FirstPayState.UnReach;
}

/** 0 before the target is reached. Rounded, for a day on which the clocks change. */
const dayOf = ({ clock }: Player, { reachedOn, days }: Offer) =>
  reachedOn && Math.min(days.length, Math.round((clock.startOfDay - reachedOn) / DAY) + 1);

function pushDouble(player: Player): void {
  // Each offer becomes one entry per day. When `dayOf` gives 2, the indexes 0 and 1 are below it
  // and due, while index 2 is not reached yet.
  const infoList = doubles(player).flatMap((offer) =>
    offer.days.map((award, index) => ({
      id: offer.id,
      awardId: index + 1,
      dayIndex: index + 1,
      dayNow: dayOf(player, offer),
      state: stateOf(offer.claimed.has(index + 1), index < dayOf(player, offer)),
      targetNum: offer.target,
      award: awardList(award),
    })),
  );
  player.send(M_DOUBLE_FIRST_PAY_PANEL.of({ payAcc: paidEver(player), infoList }));
}

function pushTiers(player: Player): void {
  const totalPay = paidEver(player);
  // A tier's id times 100 is the sum that it asks for: tier 30 needs 3,000.
  const firstPayInfo = FIRST_PAY_TIERS.map(({ id, generalId, award }) => ({
    dangwei: id,
    generalId,
    awardList: awardList(award),
    awardState: stateOf(claimedTiers(player).has(id), totalPay >= id * 100),
    totalPay,
  }));
  player.send(M_FIRST_PAY_PANEL.of({ firstPayInfo }));
}

function pushDaily(player: Player): void {
  const state = stateOf(claimedToday(player).has(DAILY_ID), paidToday(player) > 0);
  player.send(M_DAILY_FIRST_PAY.of({ state, award: awardList(DAILY_FIRST_PAY) }));
}

function pushAll(player: Player): void {
  pushDouble(player);
  pushTiers(player);
  pushDaily(player);
}

function paid(player: Player): void {
  // `||=` writes only while `reachedOn` is 0, so later payments do not restart the days. As it
  // holds a midnight, `dayOf` gives 1 on the day itself and, one midnight later, 86,400 / 86,400 +
  // 1 = 2.
  for (const offer of doubles(player))
    if (paidEver(player) >= offer.target) offer.reachedOn ||= player.clock.startOfDay;
  // Sent after the loop, so that a target met by this payment already shows its first day as due.
  pushAll(player);
}

function claimDay(player: Player, { id }: C_GAIN_DOUBLE_FIRST_PAY_AWARD): void {
  const offer = doubles(player).find((it) => it.id === id.value);
  // The request names only the offer, and days are claimed in order, so the size of the set gives
  // the next one: with days 1 and 2 taken it is 3. If `dayOf` is still 2, no award is found. After
  // the last day the same test refuses, as `dayOf` never exceeds the number of days.
  const day = (offer?.claimed.size ?? 0) + 1;
  const award = offer && day <= dayOf(player, offer) ? offer.days[day - 1] : undefined;
  // An unknown offer skips `claimOnce`, so the player gets result 0 without a hint.
  if (offer && claimOnce(player, offer.claimed, day, award) && award) {
    player.send(M_GAIN_DOUBLE_FIRST_PAY_AWARD.of({ result: 1, award: awardList(award) }));
    pushDouble(player);
  } else player.send(M_GAIN_DOUBLE_FIRST_PAY_AWARD.of({ result: 0 }));
}

function claimTier(player: Player, { dangwei: { value: id } }: C_FIRST_PAY_AWARD): void {
  const claimed = claimedTiers(player);
  // The first unclaimed tier in the order of the table is the only one that can be taken. A higher
  // tier is refused, though its sum is reached, until those before it are claimed.
  const lowest = FIRST_PAY_TIERS.find((tier) => !claimed.has(tier.id));
  const award = lowest?.id === id && paidEver(player) >= id * 100 ? lowest.award : undefined;
  if (claimOnce(player, claimed, id, award)) player.send(M_FIRST_PAY_AWARD.of({ dangwei: id }));
}

function claimDaily(player: Player): void {
  const award = paidToday(player) > 0 ? DAILY_FIRST_PAY : undefined;
  // This claim has no reply of its own; the panel with its new state tells the client.
  if (claimOnce(player, claimedToday(player), DAILY_ID, award)) pushDaily(player);
}

/** The double gift, the tiered gift and the daily first pay. */
export const firstPayRules: Rules = {
  name: 'firstPay',
  login: pushAll,
  midnight: pushAll,
  paid,
  requests: [
    on(C_GAIN_DOUBLE_FIRST_PAY_AWARD, claimDay),
    on(C_FIRST_PAY_AWARD, claimTier),
    on(C_GAIN_DAILY_FIRST_PAY_AWARD, claimDaily),
  ],
};
