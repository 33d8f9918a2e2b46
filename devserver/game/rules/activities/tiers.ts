import type { ReplyClass, ReplyMessage, RequestClass, RequestMessage } from '#core/codec/index';
import * as msg from '#protocol';
import { TIERS } from '../../../content/activities/tiers';
import { deedsOf } from '../../deeds';
import { daily, on, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { paidEver, paidToday } from '../../recharge';
import { claimOnce } from '../welfare/goals';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

type Counted = keyof typeof TIERS;
type Award = ReturnType<typeof awardList>;

/** A tier as most messages carry it. */
interface WireTier {
  payAccId: number;
  targetPay: number;
  flag: number;
  award: Award;
}

/** One activity with tiers: its messages, and how they name things. */
interface TierCopy<Claim extends RequestMessage = RequestMessage> {
  claim: RequestClass<Claim>;
  idOf(claim: Claim): number;
  info(endTime: number, sum: number, tiers: WireTier[]): ReplyMessage;
  granted(id: number, award: Award): ReplyMessage;
}

const total = (
  Info: ReplyClass<msg.M_ACT_PAY_ACC_INFO>,
  claim: RequestClass<msg.C_GAIN_ACT_PAY_ACC_AWARD>,
  Granted: ReplyClass<msg.M_GAIN_ACT_PAY_ACC_AWARD>,
): TierCopy<msg.C_GAIN_ACT_PAY_ACC_AWARD> => ({
  claim,
  idOf: ({ payAccId }) => payAccId.value,
  info: (endTime, totalPay, pacAccAwardList) => Info.of({ endTime, totalPay, pacAccAwardList }),
  granted: (payAccId, award) => Granted.of({ payAccId, award }),
});

const today = (
  Info: ReplyClass<msg.M_DAILY_PAY_ACC_INFO>,
  claim: RequestClass<msg.C_GAIN_PAY_ACC_AWARD>,
  Granted: ReplyClass<msg.M_GAIN_PAY_ACC_AWARD>,
): TierCopy<msg.C_GAIN_PAY_ACC_AWARD> => ({
  claim,
  idOf: ({ payAccId }) => payAccId.value,
  info: (endTime, todayPay, pacAccAwardList) => Info.of({ endTime, todayPay, pacAccAwardList }),
  granted: (payAccId, award) => Granted.of({ payAccId, award }),
});

const kaifuToday = (
  Info: ReplyClass<msg.M_KAIFU_DAILY_PAY_INFO>,
  claim: RequestClass<msg.C_GAIN_KAIFU_PAY_AWARD>,
  Granted: ReplyClass<msg.M_GAIN_KAIFU_PAY_AWARD>,
): TierCopy<msg.C_GAIN_KAIFU_PAY_AWARD> => ({
  claim,
  idOf: ({ id }) => id.value,
  info: (endTime, todayPay, tiers) => Info.of({ endTime, todayPay, awardList: tiers }),
  granted: (id, award) => Granted.of({ id, award }),
});

const spent: TierCopy<msg.C_GAIN_ACT_CONSUME_ACC_AWARD> = {
  claim: msg.C_GAIN_ACT_CONSUME_ACC_AWARD,
  idOf: ({ consumeAccId }) => consumeAccId.value,
  info: (endTime, totalConsume, tiers) =>
    msg.M_ACT_CONSUME_ACC_INFO.of({
      endTime,
      totalConsume,
      consumeAccAwardList: tiers.map(({ payAccId, targetPay, flag, award }) => ({
        consumeAccId: payAccId,
        targetConsume: targetPay,
        flag,
        award,
      })),
    }),
  granted: (consumeConsumeId, award) => msg.M_GAIN_ACT_CONSUME_ACC_AWARD.of({ consumeConsumeId, award }),
};

const SUMS: Record<Counted, (player: Player) => number> = {
  total: paidEver,
  today: paidToday,
  spent: (player) => deedsOf(player, 'goldSpent'),
};

/** The sum that all these copies count, and the tiers that it has reached. */
function tierRule(counted: Counted, copies: readonly TierCopy[]) {
  const { tiers, start } = TIERS[counted];
  const sumOf = (player: Player) => start + SUMS[counted](player);
  return activityRule({
    name: `tiers-${counted}`,
    copies,
    keep: counted === 'today' ? daily : slice,
    start: () => new Set(start > 0 ? [tiers[0].id] : []),
    push(player, copy, claimed) {
      const list = tiers.map(({ id, target, award }) => ({
        payAccId: id,
        targetPay: target,
        flag: claimed.has(id) ? msg.PayTierFlag.CLAIMED : msg.PayTierFlag.UNCLAIMED,
        award: awardList(award),
      }));
      player.send(copy.info(endOf(player), sumOf(player), list));
    },
    watch: sumOf,
    requests: (copy, claimedBy) => [
      on(copy.claim, (player, request) => {
        const id = copy.idOf(request);
        const award = tiers.find((tier) => tier.id === id && tier.target <= sumOf(player))?.award;
        if (claimOnce(player, claimedBy(player), id, areRunning(player) ? award : undefined) && award) {
          player.send(copy.granted(id, awardList(award)));
        }
      }),
    ],
  });
}

export const tierRules = [
  tierRule('spent', [spent]),
  tierRule('total', [
    total(msg.M_ACT_PAY_ACC_INFO, msg.C_GAIN_ACT_PAY_ACC_AWARD, msg.M_GAIN_ACT_PAY_ACC_AWARD),
    total(msg.M_NATIONAL_DAY_TOTAL_PAY_INFO, msg.C_NATIONAL_DAY_TOTAL_PAY_AWARD, msg.M_NATIONAL_DAY_TOTAL_PAY_AWARD),
    total(msg.M_DOUBLE_TWELVE_TOTAL_PAY_INFO, msg.C_DOUBLE_TWELVE_TOTAL_PAY_AWARD, msg.M_DOUBLE_TWELVE_TOTAL_PAY_AWARD),
    total(msg.M_ACT_PAY_ACC_INFO_2, msg.C_GAIN_ACT_PAY_ACC_AWARD_2, msg.M_GAIN_ACT_PAY_ACC_AWARD_2),
    total(msg.M_ACT_PAY_ACC_INFO_4, msg.C_GAIN_ACT_PAY_ACC_AWARD_4, msg.M_GAIN_ACT_PAY_ACC_AWARD_4),
    total(msg.M_ACT_PAY_ACC_INFO_5, msg.C_GAIN_ACT_PAY_ACC_AWARD_5, msg.M_GAIN_ACT_PAY_ACC_AWARD_5),
    total(msg.M_ACT_PAY_ACC_INFO_6, msg.C_GAIN_ACT_PAY_ACC_AWARD_6, msg.M_GAIN_ACT_PAY_ACC_AWARD_6),
    total(msg.M_ACT_PAY_ACC_INFO_7, msg.C_GAIN_ACT_PAY_ACC_AWARD_7, msg.M_GAIN_ACT_PAY_ACC_AWARD_7),
    total(msg.M_ACT_PAY_ACC_INFO_8, msg.C_GAIN_ACT_PAY_ACC_AWARD_8, msg.M_GAIN_ACT_PAY_ACC_AWARD_8),
    total(msg.M_ACT_PAY_ACC_INFO_9, msg.C_GAIN_ACT_PAY_ACC_AWARD_9, msg.M_GAIN_ACT_PAY_ACC_AWARD_9),
    total(msg.M_ACT_PAY_ACC_INFO_10, msg.C_GAIN_ACT_PAY_ACC_AWARD_10, msg.M_GAIN_ACT_PAY_ACC_AWARD_10),
    total(msg.M_ACT_PAY_ACC_INFO_11, msg.C_GAIN_ACT_PAY_ACC_AWARD_11, msg.M_GAIN_ACT_PAY_ACC_AWARD_11),
    total(msg.M_ACT_PAY_ACC_INFO_12, msg.C_GAIN_ACT_PAY_ACC_AWARD_12, msg.M_GAIN_ACT_PAY_ACC_AWARD_12),
    total(msg.M_ACT_PAY_ACC_INFO_13, msg.C_GAIN_ACT_PAY_ACC_AWARD_13, msg.M_GAIN_ACT_PAY_ACC_AWARD_13),
  ]),
  tierRule('today', [
    today(
      msg.M_NATIONAL_DAY_ACC_PAY_INFO,
      msg.C_GAIN_NATIONAL_DAY_ACC_PAY_AWARD,
      msg.M_GAIN_NATIONAL_DAY_ACC_PAY_AWARD,
    ),
    today(
      msg.M_DOUBLE_TWELVE_ACC_PAY_INFO,
      msg.C_GAIN_DOUBLE_TWELVE_ACC_PAY_AWARD,
      msg.M_GAIN_DOUBLE_TWELVE_ACC_PAY_AWARD,
    ),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO, msg.C_GAIN_KAIFU_PAY_AWARD, msg.M_GAIN_KAIFU_PAY_AWARD),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_2, msg.C_GAIN_KAIFU_PAY_AWARD_2, msg.M_GAIN_KAIFU_PAY_AWARD_2),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_3, msg.C_GAIN_KAIFU_PAY_AWARD_3, msg.M_GAIN_KAIFU_PAY_AWARD_3),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_4, msg.C_GAIN_KAIFU_PAY_AWARD_4, msg.M_GAIN_KAIFU_PAY_AWARD_4),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_5, msg.C_GAIN_KAIFU_PAY_AWARD_5, msg.M_GAIN_KAIFU_PAY_AWARD_5),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_6, msg.C_GAIN_KAIFU_PAY_AWARD_6, msg.M_GAIN_KAIFU_PAY_AWARD_6),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_7, msg.C_GAIN_KAIFU_PAY_AWARD_7, msg.M_GAIN_KAIFU_PAY_AWARD_7),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_8, msg.C_GAIN_KAIFU_PAY_AWARD_8, msg.M_GAIN_KAIFU_PAY_AWARD_8),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_9, msg.C_GAIN_KAIFU_PAY_AWARD_9, msg.M_GAIN_KAIFU_PAY_AWARD_9),
    kaifuToday(msg.M_KAIFU_DAILY_PAY_INFO_10, msg.C_GAIN_KAIFU_PAY_AWARD_10, msg.M_GAIN_KAIFU_PAY_AWARD_10),
  ]),
];
