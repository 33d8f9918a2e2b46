/*
 * Plays dressing, undressing, taking over and item details through a test server, as a client
 * would. Each test starts its own server with the `rich` player, so none sees the changes of
 * another. What is expected are the messages sent back and, where those don't tell enough, the
 * general asked for again.
 */
import { expect, test } from 'vitest';
import {
  C_ASK_ONE_GENERAL,
  C_EQUIP_DETAIL,
  C_ITEM_EQUIP,
  C_ITEM_ROB,
  C_UNLOAD_EQUIP,
  M_BAG_INIT,
  M_BAG_UPDATE,
  M_DETAILED_GENERAL,
  M_EQUIP_DETAIL,
  M_GENERAL_DATA,
  M_GENERAL_POWER_UPDATE,
  M_SYS_HINT,
} from '#protocol';
import { DRESS_REFUSAL } from '../../../content/equipment';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

async function play() {
  const client = await (await TestServer.start()).play('rich');
  // Looks into the bag as it was at login, so later moves don't show. An item not held gives id 0,
  // which the first refused case relies on.
  const inBag = (tid: number) => only(M_BAG_INIT, client.loginData).list.find((item) => item.tid === tid)?.id ?? 0;
  const general = async (id: number) =>
    only(M_DETAILED_GENERAL, await client.ask(C_ASK_ONE_GENERAL.of({ id }))).generalInfo;
  const weaponOf = async (id: number) => (await general(id)).equipList.find(({ pos }) => pos.value === 1);
  return { client, inBag, general, weaponOf };
}

test('putting an item on and taking it off moves it, and the power with it', async () => {
  const { client, inBag, general, weaponOf } = await play();
  // The power is read before dressing, as the measure for both halves of the test.
  const [equipId, { power }] = [inBag(156001), await general(1006)];
  const dressed = await client.ask(C_ITEM_EQUIP.of({ equipId, pos: 1, generalId: 1006 }));
  // These numbers must all be among the replies, in whatever order and with others beside them.
  expect(numbersOf(dressed)).toEqual(expect.arrayContaining([17101, 17104, 17001, 13006, 13224]));
  expect(only(M_GENERAL_POWER_UPDATE, dressed).power).toBeGreaterThan(power);
  expect((await weaponOf(1006))?.id).toBe(equipId);

  const undressed = await client.ask(C_UNLOAD_EQUIP.of({ equipId, generalId: 1006 }));
  expect(only(M_BAG_UPDATE, undressed).updateList).toMatchObject([{ id: equipId, generalId: 0 }]);
  // Exactly the old power, so nothing of the item may linger.
  expect(only(M_GENERAL_POWER_UPDATE, undressed).power).toBe(power);
});

test("taking over an item lays the taker's own into the bag", async () => {
  const { client, weaponOf } = await play();
  const [own, wanted] = [await weaponOf(1001), await weaponOf(1004)];
  const request = C_ITEM_ROB.of({ equipId: wanted?.id ?? 0, pos: 1, robGeneralId: 1001, robbedGeneralId: 1004 });
  // The single update is the taker's old weapon; the one taken over goes from general to general
  // and never shows in the bag.
  expect(only(M_BAG_UPDATE, await client.ask(request)).updateList).toMatchObject([{ id: own?.id }]);
  expect([(await weaponOf(1001))?.id, await weaponOf(1004)]).toEqual([wanted?.id, undefined]);
});

// Columns are the title, the template, the slot asked for and the hint expected.
test.each([
  ['an item that is not held', 1, 1, DRESS_REFUSAL.noItem],
  ['a weapon as armour', 156001, 2, DRESS_REFUSAL.wrongSlot],
  ["a sub-general's weapon", 190001, 11, DRESS_REFUSAL.wrongSlot],
  ['god equipment beyond its slots', 170001, 10, DRESS_REFUSAL.wrongSlot],
  ['god equipment without the stars', 170001, 6, DRESS_REFUSAL.lockedSlot],
])('%s is refused', async (_, tid, pos, langId) => {
  const { client, inBag } = await play();
  const answer = await client.ask(C_ITEM_EQUIP.of({ equipId: inBag(tid), pos, generalId: 1006 }));
  // One message in all: a refusal must not push the bag, the general or his power.
  expect(answer).toHaveLength(1);
  expect(only(M_SYS_HINT, answer).langId).toBe(langId);
});

test('a detail echoes every hole and pill asked', async () => {
  const { client } = await play();
  const [worn] = only(M_GENERAL_DATA, client.loginData).generalInfo[0].equipList;
  const asked = { tid: worn.tid, strengthLv: 7, upgradeLv: 1, upQualityStep: 0, danAttr: [{ key: 101, value: 9 }] };
  const detail = only(M_EQUIP_DETAIL, await client.ask(C_EQUIP_DETAIL.of({ ...asked, stoneList: worn.stoneInfo })));
  // The second hole gives no attributes but keeps its place, so the answer still lines up with the
  // holes asked.
  expect(detail.stoneAttr.map(({ stoneAttr }) => stoneAttr.length)).toEqual([1, 0, 1, 1]);
  expect([detail.strengthLv.value, detail.danAttr[0].value]).toEqual([7, 9]);
});
