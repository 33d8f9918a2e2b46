/*
 * Checks the store of worn items and the equipment tables. The first two tests load sample content
 * and call the managers directly; the others enter a world, send requests as dispatcher events and
 * wait until the store and the bag show the result. All of them reach the managers as singletons,
 * the same instances that the controllers use.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { BagManager } from '#items/BagManager';
import { EquipManager } from '#items/EquipManager';
import { M_EQUIP_UPDATE } from '#protocol';
import { enterWorld, loadSampleContent, until, untilInWorld } from '#testing/game';
import { Message } from '#ui/base/Message';
import { BuildManager } from './forge/BuildManager';
import { EquipSuitManager } from './forge/EquipSuitManager';
import { RoleEquipManager } from './forge/RoleEquipManager';
import { GodClothAwakenManager } from './godgear/GodClothAwakenManager';
import { GodEquipAwakenManager } from './godgear/GodEquipAwakenManager';
import { HorseFlyUpManager } from './mounts/HorseFlyUpManager';
import { HorseManager } from './mounts/HorseManager';

const store = () => RoleEquipManager.getInstance();

test('an update stores under the wearer that each item names, and then deletes for its own general only', async () => {
  await loadSampleContent();
  const worn = (generalId: number, id: number) => ({ generalId, id, tid: 154001, pos: id });
  const updateList = [worn(1, 1), worn(2, 2), worn(1, 3)];
  // The removals become the keys 1_2, 1_3 and 1_9. Of these only 1_3 exists, and it goes although
  // the same message has just added it; 2_2 stays because it belongs to wearer 2.
  store().parseRoleEquipUpdateMsg(M_EQUIP_UPDATE.of({ generalId: 1, updateList, delList: [2, 3, 9] }));
  expect([...store().getEquipDic().keys()]).toEqual(['1_1', '2_2']);
});

test('the tables answer for owners, chains and steps', async () => {
  await loadSampleContent();
  const suits = EquipSuitManager.getInstance();
  // Row 9 is written before row 3, yet [3, 9] is expected: JavaScript walks integer keys in
  // ascending order. Row 4 names no owner and must not turn up under 0.
  suits.parseConfigData({ 9: { exclusive_id: 5, skill: 404 }, 3: { exclusive_id: 5, skill: 5411 }, 4: {} });
  expect([5, 0].map((tid) => suits.getEquipListByGeneralId(tid))).toEqual([[3, 9], undefined]);
  expect([3, 9].map((tid) => suits.getEquipBaseVoByTid(tid)?.des)).toEqual([expect.stringContaining('8%'), '']);
  expect(HorseManager.getInstance().getEquipListByGeneralId(1010)).toEqual([160002]);

  const flyUps = HorseFlyUpManager.getInstance();
  expect([160003, 160023, 160001].map((tid) => flyUps.getMaxStepByTid(tid))).toEqual([2, 2, 0]);
  expect(flyUps.getFlyUpBaseVo(160013, 1)?.des).toMatch(/^1重：移動速度.*，\n {6}坐騎.*>$/);
  expect(GodEquipAwakenManager.getInstance().getAwakenBaseVo(170001, 2)?.des).toMatch(/^2階：/);
  expect(GodClothAwakenManager.getInstance().getAwakenBaseVo(180001, 2)?.des).toMatch(/^2星：/);
});

test('what the generals wear is there from the start, has details, and leaves with its wearer', async () => {
  await enterWorld('rich');
  // Kind 0 is the sum of the next three, 4 + 2 + 2 = 8. Kind 5 has no predicate, so every item is
  // filtered out and the list is empty.
  expect([0, 1, 2, 3, 5].map((kind) => store().getEquipByRoleId(1001, kind).length)).toEqual([8, 4, 2, 2, 0]);
  const items = [...store().getEquipDic().values()];
  await until(() => items.filter((item) => !EquipManager.getInstance().getEquipByVo(item)).length === 0);
  expect(store().getEquipByPos(1001, 5)?.generalTid).toBe(1001);
  MasterManager.getInstance().delMasterMsg([1001]);
  expect(
    store()
      .getEquipListBySubType(5)
      .map(({ generalId }) => generalId),
  ).toEqual([1010, 1004]);
});

test('an item is put on, taken over and taken off', async () => {
  await enterWorld('rich');
  const [bus, bag, shown] = [GameDispatcher.getInstance(), BagManager.getInstance(), vi.spyOn(Message, 'show')];
  const equipId = bag.getPropsVoByTid(170001)?.id ?? 0;
  // Must be set before the event: for god gear the controller takes the slot from `pos`, not from
  // the item.
  BuildManager.getInstance().pos = 7;
  bus.emit(EventName.BUILD_ITEM_EQUIP, { roleId: 1010, equipId });
  // Waits for both halves of the move, because the take-over below finds the item only once the
  // store has it under 1010.
  await until(() => store().getEquipByPos(1010, 7)?.id === equipId && !bag.getPropsById(equipId));
  BuildManager.getInstance().pos = 8;
  bus.emit(EventName.BUILD_ROB_EQUIP, { robGeneralId: 1001, robbedGeneralId: 1010, equipId });
  await until(() => store().getEquipByPos(1001, 8)?.id === equipId && !store().getEquipByPos(1010, 7));
  bus.emit(EventName.BUILD_UNLOAD_EQUIP, { roleId: 1001, equipId });
  await until(() => bag.getPropsById(equipId) && !store().getEquipByPos(1001, 8));
  // Putting on and taking over share one reply handler, hence the same words twice.
  const said = ['穿戴成功', '穿戴成功', '已卸下'].map((words) => expect.stringMatching(`落日神弓.*${words}`));
  expect(shown.mock.calls.map(([text]) => text)).toEqual(said);
});

test('a reconnect drops what is no longer worn', async () => {
  const player = await enterWorld('rich');
  // The item is put into the local store only, so the roster that follows the reconnect does not
  // contain it and the store must drop it.
  const updateList = [{ generalId: 1006, id: 9999, tid: 154001 }];
  store().parseRoleEquipUpdateMsg(M_EQUIP_UPDATE.of({ generalId: 1006, updateList }));
  await player.control({ do: 'cut' });
  await until(() => !store().getEquipById(1006, 9999));
  await untilInWorld(player);
  expect(store().getEquipByRoleId(1001)).toHaveLength(4);
});
