/*
 * Checks the dungeon records and the terms derived from them, against the sample content that is
 * loaded afresh before each test. The first test replaces the system parameters and VIP powers by
 * computed numbers, so that a limit shows which sources went into it. The others hand in records
 * through `giveRecord` and `giveRecords`, then read them back through `DupConst`, `DupMainManager`
 * or `recordOf`. One follows a price through single and full updates, one walks three stages
 * through their states, and the last sets the server's date to see which days and kinds are open.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DupGeneralActManager_3, DupGeneralActManager_7 } from '#activities/ranked/dupGeneral/DupGeneralActManager';
import { HallActManager, HallActManager_2 } from '#activities/ranked/hall/HallActManager';
import { GameManager } from '#core/app/GameManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { loadSampleContent } from '#testing/content';
import { giveRecord, giveRecords, recordOf } from '#testing/dungeons';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { VipManager } from '#welfare/vip/VipManager';
import { DupConst } from '../DupConst';
import { DupMainManager } from './DupMainManager';

beforeEach(() => loadSampleContent());

/** Kind, tab text, price parameter, limit parameter, VIP key, what the activities add. */
const TERMS = [
  [1, 100710, 'DUP_DAN_BUY_COST', 'DUP_DAN_BUY_MAX', 8, 3],
  [2, 100711, 'DUP_HUN_BUY_COST', 'DUP_HUN_BUY_MAX', 5, 3],
  [3, 100712, 'DUP_CAILIAO_BUY_COST', 'DUP_CAILIAO_BUY_MAX', 5, 3],
  [4, 100714, 'DUP_SHU_BUY_COST', 'DUP_SHU_BUY_MAX', 5, 3],
  [5, 100713, 'DUP_BAO_BUY_COST', 'DUP_BAO_BUY_MAX', 5, 3],
  [6, 100715, 'DUP_EXP_BUY_COST', 'DUP_EXP_BUY_MAX', 6, 3],
  [7, 100716, 'DUP_MONEY_RESET_BUY', 'DUP_MONEY_RESET_NUM', 4, 3],
  [9, 0, 'DUP_GENERAL_BUY', 'DUP_GENERAL_BUY_COUNT', 13, 10],
  [11, 101625, 'DUP_ALL_STEP_BUY_COST', 'DUP_ALL_STEP_BUY_MAX', 5, 3],
  [12, 100717, 'DUP_TU_BUY_COST', 'DUP_TU_BUY_MAX', 5, 3],
  [13, 100719, 'DUP_XIULIAN_BUY', 'DUP_XIULIAN_BUY_COUNT', 17, 3],
  [15, 0, 'DUP_CRUSADE_BUY', 'DUP_CRUSADE_BUY_COUNT', 16, 0],
  [18, 0, 'DUP_ELITE_BUY', 'DUP_ELITE_BUY_COUNT', 0, 0],
  [22, 100718, null, 'DUP_BAOJIA_BUY_MAX', 23, 3],
  [10, 0, null, null, 0, 0],
  [16, 0, null, null, 0, 0],
] as const;

// A limit is parameter id * 10,000 + VIP key * 100 + activity extra. For kind 1 the last two give
// 8 * 100 + 3 = 803, on top of the parameter's share, so a swapped key or a missing activity
// changes the sum.
test('each kind has its own name, price and limit', () => {
  // Every source gives a number by which it can be told from the others.
  const moreFights = new Map<number, number>([
    [SysParamConst.HALL_ACT_ADD_COUNT, 1],
    [SysParamConst.HALL_ACT_ADD_COUNT_2, 2],
  ]);
  // The two hall parameters give 1 and 2, which makes the 3 in most rows of `TERMS`. Any other id
  // is scaled up, so it can't be mistaken for a VIP or activity share.
  vi.spyOn(SysParamManager.getInstance(), 'getSysCount').mockImplementation((id) => moreFights.get(id) ?? id * 10_000);
  vi.spyOn(VipManager.getInstance(), 'getPowerNumByCurrentLvl').mockImplementation((key) => key * 100);
  GameManager.getInstance().setServerTime(1000);
  // The server's time is 1000, so an end at 2000 keeps all four activities running. Kind 9 expects
  // 10 from the two general ones, as 3 + 7.
  for (const Running of [HallActManager, HallActManager_2, DupGeneralActManager_3, DupGeneralActManager_7])
    Running.getInstance().endTime = 2000;
  // A row without a parameter expects 0 from it, so kind 22 has price 0 but still a limit.
  const valueOfParam = (name: keyof typeof SysParamConst | null) => (name ? SysParamConst[name] * 10_000 : 0);
  for (const [type, text, price, limit, vipKey, added] of TERMS) {
    // `type` stands on both sides only so that a failed comparison shows which kind it was.
    expect([
      type,
      DupConst.getTypeNameByType(type),
      DupConst.getFightNeedBuy(type),
      DupConst.getFightMaxNum(type),
    ]).toEqual([
      type,
      text ? LanguageUtil.getLanguage(text) : '',
      valueOfParam(price),
      valueOfParam(limit) + vipKey * 100 + added,
    ]);
  }
});

