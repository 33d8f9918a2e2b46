/*
 * Feeds small hand-made tables to the parse methods of the manager and reads them back through its
 * lookups. A parse replaces what its own table held, so rows left by an earlier one do not disturb
 * a later check. The last test loads the sample content instead and asks `PropsConst` for the
 * names of kinds.
 */
import { expect, test } from 'vitest';
import { ComposeDebrisType, GiftSubType, JewelType, PropsNormalSubType, PropsType } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { PropsConst } from './PropsConst';
import { PropsManager } from './PropsManager';

const manager = () => PropsManager.getInstance();

test('searches go by ascending id, and a second table replaces the first', () => {
  // Item 5 matches the type and sub type searched below, so it would come first in the results if
  // the second table were merged into this one.
  manager().parseConfigData({ 5: { type: 1, subType: 2, color: 3 } });
  // The sub type `'2'` must be found by the number 2, and `'PROPS'` by its enum value, because the
  // search compares with `===`.
  manager().parseConfigData({
    30: { type: 1, subType: 2, color: 3 },
    10: { type: 1, subType: '2', color: 4 },
    20: { type: 1, subType: 2, color: 3 },
    40: { type: PropsType.GIFT, subType: 'PROPS' },
  });
  const tids = (configs: { tid: number }[]) => configs.map(({ tid }) => tid);
  expect(tids(manager().getPropsListByTypeAndSubType(1, 2))).toEqual([10, 20, 30]);
  expect(tids(manager().getPropsListByTypeAndSubType(PropsType.GIFT, GiftSubType.PROPS))).toEqual([40]);
  // Items 20 and 30 both have colour 3 and the lower id wins; item 10 drops out with colour 4.
  expect(manager().getPropsByTypeSubTypeColorStep(1, 2, 3)?.tid).toBe(20);
  expect(manager().getPropsByTypeSubTypeColorStep(1, 2, 6)).toBeUndefined();
});

test('of two kinds of debris with one result the higher id is its rule', () => {
  manager().parseComposeConfigData({
    9: { compose_type: ComposeDebrisType.MASTER, compose_id: 1001, compose_num: 30 },
    7: { compose_type: ComposeDebrisType.MASTER, compose_id: 1001, compose_num: 50 },
    8: { compose_type: ComposeDebrisType.RANDOM_MASTER, compose_id: 0, compose_num: 10 },
  });
  // Rules 7 and 9 both make 1001. The map by result is filled in ascending id order, so 9
  // overwrites 7 and its count of 30 stays.
  expect(manager().getPropsTargetVo(1001)).toMatchObject({ tid: 9, count: 30 });
  expect(manager().getPropsTargetVo(0)).toMatchObject({ tid: 8, isMaster: true, isSubMaster: false });
});

test('a gift keeps its fixed and all its random contents, also when read before the item table', () => {
  const draw = (item_id: number) => ({ rand_award: [{ item_id, num: 2 }] });
  // The gift is parsed while its items may have no template yet; the names still come out below
  // because a record looks its template up when it is read.
  manager().parseGiftPreConfigData({ 3: { fix_award: [{ tid: 1, num: 5 }], rand_list: [draw(2), draw(1)] } });
  manager().parseConfigData({ 1: { name: 'a' }, 2: { name: 'b' } });
  const { fixAwards = [], randAwards = [] } = manager().getGiftPreBaseVoList(3) ?? {};
  expect([fixAwards, randAwards].map((list) => list.map((it) => it.name + it.count))).toEqual([['a5'], ['b2', 'a2']]);
});

test('the ways to obtain may be a list or a record', () => {
  const way = { jump_id: 500, jump_name: 'pub' };
  // A record counts by its values: the key `first` leaves no trace in the result.
  manager().parseItemGetData({ 1: { link: [way] }, 2: { link: { first: way } } });
  for (const tid of [1, 2]) expect(manager().getPropsGetLinkVoByTid(tid)).toEqual([{ uiCode: 500, name: 'pub' }]);
});

test('items sort by their order, then the better quality first', () => {
  const sorted = [
    { sort: 1, color: 5 },
    { sort: 1, color: 2 },
    { sort: 2, color: 6 },
  ];
  // The input is reversed so that the comparator has to move things. Colour 6 still ends last,
  // since `sort` 2 outweighs it.
  expect(sorted.toReversed().sort(manager().sortPropList)).toEqual(sorted);
});

test('a kind is named only from the rows of its own type', async () => {
  await loadSampleContent();
  expect(PropsConst.getPropTypeName(PropsType.NORMAL, 1)).toBe('元寶');
  expect(PropsConst.getPropTypeName(PropsType.EQUIP, 1)).toBe('武器');
  expect(PropsConst.getPropTypeName(PropsType.NORMAL, PropsNormalSubType.MASTER_EXP)).toBe('武將經驗');
  // The same sub type number under another type finds no name and gives an empty text.
  expect(PropsConst.getPropTypeName(PropsType.VIRTUAL, PropsNormalSubType.MASTER_EXP)).toBe('');
  expect(PropsConst.getPropColorTypeName(PropsType.JEWEL, JewelType.LIFE)).toBe("<font color=''>生命寶石</font>");
  expect(PropsConst.getPropColorTypeName(PropsType.EQUIP, 1)).toBe('');
});
