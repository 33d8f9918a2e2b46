/*
 * Checks the interior's rules by feeding server messages to the manager and reading back plots,
 * counts, income and refusals. Sample tables are loaded and the clock is pinned before each test,
 * so every expected number follows from those tables and NOW. Refusals are compared as texts
 * looked up by id, because the utility returns words and not ids.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { RoleManager } from '#core/role/RoleManager';
import { M_BUILD_LIST, M_TOP_BUILD, M_TOP_BUILD_ADD } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { recordEvents } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { BuildingType, InteriorConst } from './InteriorConst';
import { InteriorManager } from './InteriorManager';
import { InteriorUtil } from './InteriorUtil';
import { TileVo } from './TileVo';

const NOW = 1_800_000_000;
/**
 * A finished level 3 building that has stood for exactly one day. Tests override just the fields
 * they are about.
 */
const FARM = { id: 1, status: 1, type: 1, lev: 3, buildEndTime: NOW - 86_400, upEndTime: 0, output: 0 };
let manager: InteriorManager;
let first: TileVo;

/**
 * Each change is laid over FARM, so without an id it lands on plot 1.
 */
const setPlots = (...changes: Partial<typeof FARM>[]) =>
  manager.setBuildList(M_BUILD_LIST.of({ buildList: changes.map((change) => ({ ...FARM, ...change })) }));
const setPraetorium = (lev: number, endTime = 0) =>
  manager.setPraetorium(M_TOP_BUILD.of({ lev, endTime, queueNum: 2 }));
const textOf = (id?: number) => id && LanguageUtil.getLanguage(id);

beforeEach(async () => {
  await loadSampleContent();
  // Remaining times and ages are measured against this clock; a running one would make the exact
  // seconds below drift.
  vi.spyOn(GameManager.getInstance(), 'clientTime', 'get').mockReturnValue(NOW);
  manager = InteriorManager.getInstance();
  [first] = manager.tiles;
});

test('a plot raises its changes in order, the first ones before it counts as known', () => {
  const order = [
    TileVo.ACTIVE,
    TileVo.LV_UP,
    TileVo.BUILDING_TYPE_CHANGE,
    TileVo.FINISH_TIME_CHANGE,
    TileVo.OUT_PUT_CHANGE,
  ];
  const raised = recordEvents(order, first);
  const known: boolean[] = [];
  first.addEventListener(TileVo.OUT_PUT_CHANGE, () => known.push(first.init), known);
  setPlots({ lev: 0, buildEndTime: NOW + 50, upEndTime: 7, output: 1 });
  // Splicing empties the recorded array in place, so the next check sees the second update alone.
  expect(raised.splice(0)).toEqual(order);
  // At level 0 the end comes from buildEndTime, and the 7 in upEndTime is ignored. The start is
  // NOW + 50 less the 120 seconds of level 1.
  expect([first.oddBuildTime, first.buildStartTime]).toEqual([50, NOW - 70]);
  setPlots({ lev: 1 });
  expect(raised).toEqual([TileVo.LV_UP, TileVo.FINISH_TIME_CHANGE, TileVo.OUT_PUT_CHANGE]);
  expect(known).toEqual([false, true]);
});

test('the headquarters level decides what is openable, announced and allowed', () => {
  const ids = (isIn: (tile: TileVo) => boolean) => manager.tiles.filter(isIn).map((tile) => tile.id);
  setPraetorium(2);
  // Plot 1 has no predecessor, which counts as an opened one. Plots 6 and 7 unlock at level 3, one
  // above the headquarters.
  expect([ids((tile) => manager.isOpenable(tile)), ids((tile) => tile.herald)]).toEqual([[1], [6, 7]]);
  setPlots({ id: 1 });
  expect(ids((tile) => manager.isOpenable(tile))).toEqual([2]);
  expect([manager.canUseTileCount, manager.getCanBuildCount(BuildingType.FARMLAND)]).toEqual([5, 3]);
});

test('income counts finished buildings only, and the bonus is not rounded', () => {
  setPlots({ id: 1 }, { id: 2, lev: 1 }, { id: 3, lev: 0 }, { id: 4, type: 2 });
  manager.setIncrease(M_TOP_BUILD_ADD.of({ grass: 140, silver: 0, boom: 2550 }));
  // Levels 3 and 1 yield 720 together; the level 0 farm and the type 2 building are left out. Then
  // (720 + 2 * 140) * 12550 / 10000 = 1255.
  expect(manager.getIncome(BuildingType.FARMLAND, manager.lcInc)).toEqual({ base: 720, total: 1255 });
});

test('prices of speed-ups, queues and levels', () => {
  expect([300, 301, 3601].map(InteriorConst.getSpeedCost)).toEqual([0, 6, 61]);
  expect([2, 3, 5, 6].map(InteriorConst.getBuildingListCost)).toEqual([0, 200, 1000, 0]);
  setPlots({});
  expect(InteriorUtil.getInvested(first)).toBe(1000 + 4000 + 9000);
});

// Silver is checked first, then level, then queue, so the first row fails on silver although the
// other two would refuse as well. In the third row the headquarters and plot 2 fill both queues;
// an end time equal to NOW still occupies one.
test.each([
  [15_999, 3, NOW, 1179],
  [16_000, 3, NOW, 1188],
  [16_000, 4, NOW, 1184],
  [16_000, 4, 0, undefined],
])('upgrading level 3 with %i silver under level %i, busy until %i: %s', (silver, lev, endTime, refusal) => {
  RoleManager.getInstance().roleInfo.silverCoin = silver;
  setPraetorium(lev, endTime);
  setPlots({}, { id: 2, upEndTime: NOW + 9 });
  expect(InteriorUtil.upgradeRefusal(first)).toBe(textOf(refusal));
});

// An age of exactly 86400 seconds is enough. One second less refuses, and does so before the
// waiting output is looked at.
test.each([
  [{}, undefined],
  [{ buildEndTime: NOW - 86_399, output: 1 }, 1194],
  [{ output: 1 }, 1200],
])('removing %o: %s', (change, refusal) => {
  setPlots(change);
  expect(InteriorUtil.removeRefusal(first)).toBe(textOf(refusal));
});
