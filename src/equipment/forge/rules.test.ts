/*
 * Checks the forge managers without any panel, on sample content loaded afresh for each test.
 * Items are built by hand or laid into the bag, and the managers are then asked for prices,
 * limits, candidates, wash ranges and dots. Since the managers are shared singletons, a test that
 * closes a gate or replaces a table changes what later checks in that test see. Most expectations
 * sit on both sides of a limit.
 */
import { beforeEach, expect, test } from 'vitest';
import { RoleManager } from '#core/role/RoleManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { M_STONE_ATTR_GET, openWashRows } from '#protocol';
import { SubBuildStrengthManager } from '#subgenerals/forge/strength/SubBuildStrengthManager';
import { fillBag, stacksOf } from '#testing/bag';
import { loadSampleContent } from '#testing/content';
import { recordEvents } from '#testing/watch';
import { BuildAdvanceManager } from './advance/BuildAdvanceManager';
import { BuildManager } from './BuildManager';
import { BuildGemsynManager } from './gems/BuildGemsynManager';
import { BuildMosiaManager } from './gems/BuildMosiaManager';
import { BuildStrengthManager } from './strength/BuildStrengthManager';
import { BuildWashManager } from './wash/BuildWashManager';

/** A violet weapon, and a blue one of the sub-generals. */
const [SWORD, DAGGER] = [154001, 190001];
const [FORCE_3, FORCE_4, INTELLECT_1, INTELLECT_2] = [120103, 120104, 120201, 120202];

const piece = (tid: number, state: Partial<PropsVo> = {}) => Object.assign(new PropsVo(tid, 1), { id: 900 }, state);
/**
 * Hole ids start at 1, and a gem id of 0 means that the hole is free.
 */
const withGems = (...tids: number[]) =>
  piece(SWORD, { gemInfoList: tids.map((stoneTid, index) => ({ holeId: index + 1, stoneTid })) });

function setGate(id: number, isOpened: boolean): void {
  Object.assign(FunctionOpenManager.getInstance().getFunctionOpenVo(id) ?? {}, { isOpened });
}

beforeEach(async () => {
  await loadSampleContent();
  // With all gates open, a refusal in a test comes from the rule under test; tests of a gate close
  // it themselves.
  for (const id of FunctionOpenManager.getInstance().openConfigData.keys()) setGate(id, true);
});

test.each([
  // The level, the silver of the generals' forge and of the sub-generals', the chance.
  [0, 500, 300, 100],
  [5, 980, 400, 99.5],
  [10, 1460, 500, 99],
  [100, 10_100, 2300, 90],
  [900, 86_900, 18_300, 10],
  [1499, 144_404, 30_280, 10],
  [1500, 0, 0, 10],
])('an attempt at level %i costs %i or %i silver and has a chance of %d', (strengthenLv, silver, subSilver, rate) => {
  const [generals, subGenerals] = [BuildStrengthManager.getInstance(), SubBuildStrengthManager.getInstance()];
  generals.parseConfigData({ 1: { suit: 1, id: 4, max_lv: 1500 } });
  subGenerals.parseConfigData({ 1: { tid: DAGGER, max_lv: 1500 } });
  // At the highest level nothing is left to buy, so both the price and the material are 0.
  const materiaTid = silver > 0 ? 100002 : 0;
  // For the generals the price is 500 + 96 per level, for the sub-generals 300 + 20: level 900
  // costs 86,900 and 18,300. The chance is 100 less a tenth of the level, but stays at 10 from
  // level 900 on.
  expect(generals.getStrengBaseVo(piece(SWORD, { strengthenLv }))).toMatchObject({ count: silver, rate, materiaTid });
  expect(subGenerals.getStrengBaseVo(piece(DAGGER, { strengthenLv }))).toMatchObject({ count: subSilver, rate });
});

test('a missing price parameter counts as nothing', () => {
  SysParamManager.getInstance().sysParamDic.delete(SysParamConst.EQUIP_STRENGTH_PRICE);
  // The base counts as 0, which leaves 96 × 10 = 960. The key is made of kind 1, quality 4 and
  // level 10.
  expect(BuildStrengthManager.getInstance().getStrengBaseVoByKey('1_4_10')).toMatchObject({
    count: 960,
    nextKey: '1_4_11',
  });
});

test.each([
  // The player's level and silver, the item's level, the dot in the generals' forge and in the sub-generals'.
  [8, 8084, 79, true, true],
  [8, 8083, 79, false, true],
  [8, 99_999, 80, false, true],
  [90, 99_999, 90, true, false],
  [90, 99_999, 120, false, false],
])('level %i with %i silver, an item at %i: %s, %s', (playerLvl, silverCoin, strengthenLv, ...dots) => {
  Object.assign(RoleManager.getInstance().roleInfo, { playerLvl, silverCoin });
  // At level 79 the generals' price is 500 + 96 × 79 = 8084, so one silver less puts out the dot.
  // A player of level 8 is held back from 80 on, which does not bind the sub-generals.
  expect([
    BuildStrengthManager.getInstance().checkCanStrength(piece(SWORD, { strengthenLv })),
    SubBuildStrengthManager.getInstance().checkCanStrength(piece(DAGGER, { strengthenLv })),
  ]).toEqual(dots);
});

