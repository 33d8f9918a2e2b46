/*
 * Serves the targets and gifts of the days since opening, for several numbered copies that share
 * one table but keep separate claims. A target counts the player's level or the gold worth of his
 * payments, and can be claimed from its day on once the count reaches its amount. The info request
 * sends all records and remembers the counts sent; update compares against these and sends only
 * what differs. Gifts are bought with gold, once each per copy.
 */
import * as msg from '#protocol';
import { DAY_TARGET_COPIES } from '#protocol/activityCopies';
import { DAY_GIFTS, DAY_TARGETS, TARGET_TYPE } from '../../../content/activities/dayTargets';
import { PLAYER_HINTS } from '../../../content/city/player/texts';
import { VIP_HINTS } from '../../../content/welfare/pay/vip';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { type Handler, on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { paidEver } from '../../recharge';
import { canPay, pay } from '../../wallet';
import { claimOnce } from '../welfare/goals';
import { vipLevelOf } from '../welfare/vip';
import { areRunning, endOf } from './running';

const { CanReceive, UnReceive, HasReceive } = msg.SevenTargetState;
const DAY = 86_400;
/**
 * Payments are kept in hundredths, so 600 of them count as 60 gold.
 */
const HUNDREDTHS_A_GOLD = 10;

/**
 * Copy 1 stands for the type of them all.
 */
type Copy = (typeof DAY_TARGET_COPIES)[1];

type Target = (typeof DAY_TARGETS)[number];

interface State {
  claimed: Set<number>;
  bought: Set<number>;
  /** The counts that the client knows, by target; none before it has asked. */
  told: Map<number, number>;
}

/**
 * The opening day is day 1. Rounding absorbs a shifted hour: 169,200 seconds is 1.96 days, rounds
 * to 2 and gives day 3, where flooring would give day 2.
 */
const dayOf = (player: Player) => Math.round((player.clock.startOfDay - player.openDate) / DAY) + 1;

/**
 * Every type other than LEVEL is counted from payments, rounded down: 605 hundredths give 60.
 */
const countOf = (player: Player, { type }: Target) =>
  type === TARGET_TYPE.LEVEL ? levelOf(player) : Math.floor(paidEver(player) / HUNDREDTHS_A_GOLD);

function recordOf(player: Player, target: Target, { claimed, told }: State) {
  const count = countOf(player, target);
  // Building a record also marks its count as told, so call this only for a record that is about
  // to be sent; otherwise update would skip the change.
  told.set(target.id, count);
  const reached = count >= target.amount ? CanReceive : UnReceive;
  // A claimed target stays claimed whatever its count is.
  return { id: target.id, count, state: claimed.has(target.id) ? HasReceive : reached };
}

/** Why the player may not buy a gift; nothing when he may. */
function refusalToSell(player: Player, gift: (typeof DAY_GIFTS)[number] | undefined, bought: Set<number>) {
  // Gifts of earlier days stay on sale; only those of days to come are held back.
  if (!gift || gift.day > dayOf(player) || !areRunning(player)) return CLAIM_HINTS.notEarned;
  if (bought.has(gift.id)) return CLAIM_HINTS.claimed;
  if (vipLevelOf(player) < gift.vip) return VIP_HINTS.levelTooLow;
  // Only checks the gold. The buy handler takes it after the gift has been given.
  return canPay(player, { goldCoin: gift.now_value }) ? undefined : PLAYER_HINTS.lacksGold;
}

function requestsOf(copy: Copy, stateOf: (player: Player) => State): Handler[] {
  return [
    on(copy.askInfo, (player) => {
      const state = stateOf(player);
      // Others than rich players get an empty list, and as no count is told, update stays silent
      // for them too.
      const taskList = player.isRich ? DAY_TARGETS.map((target) => recordOf(player, target, state)) : [];
      const hadBuyGift = [...state.bought];
      player.send(copy.info.of({ kaifuDay: dayOf(player), endTime: endOf(player), taskList, hadBuyGift }));
    }),
    on(copy.claim, (player, { id: { value: id } }) => {
      const target = DAY_TARGETS.find((listed) => listed.id === id && listed.day <= dayOf(player));
      // Checked again at the claim, since the state the client last saw may be out of date.
      const isEarned = target && areRunning(player) && countOf(player, target) >= target.amount;
      const award = isEarned ? target.day_award : undefined;
      // An unearned target reaches claimOnce with no award, and no reply is sent for it here.
      if (claimOnce(player, stateOf(player).claimed, id, award) && award) {
        player.send(copy.claimed.of({ id, awardList: awardList(award) }));
      }
    }),
    on(copy.buy, (player, { giftId }) => {
      const { bought } = stateOf(player);
      const gift = DAY_GIFTS.find(({ id }) => id === giftId.value);
      const refusal = refusalToSell(player, gift, bought);
      // Giving comes before paying, so when the gift cannot be given no gold is taken and it stays
      // unbought.
      if (refusal !== undefined) player.hint(refusal);
      else if (gift && give(player, gift.day_award)) {
        pay(player, { goldCoin: gift.now_value });
        bought.add(gift.id);
        player.send(copy.bought.of({ giftId, awardList: awardList(gift.day_award) }));
      }
    }),
  ];
}

const copies = Object.values<Copy>(DAY_TARGET_COPIES).map((copy) => ({
  copy,
  stateOf: slice((): State => ({ claimed: new Set(), bought: new Set(), told: new Map() })),
}));

/** Nothing is told before the client asks; from then on, each target whose count has changed. */
export const dayTargetRules: Rules = {
  name: 'dayTargets',
  requests: copies.flatMap(({ copy, stateOf }) => requestsOf(copy, stateOf)),
  update(player) {
    for (const { copy, stateOf } of copies) {
      const state = stateOf(player);
      for (const target of DAY_TARGETS) {
        const known = state.told.get(target.id);
        // Once recordOf has stored the new count, the two are equal again, so each change is sent
        // once per copy.
        if (known === undefined || known === countOf(player, target)) continue;
        player.send(copy.change.of({ taskInfo: recordOf(player, target, state) }));
      }
    }
  },
};
