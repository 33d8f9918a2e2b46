import type { ReplyClass, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import { DAY_TIERS, DAYS_AT_START } from '../../../content/activities/dayTiers';
import { on } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { payDaysOf } from '../../recharge';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

type Copy = readonly [
  Info: ReplyClass<msg.M_PAY_DAY_ACC_INFO>,
  Claim: RequestClass<msg.C_GAIN_PAY_DAY_ACC_AWARD>,
  Reply: ReplyClass<msg.M_GAIN_PAY_DAY_ACC_AWARD>,
];

const COPIES: readonly Copy[] = [
  [msg.M_PAY_DAY_ACC_INFO, msg.C_GAIN_PAY_DAY_ACC_AWARD, msg.M_GAIN_PAY_DAY_ACC_AWARD],
  [msg.M_NATIONAL_DAY_ACC_DAY_PAY_INFO, msg.C_NATIONAL_DAY_ACC_DAY_PAY_AWARD, msg.M_NATIONAL_DAY_ACC_DAY_PAY_AWARD],
  [msg.M_DOUBLE_TWELVE_ACC_DAY_PAY_INFO, msg.C_DOUBLE_TWELVE_ACC_DAY_PAY_AWARD, msg.M_DOUBLE_TWELVE_ACC_DAY_PAY_AWARD],
  [msg.M_PAY_DAY_ACC_INFO_2, msg.C_GAIN_PAY_DAY_ACC_AWARD_2, msg.M_GAIN_PAY_DAY_ACC_AWARD_2],
  [msg.M_PAY_DAY_ACC_INFO_MONTH, msg.C_GAIN_PAY_DAY_ACC_AWARD_MONTH, msg.M_GAIN_PAY_DAY_ACC_AWARD_MONTH],
  [msg.M_PAY_DAY_ACC_INFO_4, msg.C_GAIN_PAY_DAY_ACC_AWARD_4, msg.M_GAIN_PAY_DAY_ACC_AWARD_4],
  [msg.M_PAY_DAY_ACC_INFO_5, msg.C_GAIN_PAY_DAY_ACC_AWARD_5, msg.M_GAIN_PAY_DAY_ACC_AWARD_5],
  [msg.M_PAY_DAY_ACC_INFO_6, msg.C_GAIN_PAY_DAY_ACC_AWARD_6, msg.M_GAIN_PAY_DAY_ACC_AWARD_6],
  [msg.M_PAY_DAY_ACC_INFO_7, msg.C_GAIN_PAY_DAY_ACC_AWARD_7, msg.M_GAIN_PAY_DAY_ACC_AWARD_7],
  [msg.M_PAY_DAY_ACC_INFO_8, msg.C_GAIN_PAY_DAY_ACC_AWARD_8, msg.M_GAIN_PAY_DAY_ACC_AWARD_8],
  [msg.M_PAY_DAY_ACC_INFO_9, msg.C_GAIN_PAY_DAY_ACC_AWARD_9, msg.M_GAIN_PAY_DAY_ACC_AWARD_9],
  [msg.M_PAY_DAY_ACC_INFO_10, msg.C_GAIN_PAY_DAY_ACC_AWARD_10, msg.M_GAIN_PAY_DAY_ACC_AWARD_10],
  [msg.M_PAY_DAY_ACC_INFO_11, msg.C_GAIN_PAY_DAY_ACC_AWARD_11, msg.M_GAIN_PAY_DAY_ACC_AWARD_11],
  [msg.M_PAY_DAY_ACC_INFO_12, msg.C_GAIN_PAY_DAY_ACC_AWARD_12, msg.M_GAIN_PAY_DAY_ACC_AWARD_12],
  [msg.M_PAY_DAY_ACC_INFO_13, msg.C_GAIN_PAY_DAY_ACC_AWARD_13, msg.M_GAIN_PAY_DAY_ACC_AWARD_13],
  [msg.M_PAY_DAY_ACC_INFO_14, msg.C_GAIN_PAY_DAY_ACC_AWARD_14, msg.M_GAIN_PAY_DAY_ACC_AWARD_14],
  [msg.M_PAY_DAY_ACC_INFO_15, msg.C_GAIN_PAY_DAY_ACC_AWARD_15, msg.M_GAIN_PAY_DAY_ACC_AWARD_15],
];

const daysOf = (player: Player) => DAYS_AT_START + payDaysOf(player);

function push(player: Player, [Info]: Copy, claimed: Set<number>): void {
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
  player.send(Info.of({ continueDay, endTime: endOf(player), infoList }));
}

/** Gives a reached tier once, or nothing. */
function claim(player: Player, claimed: Set<number>, wanted: number) {
  const tier = DAY_TIERS.find(({ id, target }) => id === wanted && target <= daysOf(player) && !claimed.has(id));
  if (!tier || !areRunning(player) || !give(player, tier.award)) return undefined;
  claimed.add(wanted);
  return tier.award;
}

export const dayTierRules = activityRule({
  name: 'tiers-days',
  copies: COPIES,
  start: () => new Set([DAY_TIERS[0].id]),
  push,
  requests: (copy, claimedBy) => [
    on(copy[1], (player, { id }) => {
      const claimed = claimedBy(player);
      const award = claim(player, claimed, id.value);
      player.send(copy[2].of({ result: Number(award !== undefined), award: awardList(award ?? []) }));
      if (award) push(player, copy, claimed);
    }),
  ],
});