test('an item in the bag is selected without a wearer, and is no copy of itself', () => {
  const [forge, advance] = [BuildManager.getInstance(), BuildAdvanceManager.getInstance()];
  const changes = recordEvents([BuildManager.SELECTE_CHANGE], forge);
  fillBag(stacksOf(SWORD, 1));
  // The same id is set twice on purpose: only a real change may raise the event.
  forge.selecteId = forge.selecteId = 1;
  expect([changes.length, advance.candidates, advance.checkCanAdvance(forge.selecteEquip)]).toEqual([1, [], false]);

  fillBag(stacksOf(SWORD, 5));
  Object.assign(BagManager.getInstance().getPropsById(2) ?? {}, { step: 1 });
  Object.assign(BagManager.getInstance().getPropsById(3) ?? {}, { strengthenLv: 9 });
  // The selected sword, id 1, is left out. Untouched copies come first, then the strengthened one,
  // then the advanced one, so that topping up takes the least valuable.
  expect(advance.candidates.map(({ id }) => id)).toEqual([4, 5, 3, 2]);
  expect(advance.checkCanAdvance(forge.selecteEquip)).toBe(true);
  setGate(FunctionOpenConst.FUNOPEN_BUILD_ADVANCE, false);
  expect(advance.checkCanAdvance(forge.selecteEquip)).toBe(false);
  // With a general chosen, the id is looked up among the items he wears and no longer in the bag.
  forge.roleSelId = 7;
  expect(forge.selecteEquip).toBeUndefined();
});

test.each([
  [200, 1000, 1],
  [201, 1000, 2],
  [400, 1000, 2],
  [600, 1000, 3],
  [800, 1000, 4],
  [950, 1000, 5],
  [951, 1000, 6],
  [20_001, 100_000, 1],
  [50, 0, 1],
])('a wash value of %i out of %i is in band %i', (value, highest, band) => {
  // The upper end belongs to the band: 200 of 1000 is in band 1 and 201 in band 2. A share of
  // 20.001 per cent still counts as 20, and a highest value of 0 gives band 1.
  expect(BuildWashManager.getInstance().getWashColorByValue(value, highest)).toBe(band);
});

test('the open rows follow the quality, and the lock items the locks', () => {
  const wash = BuildWashManager.getInstance();
  expect([1, 2, 3, 4, 5, 6].map(openWashRows)).toEqual([0, 0, 1, 2, 3, 3]);
  const [blue, violet, orange] = [153002, SWORD, 155002].map((tid) => piece(tid));
  const state = () => [wash.needLockCount, ...[blue, violet, orange].map((item) => wash.canLockAnother(item))];
  // One row always has to stay unlocked, so blue with its single row allows no lock, violet allows
  // one and orange two.
  expect(state()).toEqual([0, false, true, true]);
  wash.addSelect(3);
  // Choosing a row twice keeps it once, so the need stays at one item. The second row raises it to
  // three.
  wash.addSelect(3);
  expect(state()).toEqual([1, false, false, true]);
  wash.addSelect(1);
  expect([state(), wash.getSelectList()]).toEqual([
    [3, false, false, false],
    [3, 1],
  ]);
});

test('a wash is paid from all stacks of its item', () => {
  const wash = BuildWashManager.getInstance();
  const cost = wash.getWashBaseVo(piece(SWORD));
  const canPayWith = (stacks: number) => {
    fillBag(stacksOf(cost?.itemTid ?? 0, stacks));
    return cost && wash.hasWashItems(cost);
  };
  // Two stacks do not cover the price and three do, so the count has to run over all stacks.
  expect([2, 3].map(canPayWith)).toEqual([false, true]);
});

test('a pool is previewed under its last attribute, with the values of all its entries', () => {
  const wash = BuildWashManager.getInstance();
  const attr_list = [
    { key: 101, value: [90, 2] },
    { key: 102, value: [5, 7] },
  ];
  wash.parseConfigData({ 1: { color: 5, equip_upgrade: 2, attr_list, rare_list: [{ key: 102, value: [8, 30] }] } });
  // The first pool spans 2 to 90 across both its entries but carries only key 102, the last. The
  // rare pool makes a line of its own.
  expect(wash.getWashPreList(5, 2)).toEqual([
    { key: 102, min: 2, max: 90 },
    { key: 102, min: 8, max: 30 },
  ]);
  // The maximum for key 102 comes from the first line, 90 and not 30; a key that heads no line
  // gives 0, and an unknown pool an empty list.
  expect([wash.getWashAttMax(5, 2, 102), wash.getWashAttMax(5, 2, 101), wash.getWashPreList(4, 2)]).toEqual([
    90,
    0,
    [],
  ]);
});

test.each([
  ['no holes', [], FORCE_4, false],
  ['a free hole', [0], FORCE_3, true],
  ['a free hole, but that kind is in', [FORCE_3, 0], FORCE_3, false],
  ['another kind, but no free hole', [FORCE_3], INTELLECT_1, false],
  ['a better gem', [INTELLECT_1, FORCE_3], FORCE_4, true],
  ['a lesser gem', [INTELLECT_2], INTELLECT_1, false],
])('the dot of inlay with %s', (_, inlaid, held, hasDot) => {
  fillBag(stacksOf(held, 1));
  expect(BuildManager.getInstance().checkEquipFlag(withGems(...inlaid))).toBe(hasDot);
  setGate(FunctionOpenConst.FUNOPEN_BUILD_STRENG, false);
  // The inlay check hangs on the gate of strengthening, so closing that gate turns the dot off
  // even where a gem would fit.
  expect(BuildMosiaManager.getInstance().checkCanMosia(withGems(...inlaid))).toBe(false);
});

test('the next level of a gem has no more lines than the gem', () => {
  const gems = BuildGemsynManager.getInstance();
  const line = (value: number) => ({ key: 102, value });
  gems.updateStoneAtt(M_STONE_ATTR_GET.of({ tid: FORCE_3, curAttr: [line(1)], nextAttr: [line(2), line(3)] }));
  // The gem has one line, so the second line of the next level is cut off.
  expect([gems.tidAtt, gems.nextAtt]).toEqual([FORCE_3, [line(2)]]);
});
