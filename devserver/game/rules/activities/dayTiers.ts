/*
 * Gives awards for the number of days with a payment. All copies read the same day count and tier
 * table, while each keeps its own set of claimed tier ids for each player. activityRule does the
 * pushing at login, midnight and payment; only a claim pushes by itself.
 */
import * as msg from '#protocol';
import { HOLIDAY_COPIES, TOTAL_DAY_PAY_COPIES } from '#protocol/activityCopies';
import { DAY_TIERS, DAYS_AT_START } from '../../../content/activities/dayTiers';
import { on } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { payDaysOf } from '../../recharge';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

type Copy = (typeof TOTAL_DAY_PAY_COPIES)[1];

/**
 * The starting days are a head start added for everyone, so with 2 of them the first payment makes
 * 3.
 */
const daysOf = (player: Player) => DAYS_AT_START + payDaysOf(player);

function push(player: Player, { info }: Copy, claimed: Set<number>): void {
  const continueDay = daysOf(player);
  const infoList = DAY_TIERS.map(({ id, target, award }) => {
    const reached = target <= continueDay ? msg.ReceiveState.CanReceive : msg.ReceiveState.UnReceive;
    return {
      id,
      state: claimed.has(id) ? msg.ReceiveState.HasReceive : reached,
      targetDay: target,
      award: awardList(award),
    };
  });
  player.send(info.of({ continueDay, endTime: endOf(player), infoList }));
}

/** Gives a reached tier once, or nothing. */
function claim(player: Player, claimed: Set<number>, wanted: number) {
  const tier = DAY_TIERS.find(({ id, target }) => id === wanted && target <= daysOf(player) && !claimed.has(id));
  // Giving comes last because it changes the bag; if it fails, the tier is not marked and can be
  // claimed again.
  if (!tier || !areRunning(player) || !give(player, tier.award)) return undefined;
  claimed.add(wanted);
  return tier.award;
}

export const dayTierRules = activityRule({
  name: 'tiers-days',
  copies: [
    ...Object.values<Copy>(TOTAL_DAY_PAY_COPIES),
    ...Object.values(HOLIDAY_COPIES).map(({ totalDayPay }) => totalDayPay),
  ],
  // The first tier counts as claimed from the start. Each call makes a new set, so players and
  // copies do not share one.
  start: () => new Set([DAY_TIERS[0].id]),
  push,
  requests: (copy, claimedBy) => [
    on(copy.claim, (player, { id }) => {
      const claimed = claimedBy(player);
      const award = claim(player, claimed, id.value);
      player.send(copy.reply.of({ result: Number(award !== undefined), award: awardList(award ?? []) }));
      // There is no watch here, so without this push the client would keep the old state until the
      // next login, midnight or payment.
      if (award) push(player, copy, claimed);
    }),
  ],
});
