/*
 * Exercises the gate that decides whether a function is open, and the link from icons to the
 * functions that own them. The tests fill the manager singleton, mostly with small tables of their
 * own, open functions by hand as the server would, and then ask the gate. The sample content is
 * loaded before each test, so a table parsed by one test is replaced before the next.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { RoleManager } from '#core/role/RoleManager';
import { MasterManager } from '#generals/data/MasterManager';
import { GeneralInfoSocketVo } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { Message } from '#ui/base/Message';
import { FunctionOpenConst } from './FunctionOpenConst';
import { FunctionOpenManager } from './FunctionOpenManager';

const gate = () => FunctionOpenManager.getInstance();

beforeEach(loadSampleContent);

// One reason is told per refusal, in the order city, player level, world level. At player level 10
// the row with level 11 and world level 5 names just the level, while level 10 passes and leaves
// the world level to be named.
it.each([
  ['never offered', { level: 999 }, '此功能暫未開放'],
  ['a city', { level: 1, city: 104 }, '攻下第1章的落雁關後開啟'],
  ['a city and a level', { level: 20, city: 104 }, '主公達到20級並攻下第1章的落雁關後開啟'],
  ['an unknown city', { level: 20, city: 9999 }, ''],
  ['a level', { level: 11, wlv: 5 }, '主公達到11級後開啟'],
  ['the world level', { level: 10, wlv: 5 }, '世界等級達到5級後開啟'],
  ["only the server's word", { level: 10 }, ''],
])('says why a function is closed: %s', (_, row, text) => {
  const show = vi.spyOn(Message, 'show');
  RoleManager.getInstance().roleInfo.playerLvl = 10;
  CityMapManager.getInstance().parseConfigCityData({ 104: { name: '落雁關', region_id: 1 } });
  gate().parseConfigData({ 1: row });
  // A silent query shows nothing, and neither does function 2, which has no row, although it asks
  // for a message.
  expect([gate().isOpen(1), gate().isOpen(2, true), show.mock.calls]).toEqual([false, false, []]);
  expect([gate().isOpen(1, true), show.mock.calls]).toEqual([false, [[text]]]);
});

it('asks an open function for the level of the general, and refuses one that is never offered only aloud', () => {
  gate().parseConfigData({ 1: { jlv: 30 }, 2: { level: 999 } });
  for (const id of [1, 2]) gate().setFunctionOpen(id);
  for (const level of [29, 30]) {
    MasterManager.getInstance().updateMasterDataMsg(level, GeneralInfoSocketVo.of({ id: level, tid: 1010, level }));
  }
  // General 29 is one level short of 30. No general 77 is known, so the level condition is skipped
  // and the function counts as open.
  expect([29, 30, 77].map((masterId) => gate().isOpen(1, false, masterId))).toEqual([false, true, true]);
  // The limit of 999 is tested just when a message is wanted; a silent query goes by the opened
  // flag alone.
  expect([gate().isOpen(2), gate().isOpen(2, true)]).toEqual([true, false]);
});

// The current city is still to be attacked, so at 105 city 104 is passed and 105 is not. City 0
// means that the last one is passed, which lets both functions qualify.
it.each([
  [10, 105, 2, [1]],
  [9, 105, 2, []],
  [10, 105, 1, []],
  [10, 0, 2, [1, 2]],
])('at level %i, city %i and world level %i the functions %j qualify', (level, cityId, worldLv, ids) => {
  gate().parseConfigData({ 1: { level: 10, wlv: 2, city: 104 }, 2: { level: 10, wlv: 2, city: 105 }, 3: {} });
  // Function 3 has no conditions and would qualify in all four rows, but a function that is
  // already open is left out.
  gate().setFunctionOpen(3);
  expect(gate().getOpenFunctionIds(level, cityId, worldLv)).toEqual(ids);
});

it('counts a jump code or an icon without an owner as open', () => {
  const ask = () => [
    ...[6001, 1001].map((code) => gate().isOpenByUiCode(code)),
    ...[ActivityIconConst.ICON_SMELT, ActivityIconConst.ICON_BAG].map((id) => gate().isDownIconOpen(id)),
  ];
  // Code 6001 and the smelt icon have owners that are still closed; code 1001 and the bag icon
  // have none.
  expect(ask()).toEqual([false, true, false, true]);
  for (const id of [FunctionOpenConst.FUNOPEN_PALACE, FunctionOpenConst.FUNOPEN_SMELT]) gate().setFunctionOpen(id);
  expect(ask()).toEqual([true, true, true, true]);
});

it('gives every activity icon to a function, but those that their controllers picture themselves', () => {
  const unowned = Object.entries(ActivityIconConst)
    .filter(([name, id]) => name.startsWith('SORT_ID_') && FunctionOpenConst.getFucIdByIconId(id) === 0)
    .filter(([name]) => !(name.replace('SORT', 'RES') in ActivityIconConst));
  expect(unowned).toEqual([]);
  // The trailing `_3` is dropped for the picture but kept for the sort id, so a numbered copy
  // shows the first one's picture in its own place.
  expect(FunctionOpenConst.getFunctionConstData(FunctionOpenConst.FUNOPEN_PAY_SHOP_3)).toMatchObject({
    upResId: ActivityIconConst.SORT_ID_PAY_SHOP,
    upSortId: ActivityIconConst.SORT_ID_PAY_SHOP_3,
  });
});
