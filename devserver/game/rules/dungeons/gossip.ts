/*
 * Runs a maze of floors where the player picks a door, fights behind it, and climbs if it was the
 * right one or falls a floor if not. A win leads through `goThrough` to `climb` or `fall`; a
 * defeat stores the door in `lostAt`, which blocks further battles until the client asks to choose
 * again. The run is replaced by a reset, while solved floors, taken awards and the best time
 * outlive it.
 */
import {
  C_ASK_RIGHT_DOOR,
  C_DUP_BAGUA_INFO,
  C_DUP_BAGUA_RESET,
  C_FAIL_AFTER_RE_SELECT_DOOR,
  DupConst,
  FunctionId,
  M_ASK_RIGHT_DOOR,
  M_BAGUA_CHALLENGE_RESULT,
  M_DUP_BAGUA_INFO,
  M_DUP_BAGUA_RESET,
  M_FAIL_AFTER_RE_SELECT_DOOR,
  PrepFightBattleConst,
} from '#protocol';
import { FLOORS } from '../../../content/dungeons/side/stages';
import { SIDE_HINTS } from '../../../content/dungeons/side/texts';
import { daily, on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { battleKinds } from '../battle/kinds';
import { isFunctionOpen } from '../functions';
import { defendersOf } from './fights';
import { ownRankings, pushRanking } from './rankings';

const RESULT = { climbed: 1, passed: 2, fell: 3, climbedAgain: 4 };
/** As the start time, once the maze is passed. */
const CLOSED = -1;
const DAILY_RESETS = 2;
/** The made-up players' pass times, in seconds. */
const [BEST_TIME, TIME_STEP] = [210, 95];

/**
 * `tried` has one set for each floor, read at `floorId - 1`, so floor ids must count up from 1
 * without gaps.
 */
const freshRun = () => ({ startTime: 0, floorId: 1, lostAt: 0, tried: FLOORS.map(() => new Set<number>()) });

/** `solved` has the floors whose right door is known, `awarded` those whose award is taken. */
const state = slice(({ isRich, clock }) => ({
  run: isRich ? { ...freshRun(), startTime: clock.now, floorId: 2 } : freshRun(),
  solved: new Set(isRich ? [1] : []),
  awarded: new Set(isRich ? [1] : []),
  bestTime: 0,
}));
const today = daily(() => ({ resets: 0 }));

/**
 * Undefined once the run has climbed past the last floor; callers take that as the end of the
 * maze.
 */
const floorOf = (player: Player) => FLOORS.find(({ id }) => id === state(player).run.floorId);
const floorAwardOf = (player: Player) => awardList(floorOf(player)?.award ?? []);

function pushInfo(player: Player): void {
  const { run, bestTime } = state(player);
  player.send(
    M_DUP_BAGUA_INFO.of({
      startTime: run.startTime,
      floorId: run.floorId,
      floorState: run.lostAt,
      leftResetTimes: DAILY_RESETS - today(player).resets,
      floorAward: floorAwardOf(player),
      hadOpenList: floorOf(player)?.doors ?? [],
      hadTryList: [...(run.tried[run.floorId - 1] ?? [])],
      bestPassCost: bestTime,
    }),
  );
}

function climb(player: Player, { id, award }: (typeof FLOORS)[number]) {
  const own = state(player);
  // Read before the award is marked as taken, because it also selects the result sent below.
  const wasTaken = own.awarded.has(id);
  // A full bag leaves the award for the next run.
  const isGiven = !wasTaken && give(player, award);
  if (isGiven) own.awarded.add(id);
  own.solved.add(id);
  // The step up must come before the next check, which asks whether there is a floor at the new
  // number.
  own.run.floorId++;
  const given = isGiven ? award : [];
  if (floorOf(player))
    return wasTaken ? { result: RESULT.climbedAgain, shown: award } : { result: RESULT.climbed, shown: given };
  // At least 1, since a best time of 0 stands for no finished run.
  const time = Math.max(player.clock.now - own.run.startTime, 1);
  own.bestTime = Math.min(own.bestTime || time, time);
  own.run.startTime = CLOSED;
  return { result: RESULT.passed, shown: given };
}

function fall(player: Player, doorId: number) {
  const { run } = state(player);
  // The door is noted on the floor where it was tried, before the number drops: a wrong door on
  // floor 3 goes into `tried[2]`, and the player stands on floor 2. From floor 1 there is no lower
  // place to fall to.
  run.tried[run.floorId - 1].add(doorId);
  run.floorId = Math.max(run.floorId - 1, 1);
  return { result: RESULT.fell, shown: [] };
}

function goThrough(player: Player, doorId: number): void {
  const floor = floorOf(player);
  if (!floor) return;
  const { result, shown } = doorId === floor.rightDoor ? climb(player, floor) : fall(player, doorId);
  const newFloor = state(player).run.floorId;
  player.send(M_BAGUA_CHALLENGE_RESULT.of({ selectResult: result, newFloor, doorId, floorAward: awardList(shown) }));
}

battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_DUP_GOSSIP, {
  offersStrongest: true,
  begin(player, doorId) {
    const { run } = state(player);
    const floor = floorOf(player);
    if (!floor || !isFunctionOpen(player, FunctionId.FUNOPEN_DUP_GOSSIP) || run.lostAt) return undefined;
    // A door found wrong in this run cannot be entered again; a reset empties these sets.
    if (!floor.doors.includes(doorId) || run.tried[floor.id - 1].has(doorId)) return undefined;
    // The clock starts with the first battle of a run and is left alone by later ones.
    run.startTime ||= player.clock.now;
    return { defenders: defendersOf(floor) };
  },
  // The battle's `cityId` carries the door, as `begin` was given it in place of a city.
  end: (player, { cityId: doorId }, isWon) => ({
    afterwards() {
      if (isWon) goThrough(player, doorId);
      else state(player).run.lostAt = doorId;
      pushInfo(player);
    },
  }),
});

