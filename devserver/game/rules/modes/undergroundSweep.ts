/*
 * Runs a sweep: the player pays food, waits, and then collects awards of the floors above without
 * walking them. A sweep goes from none to running to finished, and back to none once its award has
 * been given. `start` fixes award and end time, the regular update finishes a sweep that is due,
 * and the end request hands the award over. The client is told of the state after each of these
 * changes.
 */
import {
  C_DUP_UNDERGROUND_END_SWEEP,
  C_DUP_UNDERGROUND_PREVIEW_SWEEP,
  C_DUP_UNDERGROUND_START_SWEEP,
  C_DUP_UNDERGROUND_SWEEP_INFO,
  M_DUP_UNDERGROUND_END_SWEEP,
  M_DUP_UNDERGROUND_PREVIEW_SWEEP,
  M_DUP_UNDERGROUND_START_SWEEP,
  M_DUP_UNDERGROUND_SWEEP_INFO,
  PRIVILEGE_TYPE,
} from '#protocol';
import { FLOORS } from '../../../content/modes/undergroundFloors';
import { on, slice } from '../../feature';
import { type Amount, awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { hasPrivilege } from '../../privileges';
import { pay } from '../../wallet';
import { runOf } from './undergroundRun';

const STATE = { none: 0, running: 1, finished: 2 };
/**
 * Price and duration of one pass; three passes take 90 seconds and 150 food.
 */
const PASS = { seconds: 30, food: 50 };
const MOST_PASSES = 10;

const sweepOf = slice(() => ({ state: STATE.none, endTime: 0, award: [] as Amount[] }));

export function pushSweep(player: Player): void {
  const { state, endTime } = sweepOf(player);
  player.send(M_DUP_UNDERGROUND_SWEEP_INFO.of({ state, endTime, grass: PASS.food, sweepTime: PASS.seconds }));
}

/** No screen asks when its clock has run out. */
export function finishSweep(player: Player): void {
  const sweep = sweepOf(player);
  // An idle sweep has an end time of 0 and so looks due at every update; this keeps it from being
  // marked as finished.
  if (sweep.state !== STATE.running) return;
  sweep.state = STATE.finished;
  pushSweep(player);
}

export function finishSweepIfDue(player: Player): void {
  if (sweepOf(player).endTime <= player.clock.now) finishSweep(player);
}

function start(player: Player, times: number): boolean {
  const sweep = sweepOf(player);
  const { floor } = runOf(player);
  // A finished sweep also blocks a new one until its award is collected, and floor 1 has no floor
  // above it to sweep.
  const isOffered = hasPrivilege(player, PRIVILEGE_TYPE.DNF) && floor > 1 && sweep.state === STATE.none;
  const isWellFormed = Number.isInteger(times) && times >= 1 && times <= MOST_PASSES;
  // Paying is the last condition, so a refused request costs nothing.
  if (!isOffered || !isWellFormed || !pay(player, { foodGrass: PASS.food * times })) return false;
  // Each pass brings what the floors above hold in their first boxes.
  const found = FLOORS.slice(0, floor - 1).flatMap(
    ({ tiles }) => tiles.find(({ award }) => award.length > 1)?.award ?? [],
  );
  // Builds new amounts, as multiplying in place would alter the floor tables. With 3 passes, an
  // amount of 2 becomes 6.
  const award = found.map(({ tid, num }) => ({ tid, num: num * times }));
  Object.assign(sweep, { state: STATE.running, endTime: player.clock.now + PASS.seconds * times, award });
  return true;
}

export const sweepRequests = [
  on(C_DUP_UNDERGROUND_SWEEP_INFO, pushSweep),
  on(C_DUP_UNDERGROUND_START_SWEEP, (player, { times }) => {
    player.send(M_DUP_UNDERGROUND_START_SWEEP.of({ result: Number(start(player, times)) }));
    pushSweep(player);
  }),
  on(C_DUP_UNDERGROUND_PREVIEW_SWEEP, (player) => {
    const { state, award } = sweepOf(player);
    // The preview stays empty while the sweep is still running.
    const sweepAward = state === STATE.finished ? awardList(award) : [];
    player.send(M_DUP_UNDERGROUND_PREVIEW_SWEEP.of({ sweepAward }));
  }),
  on(C_DUP_UNDERGROUND_END_SWEEP, (player) => {
    const sweep = sweepOf(player);
    // If `give` returns false, the sweep stays finished and the award can be asked for again.
    const isTaken = sweep.state === STATE.finished && give(player, sweep.award);
    // Sent before the reset below, which empties the award.
    player.send(M_DUP_UNDERGROUND_END_SWEEP.of({ sweepAward: isTaken ? awardList(sweep.award) : [] }));
    if (isTaken) Object.assign(sweep, { state: STATE.none, endTime: 0, award: [] });
    pushSweep(player);
  }),
];