test("a record's price holds, also when it is 0; a full list forgets the kinds that it leaves out", () => {
  giveRecords({ type: DupConst.TYPE_DAN, buyGold: 0 }, { type: DupConst.TYPE_BAOJIA, buyGold: 35 });
  expect([DupConst.TYPE_DAN, DupConst.TYPE_BAOJIA].map(DupConst.getFightNeedBuy)).toEqual([0, 35]);
  // A single record replaces that of its own kind and leaves the other, with its place in the
  // list, as it was.
  giveRecord({ type: DupConst.TYPE_DAN, buyGold: 5 });
  expect(DupMainManager.getInstance().dupList.map(({ buyGold }) => buyGold)).toEqual([5, 35]);
  giveRecords();
  // With both records gone, the first kind falls back to its price parameter, 20 in the sample
  // content. The second has no such parameter and gives 0.
  expect([DupConst.TYPE_DAN, DupConst.TYPE_BAOJIA].map(DupConst.getFightNeedBuy)).toEqual([20, 0]);
});

// `curlDup` is the stage to fight and `maxDup` the highest one passed. In the last row `curlDup`
// is 0, which means that nothing is left to fight: all three are passed and the shown stage falls
// back to 13.
test.each([
  { curlDup: 11, maxDup: 0, states: ['current', 'locked', 'locked'], swept: [], shownId: 11 },
  { curlDup: 13, maxDup: 12, states: ['passed', 'passed', 'current'], swept: [11, 12], shownId: 13 },
  { curlDup: 0, maxDup: 13, states: ['passed', 'passed', 'passed'], swept: [11, 12, 13], shownId: 13 },
])('the stages at current stage $curlDup', ({ curlDup, maxDup, ...expected }) => {
  giveRecord({ type: DupConst.TYPE_CRUSADE, curlDup, maxDup });
  const [dup, ids] = [recordOf(DupConst.TYPE_CRUSADE), [11, 12, 13]];
  const states = ids.map((id) => dup.stateOf(id));
  expect({ states, swept: ids.filter((id) => dup.canSweep(id)), shownId: dup.shownId }).toEqual(expected);
});

test('Sunday is day 7, and the competition and the elite dungeon ask no gate', () => {
  giveRecords(...[DupConst.TYPE_TU, DupConst.TYPE_COMPETITION, DupConst.TYPE_ELITE, 16, 0].map((type) => ({ type })));
  const isOpenOn = (dayOfMonth: number) => {
    // Months count from 0, so 2 is March; 7, 8 and 9 March 2026 are a Saturday, a Sunday and a
    // Monday.
    vi.spyOn(GameManager.getInstance(), 'getServerDate').mockReturnValue(new Date(2026, 2, dayOfMonth));
    return recordOf(DupConst.TYPE_TU).isOpen;
  };
  const [saturday, sunday, monday] = [7, 8, 9];
  expect([saturday, sunday, monday].map(isOpenOn)).toEqual([false, true, true]);
  // The results follow the order in which the records were given: the last two are the kinds 16
  // and 0.
  expect(DupMainManager.getInstance().dupList.map((dup) => dup.funntionIsOpen)).toEqual([
    false,
    true,
    true,
    true,
    false,
  ]);
});
