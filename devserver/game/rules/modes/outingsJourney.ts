/*
 * Sends a party of generals away for a chosen time and pays items and experience for it. An
 * accepted plan takes the state from NONE to RUNNING, the clock or a paid finish takes it to
 * FINISHED, and collecting takes it back to NONE. Finds and experience are not stored: they are
 * worked out anew from start, length and party whenever they are asked for, so these three must
 * stay untouched until the award is collected.
 */
import {
  C_GAIN_GENERAL_JOURNEY_AWARD,
  C_GENERAL_JOURNEY_AWARD,
  C_GENERAL_JOURNEY_INFO,
  C_GENERAL_JOURNEY_LOG,
  C_IMMEDIATELY_FINISH_JOURNEY,
  C_PRE_GENERAL_JOURNEY,
  C_START_GENERAL_JOURNEY,
  M_GAIN_GENERAL_JOURNEY_AWARD,
  M_GENERAL_JOURNEY_AWARD,
  M_GENERAL_JOURNEY_INFO,
  M_GENERAL_JOURNEY_LOG,
  M_IMMEDIATELY_FINISH_JOURNEY,
  M_PRE_GENERAL_JOURNEY,
  M_START_GENERAL_JOURNEY,
  MasterUseCode,
  OutingState,
} from '#protocol';
import { on, slice } from '../../feature';
import { type Amount, awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { addActivityScore } from '../activities/ranked';
import { busyChecks } from '../economy/busy';
import { grantGeneralExp, levelRefusal } from '../generals/experience';
import type { General } from '../generals/General';
import { levelCapOf } from '../generals/records';
import { generalById } from '../generals/roster';
import { bonusOf, CAMP_BONUS, campOfTheDay, finishes, partyOf, withBonus } from './outingsParty';

const MINUTE = 60;
const TIME = { min: MINUTE, max: 60 * MINUTE };
const EXP_A_MINUTE = 200;
const FINISH_GOLD = 50;
/** What is found in turn, once in two minutes. */
const FINDS: readonly Amount[] = [
  { tid: 110001, num: 5 },
  { tid: 100002, num: 2000 },
  { tid: 110011, num: 5 },
];

/**
 * Each call of `finishes` has a counter of its own, so journeys do not use up the finishes of the
 * retreat.
 */
const finishesOf = finishes(FINISH_GOLD);

const journeyOf = slice(() => ({
  state: OutingState.NONE as OutingState,
  /** Seconds; the last journey's length is offered again. */
  length: 10 * MINUTE,
  start: 0,
  party: [] as number[],
}));

// A finished journey still keeps its generals busy; they are free once the award is collected.
busyChecks.push((player, id) => {
  const { state, party } = journeyOf(player);
  return state !== OutingState.NONE && party.includes(id) ? MasterUseCode.OUTING : undefined;
});

/**
 * Ids that no longer lead to a general are left out rather than failing.
 */
const travellers = (player: Player) => journeyOf(player).party.flatMap((id) => generalById(player, id) ?? []);

/**
 * Capped at the length, so a late update adds no finds. A finished journey counts as its whole
 * length even if gold ended it early, which is what makes it pay in full.
 */
function elapsed(player: Player): number {
  const { state, start, length } = journeyOf(player);
  if (state === OutingState.NONE) return 0;
  return state === OutingState.FINISHED ? length : Math.min(player.clock.now - start, length);
}

/**
 * The bonus is that of the day on which this is worked out, not of the day of departure. Four
 * minutes give 800 experience, or 960 with the bonus.
 */
const gainsOf = (player: Player, party: readonly General[], minutes: number) =>
  party.map((general) => {
    const todayEffect = bonusOf(player, general);
    const exp = withBonus(EXP_A_MINUTE * minutes, todayEffect);
    const isMax = Number(general.level >= levelCapOf(general));
    const canLevel = Number(!levelRefusal(general));
    return { generalId: general.id, generalTid: general.tid, exp, todayEffect, canLevel, isMax };
  });

/** Two minutes each, but for the last. */
function stretchesOf(player: Player, seconds = elapsed(player)) {
  const party = travellers(player);
  // One general of the camp of the day is enough to raise the items for the whole party, while
  // experience is raised for each general separately.
  const itemEffect = party.some((general) => bonusOf(player, general)) ? CAMP_BONUS : 0;
  const minutes = Math.floor(seconds / MINUTE);
  // Five minutes make three stretches of two, two and one minute. The short last one brings
  // experience but no items.
  return Array.from({ length: Math.ceil(minutes / 2) }, (_, index) => {
    const passed = Math.min(2, minutes - 2 * index);
    // The finds repeat in a circle: the fourth stretch brings the same as the first.
    const { tid, num } = FINDS[index % FINDS.length];
    return {
      time: journeyOf(player).start + (2 * index + passed) * MINUTE,
      generalExp: gainsOf(player, party, passed),
      items: passed === 2 ? [{ tid, num: withBonus(num, itemEffect) }] : [],
      itemEffect,
    };
  });
}

/**
 * Adds up finds of the same item, so the length of the result counts kinds, not stretches. Without
 * a bonus, eight minutes hold four finds but give three entries, the first of them with 10.
 */
function foundBy(player: Player): Amount[] {
  const sums = new Map<number, number>();
  for (const { tid, num } of stretchesOf(player).flatMap(({ items }) => items))
    sums.set(tid, (sums.get(tid) ?? 0) + num);
  return [...sums].map(([tid, num]) => ({ tid, num }));
}

export function pushJourney(player: Player): void {
  // The party is kept after collecting, so in state NONE the list still shows who went last.
  const { state, length, start } = journeyOf(player);
  const minutes = Math.floor(length / MINUTE);
  player.send(
    M_GENERAL_JOURNEY_INFO.of({
      todayOpenCountry: campOfTheDay(player),
      todayEffect: CAMP_BONUS,
      generalExp: EXP_A_MINUTE * minutes,
      journeyState: state,
      immediatelyFinishCost: FINISH_GOLD,
      leftImmediatelyTimes: finishesOf.left(player),
      awardNum: state === OutingState.FINISHED ? foundBy(player).length : 0,
      endTime: state === OutingState.NONE ? 0 : start + length,
      lastSelectSecond: length,
      generalList: gainsOf(player, travellers(player), minutes),
    }),
  );
}

/** No screen asks when its clock has run out. */
export function finishJourney(player: Player): void {
  const journey = journeyOf(player);
  // Makes a second call harmless, which matters because the update calls this again and again once
  // the time is over.
  if (journey.state !== OutingState.RUNNING) return;
  journey.state = OutingState.FINISHED;
  pushJourney(player);
}

export function finishJourneyIfDue(player: Player): void {
  const { start, length } = journeyOf(player);
  // Before the first journey the start is 0 and the time looks long over; the state check in
  // `finishJourney` keeps that from having an effect.
  if (start + length <= player.clock.now) finishJourney(player);
}

/** Who would go; nobody when the plan cannot be carried out. */
function plan(player: Player, { selectSecond, generalList }: C_PRE_GENERAL_JOURNEY): General[] | undefined {
  // Both limits are allowed: 60 and 3600 seconds pass, fractions do not.
  const isInTime = Number.isInteger(selectSecond) && selectSecond >= TIME.min && selectSecond <= TIME.max;
  return isInTime && journeyOf(player).state === OutingState.NONE ? partyOf(player, generalList) : undefined;
}

function collect(player: Player): void {
  const journey = journeyOf(player);
  const found = foundBy(player);
  // The state is checked first, so nothing is given for a journey under way. If `give` refuses,
  // the journey stays finished and can be collected later.
  if (journey.state !== OutingState.FINISHED || !give(player, found)) return;
  const gains = gainsOf(player, travellers(player), Math.floor(journey.length / MINUTE));
  // Must come before `pushJourney` below, which would otherwise still report a finished journey.
  journey.state = OutingState.NONE;
  addActivityScore(player, 'travel', journey.length);
  for (const { generalId, exp } of gains) {
    const general = generalById(player, generalId);
    if (general) grantGeneralExp(player, general, exp);
  }
  player.send(M_GAIN_GENERAL_JOURNEY_AWARD.of({ journeyAward: awardList(found) }));
  pushJourney(player);
}

export const journeyRequests = [
  on(C_GENERAL_JOURNEY_INFO, pushJourney),
  on(C_PRE_GENERAL_JOURNEY, (player, request) => {
    // Only a preview: the same check as for the start, but nothing is stored. A refused plan
    // answers 0 with an empty list.
    const party = plan(player, request);
    const generalList = gainsOf(player, party ?? [], Math.floor(request.selectSecond / MINUTE));
    player.send(M_PRE_GENERAL_JOURNEY.of({ result: Number(party !== undefined), generalList }));
  }),
  on(C_START_GENERAL_JOURNEY, (player, request) => {
    const party = plan(player, request);
    player.send(M_START_GENERAL_JOURNEY.of({ result: Number(party !== undefined) }));
    if (!party) return;
    const { selectSecond: length, generalList } = request;
    // Overwrites the previous journey, and with it the source of its log. The raw ids can be
    // stored because `plan` has made sure that each is owned and none occurs twice.
    Object.assign(journeyOf(player), {
      state: OutingState.RUNNING,
      length,
      start: player.clock.now,
      party: generalList,
    });
    pushJourney(player);
  }),
  on(C_GENERAL_JOURNEY_AWARD, (player) => {
    // Shows what has been found so far without handing it out.
    player.send(M_GENERAL_JOURNEY_AWARD.of({ useTime: elapsed(player), journeyAward: awardList(foundBy(player)) }));
  }),
  on(C_GENERAL_JOURNEY_LOG, (player) => {
    const { state, start, length } = journeyOf(player);
    // The last journey's log stays until the next one sets out.
    const isOver = state === OutingState.NONE && start > 0;
    // With `undefined` the elapsed time is used. For a journey already collected that would be 0
    // and the log empty, so its full length is passed instead.
    const logList = stretchesOf(player, isOver ? length : undefined).map(({ items, ...stretch }) => ({
      ...stretch,
      awardList: awardList(items),
    }));
    player.send(M_GENERAL_JOURNEY_LOG.of({ logList }));
  }),
  on(C_GAIN_GENERAL_JOURNEY_AWARD, collect),
  on(C_IMMEDIATELY_FINISH_JOURNEY, (player) => {
    // The state comes first so that no gold is taken when there is nothing to finish.
    const result = journeyOf(player).state === OutingState.RUNNING && finishesOf.use(player);
    player.send(M_IMMEDIATELY_FINISH_JOURNEY.of({ result: Number(result) }));
    if (result) finishJourney(player);
  }),
];
