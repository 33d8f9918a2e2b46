/*
 * Gives awards for reaching set sums of gold spent, of payments ever made and of payments today.
 * Each TierCopy adapts one activity's messages to a common form, and tierRule makes one rule of
 * all the copies that count the same sum. Those copies share the sum and the tiers, while each
 * keeps its own set of claimed ids. A claim goes from the copy's request through `idOf` to the
 * tier, then through claimOnce to the copy's `granted`.
 */
import type { ReplyMessage, RequestClass, RequestMessage } from '#core/codec/index';
import * as msg from '#protocol';
import { HOLIDAY_COPIES, KAIFU_DAILY_PAY_COPIES, TOTAL_PAY_COPIES } from '#protocol/activityCopies';
import { TIERS } from '../../../content/activities/tiers';
import { deedsOf } from '../../deeds';
import { daily, on, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { paidEver, paidToday } from '../../recharge';
import { claimOnce } from '../welfare/goals';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

/**
 * A new key in TIERS also needs an entry in SUMS, or the code does not compile.
 */
type Counted = keyof typeof TIERS;
const holidays = Object.values(HOLIDAY_COPIES);
type Award = ReturnType<typeof awardList>;

/** A tier as most messages carry it. */
interface WireTier {
  payAccId: number;
  targetPay: number;
  /**
   * Tells only whether the tier is claimed. A reached tier and one out of reach have the same
   * flag; the sum sent along with the list tells them apart.
   */
  flag: number;
  award: Award;
}

/** One activity with tiers: its messages, and how they name things. */
interface TierCopy<Claim extends RequestMessage = RequestMessage> {
  claim: RequestClass<Claim>;
  /**
   * The requests name the id differently: payAccId, id or consumeAccId.
   */
  idOf(claim: Claim): number;
  info(endTime: number, sum: number, tiers: WireTier[]): ReplyMessage;
  granted(id: number, award: Award): ReplyMessage;
}

/**
 * The type of copy 1 stands for all of them, so every copy's messages must have its shape.
 */
const total = ({ info, claim, reply }: (typeof TOTAL_PAY_COPIES)[1]): TierCopy<msg.C_GAIN_ACT_PAY_ACC_AWARD> => ({
  claim,
  idOf: ({ payAccId }) => payAccId.value,
  info: (endTime, totalPay, pacAccAwardList) => info.of({ endTime, totalPay, pacAccAwardList }),
  granted: (payAccId, award) => reply.of({ payAccId, award }),
});

const today = ({ info, claim, reply }: (typeof holidays)[number]['dailyPay']): TierCopy<msg.C_GAIN_PAY_ACC_AWARD> => ({
  claim,
  idOf: ({ payAccId }) => payAccId.value,
  info: (endTime, todayPay, pacAccAwardList) => info.of({ endTime, todayPay, pacAccAwardList }),
  granted: (payAccId, award) => reply.of({ payAccId, award }),
});

const kaifuToday = ({
  info,
  claim,
  reply,
}: (typeof KAIFU_DAILY_PAY_COPIES)[1]): TierCopy<msg.C_GAIN_KAIFU_PAY_AWARD> => ({
  claim,
  idOf: ({ id }) => id.value,
  // The same tiers go out unchanged, only under the name awardList.
  info: (endTime, todayPay, tiers) => info.of({ endTime, todayPay, awardList: tiers }),
  granted: (id, award) => reply.of({ id, award }),
});

const spent: TierCopy<msg.C_GAIN_ACT_CONSUME_ACC_AWARD> = {
  claim: msg.C_GAIN_ACT_CONSUME_ACC_AWARD,
  idOf: ({ consumeAccId }) => consumeAccId.value,
  // The one message whose tiers have other field names, so each is rebuilt: payAccId becomes
  // consumeAccId and targetPay becomes targetConsume.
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
  // `consumeConsumeId` is the reply's own field name and has to stay spelled so.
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
  // `start` is a head start on what was really paid or spent: with a start of 3000 and 600 paid,
  // the sum is 3600. The list, the watch and the claims all use this function, so they agree.
  const sumOf = (player: Player) => start + SUMS[counted](player);
  return activityRule({
    name: `tiers-${counted}`,
    copies,
    keep: counted === 'today' ? daily : slice,
    // Makes a new set on each call, so no two holders share one. With a head start the first tier
    // is already marked as claimed.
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
        // A tier whose target equals the sum counts as reached. An unknown id or a target too high
        // leaves the award undefined.
        const award = tiers.find((tier) => tier.id === id && tier.target <= sumOf(player))?.award;
        // Once the activities are over claimOnce is handed undefined in place of the award, so
        // even a reached tier is refused.
        if (claimOnce(player, claimedBy(player), id, areRunning(player) ? award : undefined) && award) {
          player.send(copy.granted(id, awardList(award)));
        }
      }),
    ],
  });
}

export const tierRules = [
  tierRule('spent', [spent]),
  tierRule('total', [...Object.values(TOTAL_PAY_COPIES), ...holidays.map(({ totalPay }) => totalPay)].map(total)),
  tierRule('today', [
    ...holidays.map(({ dailyPay }) => today(dailyPay)),
    ...Object.values(KAIFU_DAILY_PAY_COPIES).map(kaifuToday),
  ]),
];
