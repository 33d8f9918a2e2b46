/*
 * Gives awards for reaching sums of payment within one day. Login, midnight and each payment send
 * all the tiers with the day's sum, and a claim is noted in a set that starts empty every day.
 */
import { C_GAIN_PAY_ACC_AWARD, M_DAILY_PAY_ACC_INFO, M_GAIN_PAY_ACC_AWARD, PayTierFlag } from '#protocol';
import { DAILY_PAY_TIERS } from '../../../content/welfare/offers/goods';
import { daily, on, type Rules } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { paidToday } from '../../recharge';
import { activityEndOf } from '../operationActivities';
import { claimOnce } from './goals';

const claimed = daily(() => new Set<number>());

function pushInfo(player: Player): void {
  // The flag tells only whether a tier is claimed. Whether it is reached shows from `todayPay`
  // against `targetPay`.
  const pacAccAwardList = DAILY_PAY_TIERS.map(({ id, target, award }) => ({
    payAccId: id,
    targetPay: target,
    flag: claimed(player).has(id) ? PayTierFlag.CLAIMED : PayTierFlag.UNCLAIMED,
    award: awardList(award),
  }));
  player.send(
    M_DAILY_PAY_ACC_INFO.of({ endTime: activityEndOf(player), todayPay: paidToday(player), pacAccAwardList }),
  );
}

function claim(player: Player, { payAccId: { value: id } }: C_GAIN_PAY_ACC_AWARD): void {
  // An unknown id and a tier not yet reached both give undefined, which `claimOnce` answers with a
  // hint.
  const award = DAILY_PAY_TIERS.find((tier) => tier.id === id && tier.target <= paidToday(player))?.award;
  if (claimOnce(player, claimed(player), id, award) && award) {
    player.send(M_GAIN_PAY_ACC_AWARD.of({ payAccId: id, award: awardList(award) }));
  }
}

export const dailyPayRules: Rules = {
  name: 'dailyPay',
  login: pushInfo,
  midnight: pushInfo,
  paid: pushInfo,
  requests: [on(C_GAIN_PAY_ACC_AWARD, claim)],
};
