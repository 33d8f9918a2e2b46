/*
 * Plays a rich account against a test server and checks the bag through the messages that come
 * back: refused uses and sales, stacks that run out, tidying, and a bag without free places. Each
 * test starts its own server, so the counts begin the same each time.
 */
import { expect, test } from 'vitest';
import {
  C_BAG_ITEM_SALE,
  C_BAG_TIDY,
  C_GM_COMMAND,
  C_USE_BY_ID,
  C_USE_BY_TID,
  M_BAG_INIT,
  M_BAG_UPDATE,
  M_ITEM_COMPOSE,
  M_SYS_HINT,
} from '#protocol';
import { only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';

const use = (tid: number, count: number, target = 0) => C_USE_BY_TID.of({ tid, count, target });
const add = (tid: number, count: number) => C_GM_COMMAND.of({ command: `add item ${tid} ${count}` });
const tidy = () => C_BAG_TIDY.of({ bagType: 1, deleteExpired: 0 });

test('a use or a sale that is not covered changes nothing', async () => {
  const client = await (await TestServer.start()).play('rich');
  const [{ id, count }] = only(M_BAG_INIT, client.loginData).list;
  // Covers counts above the stack and below zero, a choice that isn't offered, an unknown bag id
  // and a sale of one more than the stack holds.
  const refused = [
    use(111001, 13),
    use(111001, -1),
    use(254001, 41),
    use(200101, 1, 156001),
    use(134001, 1),
    C_USE_BY_ID.of({ id: 9999, count: 1, target: 0 }),
    C_BAG_ITEM_SALE.of({ id, count: count + 1 }),
  ];
  // The hint must be the only message, which shows that no bag update was sent.
  for (const request of refused) expect(await client.ask(request)).toEqual([expect.any(M_SYS_HINT)]);
});

test('a used-up stack and what it gave come in one list; a tidy closes the gap', async () => {
  const client = await (await TestServer.start()).play('rich');
  const replies = await client.ask(use(260002, 50));
  // One update message must carry both the new item and the id of the emptied stack, so the client
  // never sees a state in between.
  expect(only(M_BAG_UPDATE, replies)).toMatchObject({ updateList: [{ tid: 160002 }], delList: [expect.any(Number)] });
  expect(only(M_ITEM_COMPOSE, replies)).toMatchObject({ itemTid: 260002, num: { value: 1 } });
  // Uses up the whole stack of 12, which leaves a gap in the places for the tidy to close.
  await client.ask(use(111001, 12));
  const { list } = only(M_BAG_INIT, await client.ask(tidy()));
  expect(list.map(({ pos }) => pos.value)).toEqual(list.map((_, index) => index + 1));
});

test('a full bag takes more of a stack, but keeps debris whose result has no place', async () => {
  const client = await (await TestServer.start()).play('rich');
  const { capacity, list } = only(M_BAG_INIT, client.loginData);
  // Fills the remaining places, one item for each.
  await client.ask(add(151001, capacity.value - list.length));
  expect(await client.ask(use(254001, 40))).toMatchObject([{ langId: 325 }]);
  // The stack of 12 grows to 15: a full bag refuses only what needs a new place.
  expect(only(M_BAG_UPDATE, await client.ask(add(111001, 3))).updateList).toMatchObject([{ count: 15 }]);
});
