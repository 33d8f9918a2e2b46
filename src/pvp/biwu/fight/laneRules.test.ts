/*
 * Runs the course of a fight without any scene, on a frozen clock that the tests advance by hand.
 * prepare loads sample content, replaces the lookup of the player's generals and records each
 * state change. One test goes through all verdicts and team sizes, one looks at the timing of the
 * hurts, and one at the hit points of a single army.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BattleSide, M_WUDAO_CHALLENGE_START } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { shownMaster } from '../../shared/shownMaster';
import { BiWuConst } from '../BiWuConst';
import { BiWuManager } from '../BiWuManager';
import { BiWuFightArmyVo } from './BiWuFightArmyVo';
import { BiWuFightCourse } from './BiWuFightCourse';
import { BiWuFightState } from './BiWuFightState';
import { BiWuFightVo } from './BiWuFightVo';

const TIDS = [1001, 1002, 1004, 1007, 1010];
const ROWS = TIDS.map((_, row) => row);
/**
 * Five rows with two outcomes each give 2 ** 5 = 32 verdicts.
 */
const ALL_VERDICTS = 2 ** TIDS.length;

const record = (tid: number) => ({ generalId: tid, tid, level: 10, upgrade: 0, awake: 0 });

/** Bit i of `wins` is set where the attacker wins row i. */
const verdictOf = (wins: number, attackers: number) =>
  M_WUDAO_CHALLENGE_START.of({
    result: 1,
    resultList: ROWS.map((row) => (wins & (1 << row) ? BattleSide.ATTACK : BattleSide.DEFENSE)),
    attGeneralList: TIDS.slice(0, attackers).map((tid) => record(tid)),
    defGeneralList: TIDS.map((tid) => ({ ...record(tid), generalId: tid + 100 })),
  });

async function prepare() {
  await loadSampleContent();
  clock.freeze();
  // Lets any id count as one of the player's generals, at level 10.
  const ownGeneral = (id: number) => shownMaster(id, { id, level: 10 });
  vi.spyOn(MasterManager.getInstance(), 'getMasterVoById').mockImplementation(ownGeneral);
  const manager = BiWuManager.getInstance();
  const course = new BiWuFightCourse();
  const states: number[] = [];
  manager.addEventListener(BiWuManager.UPDATE_FIGHT_STATE, () => states.push(manager.fightState), states);
  return { manager, course, states };
}

test('each verdict, with any number of attackers and at any time, ends the fight once and spares the winners', async () => {
  const { manager, course, states } = await prepare();
  const { MOVE, FIGHT, END, START } = BiWuFightState;
  for (let wins = 0; wins < ALL_VERDICTS; wins++) {
    for (const attackers of [1, 2, 3, 4, 5]) {
      // Half of the 160 fights get their verdict before the march and half only after it, so the
      // course must cope with either order.
      const isLate = (wins + attackers) % 2 === 0;
      const verdict = verdictOf(wins, attackers);
      course.begin();
      if (!isLate) course.takeVerdict(verdict);
      manager.fightState = MOVE;
      clock.advance(BiWuConst.MOVE_TIME + 10);
      if (isLate) course.takeVerdict(verdict);
      clock.advance(6000);
      const { attArmyList, defArmyList } = manager.fightVo;
      // An army without a general counts as dead even in a row its side has won, so only winners
      // with a masterVo are checked.
      const fallenWinners = [...attArmyList, ...defArmyList].filter((it) => it.isWin && it.masterVo && it.isDead);
      // splice(0) hands over the recorded states and empties the list in one go.
      expect([wins, attackers, fallenWinners, states.splice(0)]).toEqual([wins, attackers, [], [MOVE, FIGHT, END]]);
      // cancel and the return to START prepare the next fight; clearing the list drops the change
      // to START from its record.
      course.cancel();
      manager.fightState = START;
      states.length = 0;
    }
  }
});

test('both sides of a row are hurt twice, a second apart, and then its loser has fallen', async () => {
  const { manager, course } = await prepare();
  // Keyed by army id, which joins player and general, so ten entries mean that all ten armies were
  // hurt.
  const hurts = new Map<string, number[]>();
  manager.fightVo.addEventListener(
    BiWuFightVo.HURT,
    ({ data: { id } }) => hurts.set(id, [...(hurts.get(id) ?? []), clock.now]),
    hurts,
  );
  course.begin();
  course.takeVerdict(verdictOf(0b00111, 5));
  manager.fightState = BiWuFightState.MOVE;
  clock.advance(8000);
  expect([hurts.size, new Set([...hurts.values()].map((times) => times.length))]).toEqual([10, new Set([2])]);
  for (const [first, second] of hurts.values()) expect(second - first).toBeGreaterThan(1000);
  // With 0b00111 the attackers of the last two rows lose, and only they are dead at the end.
  expect(manager.fightVo.attArmyList.map(({ isDead }) => isDead)).toEqual([false, false, false, true, true]);
});

test('an army has the hit points of its general, whom it can lose; also a general without a level can fall', async () => {
  await prepare();
  const army = new BiWuFightArmyVo('9', true, 1);
  // A new army has no general: its masterId is 0, it counts as dead, and its id ends in 0.
  expect([army.isDead, army.id]).toEqual([true, '9_0']);
  army.masterId = 1001;
  expect([army.hp, army.isDead, army.id]).toEqual([25_000, false, '9_1001']);
  army.masterId = 0;
  expect([army.hp, army.isDead]).toEqual([0, true]);
  // Level 0 would give no hit points; maxHp stays at 1 and a hurt takes 1, so the loser can still
  // fall. A winner's hurt is 0.
  army.masterVo = shownMaster(1001, { level: 0 });
  expect([army.maxHp, army.randomHurt]).toEqual([1, 1]);
  army.isWin = true;
  expect(army.randomHurt).toBe(0);
});
