/*
 * Follows an item record through its life: finding its template, telling its kind, taking state
 * from a server message, being cloned, expiring, naming its wearer and counting its stacks in the
 * bag. Tests that depend on templates load the sample content; the others set the few fields or
 * manager entries they need. The wearer test puts spies in place of the roster lookups.
 */
import { expect, test, vi } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { OtherPlayerManager } from '#generals/data/OtherPlayerManager';
import { PropBagSocketVo } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { loadSampleContent } from '#testing/game';
import { BagManager } from './BagManager';
import { PropsVo } from './PropsVo';

const SWORD = 154001;
const SUB_SWORD = 190001;

test('a record made before the tables finds its template later, and follows its id', async () => {
  const item = new PropsVo(SWORD, 1);
  // A failed lookup is not remembered as final: the record keeps no template, so the next read
  // asks the manager again and succeeds once the content is loaded.
  expect(item.name).toBe('');
  await loadSampleContent();
  expect(item.colorName).toBe("<font color='#cc05e4'>青鋒劍</font>");
  // The cached template still has id 154001, which no longer equals 999, so it is looked up anew.
  // Nothing is found and the blank template answers.
  item.tid = 999;
  expect([item.name, item.color, item.isEquip]).toEqual(['', 0, false]);
});

test.each([
  [SWORD, ['isEquip', 'isGeneralEquip']],
  [SUB_SWORD, ['isEquip', 'isSubGeneralEquip']],
  [160001, ['isEquip', 'isHorse']],
  [170001, ['isEquip', 'isGodEquip']],
  [180001, ['isEquip', 'isGodCloth']],
  // Its sub type has the number of a weapon's.
  [120101, ['isStone']],
])('item %i is %j', async (tid, expected) => {
  await loadSampleContent();
  // The filter below keeps this order, so the expected lists have to follow it too.
  const kinds = [
    'isEquip',
    'isGeneralEquip',
    'isSubGeneralEquip',
    'isHorse',
    'isGodEquip',
    'isGodCloth',
    'isStone',
  ] as const;
  expect(kinds.filter((kind) => new PropsVo(tid)[kind])).toEqual(expected);
});

test('a held item takes its state from the wire, and its clone shares none of it', async () => {
  await loadSampleContent();
  // These fields have the same name in the message and in the record. The others are renamed on
  // the way, as `strength` to `strengthenLv`, and carry distinct numbers so that a mix-up shows.
  const same = { id: 7, tid: SWORD, pos: 3, count: 1, expiredTime: 50, generalId: 9 };
  const item = new PropsVo().setPropBagMsgData(
    PropBagSocketVo.of({
      ...same,
      color: 1,
      strength: 11,
      upgrade: 12,
      rideExp: 13,
      upQualityStep: 14,
      stoneInfo: [{ holeId: 2, stoneTid: 120101 }],
      danAttr: [{ key: 101, value: 5 }],
      washingAttr: [{ key: 102, value: 6 }],
    }),
  );
  const copy = item.clone();
  // Zeroes the original after cloning; had the clone shared the lists or their entries, its values
  // would turn 0 as well.
  item.gemInfoList[0].stoneTid = item.danList[0].value = item.washList[0].value = 0;
  // The message says colour 1, but the record reads its colour from the template, hence 4.
  expect(copy).toMatchObject({ ...same, color: 4, strengthenLv: 11, step: 12, exp: 13, flyUpLv: 14 });
  expect(copy.gemInfoList).toEqual([{ holeId: 2, stoneTid: 120101 }]);
  expect(copy.danList).toEqual([{ key: 101, value: 5 }]);
  expect(copy.washList).toMatchObject([{ key: 102, valueStr: '6' }]);
});

test('an item expires at its second, and not while the clock is unknown', () => {
  const expired = () => [0, 100, 101].map((expiredTime) => Object.assign(new PropsVo(), { expiredTime }).isExpired);
  expect(expired()).toEqual([false, false, false]);
  GameManager.getInstance().setServerTime(100);
  // With the clock at 100, an expiry of 100 has just been reached, 101 is still ahead, and 0 means
  // never.
  expect(expired()).toEqual([false, true, false]);
});

test('the wearer is looked up in the roster that the item belongs to', async () => {
  await loadSampleContent();
  const others = OtherPlayerManager.getInstance();
  // Builds a lookup that knows only id 5. Each of the four rosters returns a different template
  // id, so the result tells which one was asked.
  const holding =
    <T extends object>(wearer: T, tid: number) =>
    (id: number) =>
      id === 5 ? Object.assign(wearer, { tid }) : undefined;
  vi.spyOn(MasterManager.getInstance(), 'getMasterVoById').mockImplementation(holding(new MasterVo(), 1001));
  vi.spyOn(others, 'getMasterVoById').mockImplementation(holding(new MasterVo(), 1002));
  vi.spyOn(SubMasterManager.getInstance(), 'getSubMasterVo').mockImplementation(holding(new SubMasterVo(), 3001));
  vi.spyOn(others, 'getSubMasterVoById').mockImplementation(holding(new SubMasterVo(), 3002));
  const wearerOf = (tid: number, state: Partial<PropsVo> = {}) =>
    Object.assign(new PropsVo(tid), { generalId: 5 }, state).generalTid;
  expect([wearerOf(SWORD), wearerOf(SWORD, { isMySelf: false })]).toEqual([1001, 1002]);
  expect([wearerOf(SUB_SWORD), wearerOf(SUB_SWORD, { isMySelf: false })]).toEqual([3001, 3002]);
  // An explicit `isMaster` of false outranks the sword's own kind, so the sub-general roster
  // answers 3001. Wearer 6 is in no roster and gives 0.
  expect([wearerOf(SWORD, { isMaster: false }), wearerOf(SWORD, { generalId: 6 })]).toEqual([3001, 0]);
});

test('all stacks in the bag count towards having enough', () => {
  // The two stacks of item 8 add up to 2 + 3 = 5, enough for 5 and not for 6; the ten of item 9 do
  // not count.
  BagManager.getInstance().items.set(1, new PropsVo(8, 2)).set(2, new PropsVo(8, 3)).set(3, new PropsVo(9, 10));
  expect([5, 6].map((count) => new PropsVo(8).isEnough(count))).toEqual([true, false]);
});
