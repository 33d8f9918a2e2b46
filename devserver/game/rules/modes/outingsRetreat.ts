/*
 * Sends generals into a retreat of fixed length and pays training points for it. The state goes
 * from NONE to RUNNING, to FINISHED when the time is up, and back to NONE when the points are
 * collected. Reaching the end of the time pays nothing by itself; `end` does, and it also serves
 * to break off a running retreat early with full pay. A cancel leads from RUNNING straight back to
 * NONE without any points.
 */
import {
  C_GENERAL_TOWER_INFO,
  C_GENERAL_TOWER_POINT,
  C_START_GENERAL_TOWER,
  C_TOWER_CANCEL_TRAIN,
  M_GENERAL_TOWER_INFO,
  M_GENERAL_TOWER_POINT,
  M_START_GENERAL_TOWER,
  MasterUseCode,
  OutingState,
} from '#protocol';
import { generalRows } from '../../../content/generals/templates';
import { OUTING_HINTS, RETREAT } from '../../../content/modes/outingsRows';
import { on, slice } from '../../feature';
import type { Player } from '../../Player';
import { grant } from '../../wallet';
import { addActivityScore } from '../activities/ranked';
import { busyChecks } from '../economy/busy';
import { generalById } from '../generals/roster';
import { bonusOf, CAMP_BONUS, campOfTheDay, finishes, partyOf, withBonus } from './outingsParty';

/** What each general earns at the four checkpoints. */
const POINTS = [50, 50, 100, 200];
const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

const finishesOf = finishes(RETREAT.gold_cost);

const retreatOf = slice(() => ({
  state: OutingState.NONE as OutingState,
  start: 0,
  party: [] as number[],
  /** The first one that is finished at once costs nothing: the guide does so. */
  hasFinishedEarly: false,
}));

// Holds until the points are collected, not just until the time is over.
busyChecks.push((player, id) => {
  const { state, party } = retreatOf(player);
  return state !== OutingState.NONE && party.includes(id) ? MasterUseCode.XIULIAN : undefined;
});

/**
 * Adds up the first checkpoints and applies the bonus to the sum. After two of them that is 100
 * points, or 120 for a general of the camp of the day.
 */
function pointsAt(player: Player, checkpoints: number) {
  return retreatOf(player)
    .party.flatMap((id) => generalById(player, id) ?? [])
    .map((general) => ({
      generalId: general.id,
      pointNum: withBonus(sum(POINTS.slice(0, checkpoints)), bonusOf(player, general)),
    }));
}

export function pushRetreat(player: Player): void {
  const { state, start } = retreatOf(player);
  const isAway = state !== OutingState.NONE;
  // A finished retreat has passed all checkpoints whatever the clock says, since it can be
  // finished before its time.
  const passed = RETREAT.gap_time.filter((gap) => state === OutingState.FINISHED || start + gap <= player.clock.now);
  player.send(
    M_GENERAL_TOWER_INFO.of({
      pointState: state,
      leftImmediatelyTimes: finishesOf.left(player),
      endTime: isAway ? start + RETREAT.max_time : 0,
      todayPoint: sum(POINTS),
      todayOpenCountry: campOfTheDay(player),
      todayEffect: CAMP_BONUS,
      generalList: isAway ? pointsAt(player, passed.length) : [],
      pointList: POINTS,
    }),
  );
}

/** No screen asks when its clock has run out. */
export function finishRetreat(player: Player): void {
  const retreat = retreatOf(player);
  // The update calls this on and on after the time is over; just the first call may change the
  // state and send.
  if (retreat.state !== OutingState.RUNNING) return;
  retreat.state = OutingState.FINISHED;
  pushRetreat(player);
}

export function finishRetreatIfDue(player: Player): void {
  if (retreatOf(player).start + RETREAT.max_time <= player.clock.now) finishRetreat(player);
}

function start(player: Player, ids: readonly number[]): boolean {
  const party = partyOf(player, ids);
  // One general who cannot train keeps the whole party at home. A refused party makes this
  // `undefined`, which the return turns into false.
  const canGo = retreatOf(player).state === OutingState.NONE && party?.every(({ tid }) => generalRows[tid].can_train);
  if (canGo) Object.assign(retreatOf(player), { state: OutingState.RUNNING, start: player.clock.now, party: ids });
  return canGo ?? false;
}

/** Ends the retreat, and pays all its points. */
function end(player: Player): void {
  const retreat = retreatOf(player);
  if (retreat.state === OutingState.NONE) return;
  if (retreat.state === OutingState.RUNNING) {
    // The first early end never reaches `use`, so it costs neither gold nor one of the day's
    // finishes. On a refusal the retreat simply goes on.
    if (retreat.hasFinishedEarly && !finishesOf.use(player)) {
      player.hint(OUTING_HINTS.cannotFinish);
      return;
    }
    retreat.hasFinishedEarly = true;
  }
  // Counts all checkpoints, however many have been passed.
  const generalPointList = pointsAt(player, POINTS.length);
  retreat.state = OutingState.NONE;
  grant(player, { trainPoint: sum(generalPointList.map(({ pointNum }) => pointNum)) });
  // Sent before the points, an order that the test insists on; the state must already be NONE
  // here.
  pushRetreat(player);
  player.send(M_GENERAL_TOWER_POINT.of({ generalPointList }));
  // The full time is credited even when the retreat ended early.
  addActivityScore(player, 'ashram', RETREAT.max_time);
}

export const retreatRequests = [
  on(C_GENERAL_TOWER_INFO, pushRetreat),
  on(C_START_GENERAL_TOWER, (player, { generalList }) => {
    player.send(M_START_GENERAL_TOWER.of({ result: Number(start(player, generalList)) }));
    // Sent after a refusal too, so the screen shows the state that really holds.
    pushRetreat(player);
  }),
  on(C_GENERAL_TOWER_POINT, end),
  on(C_TOWER_CANCEL_TRAIN, (player) => {
    const retreat = retreatOf(player);
    // A finished retreat is not touched, so its points can still be collected.
    if (retreat.state === OutingState.RUNNING) retreat.state = OutingState.NONE;
    pushRetreat(player);
  }),
];