ownRankings.set(DupConst.TYPE_GOSSIP, (player) => {
  // Place 0 gets 210 seconds, place 2 gets 210 + 95 * 2 = 400.
  const timeAt = (place: number) => BEST_TIME + TIME_STEP * place;
  pushRanking(player, DupConst.TYPE_GOSSIP, state(player).bestTime, timeAt, (time) => time);
});

function reset(player: Player): void {
  // A run that has not started cannot be reset; a finished one can, as its start time is `CLOSED`
  // and not 0.
  const mayReset = today(player).resets < DAILY_RESETS && state(player).run.startTime !== 0;
  if (!mayReset) player.hint(SIDE_HINTS.cannotReset);
  player.send(M_DUP_BAGUA_RESET.of({ res: Number(mayReset) }));
  if (!mayReset) return;
  today(player).resets++;
  state(player).run = freshRun();
  pushInfo(player);
}

export const gossipRules: Rules = {
  name: 'gossip',
  requests: [
    on(C_DUP_BAGUA_INFO, pushInfo),
    on(C_DUP_BAGUA_RESET, reset),
    on(C_FAIL_AFTER_RE_SELECT_DOOR, (player) => {
      const { run } = state(player);
      run.lostAt = 0;
      player.send(M_FAIL_AFTER_RE_SELECT_DOOR.of({ newFloor: run.floorId, floorAward: floorAwardOf(player) }));
      pushInfo(player);
    }),
    on(C_ASK_RIGHT_DOOR, (player) => {
      // The list keeps one place for each floor, with 0 where the right door has not been found
      // yet.
      const rightList = FLOORS.map(({ id, rightDoor }) => (state(player).solved.has(id) ? rightDoor : 0));
      player.send(M_ASK_RIGHT_DOOR.of({ rightList }));
    }),
  ],
};
