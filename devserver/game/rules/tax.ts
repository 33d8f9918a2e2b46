/*
 * Pays out two kinds of tax, each with a few free collections a day that are spaced by a wait, and
 * further ones for gold at a rising price. The counters live in a per-player slice and are renewed
 * by `update`, which `collect` runs first so that it never charges against yesterday's counts.
 * Collections and renewals end with a fresh panel for the client.
 */
import { C_GAIN_CITY_TAX, C_TAX_PANEL, M_GAIN_CITY_TAX, M_TAX_PANEL } from '#protocol';
import { PLAYER_HINTS } from '../../content/city/player/texts';
import { countDeed } from '../deeds';
import { on, type Rules, slice } from '../feature';
import { awardList, give } from '../inventory';
import type { Player } from '../Player';
import { pay } from '../wallet';
import { conqueredCitiesOf } from './campaign';

const FREE_A_DAY = 3;
const PAID_A_DAY = 10;
const FREE_WAIT_SECONDS = 600;
/** Each paid collection of a day costs this much more than the last. */
const GOLD_STEP = 10;
/**
 * An index is drawn, so repeats act as weights: 1 fills three of the six places, 2 fills two and 3
 * fills one.
 */
const MULTIPLIERS = [1, 1, 1, 2, 2, 3];

/**
 * A function rather than a constant, because the counters are changed in place and each player and
 * day needs its own objects.
 */
const freshDay = () => [
  { type: 1, tid: 100002, base: 5000, free: FREE_A_DAY, paid: PAID_A_DAY, nextFree: 0 },
  { type: 2, tid: 100003, base: 1000, free: FREE_A_DAY, paid: PAID_A_DAY, nextFree: 0 },
];
type Tax = ReturnType<typeof freshDay>[number];

const taxes = slice((player) => ({ day: player.clock.startOfDay, kinds: freshDay() }));

/**
 * `paid` counts what is left: with 10 left the price is 10, with 9 left it is 20, and the last
 * costs 100.
 */
const priceOf = (tax: Tax) => GOLD_STEP * (PAID_A_DAY - tax.paid + 1);

/** Every conquered city adds a tenth. */
const yieldOf = (player: Player, { tid, base }: Tax, multiplier = 1) => [
  { tid, num: (base / 10) * (10 + conqueredCitiesOf(player).length) * multiplier },
];

function pushPanel(player: Player): void {
  const taxInfo = taxes(player).kinds.map((tax) => ({
    taxType: tax.type,
    nextGainTime: tax.nextFree,
    leftCostTime: tax.paid,
    leftFreeTime: tax.free,
    costGold: priceOf(tax),
    award: awardList(yieldOf(player, tax)),
  }));
  player.send(M_TAX_PANEL.of({ taxInfo }));
}

function update(player: Player): void {
  const state = taxes(player);
  const { now, startOfDay } = player.clock;
  const isNewDay = state.day !== startOfDay;
  // A `nextFree` of 0 means that no wait is running, so such kinds are never due.
  const due = state.kinds.filter(({ nextFree }) => nextFree > 0 && nextFree <= now);
  for (const tax of due) tax.nextFree = 0;
  if (isNewDay) Object.assign(state, { day: startOfDay, kinds: freshDay() });
  if (isNewDay || due.length > 0) pushPanel(player);
}

/** Uses up a free collection, or else a paid one; returns the hint that refuses. */
function charge(player: Player, tax: Tax): number | undefined {
  // While the wait runs, a request falls through to a paid collection.
  if (tax.free > 0 && tax.nextFree === 0) {
    tax.free--;
    // After the last free collection there is nothing to wait for, so the time stays 0.
    tax.nextFree = tax.free > 0 ? player.clock.now + FREE_WAIT_SECONDS : 0;
    return;
  }
  if (tax.paid === 0) return PLAYER_HINTS.taxUsedUp;
  // The price depends on `paid`, so it is charged before the count drops; a failed payment leaves
  // the count as it was.
  if (!pay(player, { goldCoin: priceOf(tax) })) return PLAYER_HINTS.lacksGold;
  tax.paid--;
}

function collect(player: Player, { taxType }: C_GAIN_CITY_TAX): void {
  update(player);
  const tax = taxes(player).kinds.find(({ type }) => type === taxType.value);
  if (!tax) return;
  const refusal = charge(player, tax);
  if (refusal) {
    player.hint(refusal);
    return;
  }
  const double = MULTIPLIERS[player.random.between(0, MULTIPLIERS.length - 1)];
  // With three conquered cities and a multiplier of 2, type 1 yields 5000 / 10 × 13 × 2 = 13000.
  const award = yieldOf(player, tax, double);
  give(player, award);
  countDeed(player, 'taxCollected');
  player.send(M_GAIN_CITY_TAX.of({ taxType: tax.type, double, award: awardList(award) }));
  pushPanel(player);
}

export const taxRules: Rules = {
  name: 'tax',
  login: pushPanel,
  update,
  requests: [on(C_TAX_PANEL, pushPanel), on(C_GAIN_CITY_TAX, collect)],
};
