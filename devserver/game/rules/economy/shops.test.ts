/*
 * Checks the goods tables and the behaviour of the shops as a client sees it. The first test needs
 * no server and compares the tables with each other; the others log a player in and judge by the
 * messages that come back. Sequences of refreshes are written as strings of 1 for granted and 0
 * for refused, so each digit depends on the steps before it and the steps must run in order.
 */
import { expect, test } from 'vitest';
import {
  C_CLEAR_CD,
  C_DUP_UNDERGROUND_SHOP_BUY,
  C_EQUIP_SHOP_BUY,
  C_REFRESH_EQUIP_SHOP,
  C_REFRESH_STORE,
  C_SHOP_BUY,
  C_STEP_TOWER_SHOP_BUY,
  C_STORE_BUY,
  M_BAG_UPDATE,
  M_CLEAR_CD,
  M_DUP_UNDERGROUND_SHOP_BUY,
  M_PLAYER_UPDATE_ATTR_INT,
  M_REFRESH_EQUIP_SHOP,
  M_REFRESH_STORE,
  M_SHOP_BUY,
  M_SHOP_DATA,
  M_STORE_DATA,
  M_SYS_HINT,
  StoreRefreshType,
} from '#protocol';
import { equipShelves } from '../../../content/economy/equipGoods';
import { mallGoods } from '../../../content/economy/mallGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { stores } from '../../../content/economy/stores';
import { towerGoods } from '../../../content/economy/towerGoods';
import { undergroundGoods } from '../../../content/economy/undergroundGoods';
import { itemRows } from '../../../content/items';
import { waysRows } from '../../../content/items/ways';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const DAY = 24 * 3600;
const { FREE, ITEM, GOLD } = StoreRefreshType;

test('every goods is a known item, and each shop sells what the ways to obtain promise', () => {
  const all = [mallGoods, towerGoods, undergroundGoods, ...equipShelves, ...stores.map(({ pool }) => pool)].flat();
  expect(all.filter(({ itemTid }) => !itemRows[itemTid])).toEqual([]);
  const byJumpCode: Record<number, { itemTid: number }[] | undefined> = {
    1603: equipShelves.flat(),
    1607: mallGoods.filter(({ type }) => type === 1),
    1701: stores[0].pool,
    1702: stores[1].pool,
  };
  // A link whose jump code is not in the table gives `undefined` and is passed over. One that is
  // in the table is broken when none of the goods there is the item.
  const broken = Object.entries(waysRows).filter(([tid, { link }]) =>
    link.some(({ jump_id }) => byJumpCode[jump_id]?.every(({ itemTid }) => itemTid !== Number(tid))),
  );
  expect(broken).toEqual([]);
});

test('a refused purchase is a hint and nothing else', async () => {
  const server = await TestServer.start();
  const client = await server.play('new');
  const { notOffered, cannotPay, dayUsedUp, weekUsedUp, soldOut } = SHOP_HINTS;
  // All cases share one player, which works because each is refused and so changes no count. They
  // cover unknown goods, counts below 1, goods not on offer, and counts beyond a limit or the
  // player's money.
  const cases = [
    [C_SHOP_BUY.of({ shopId: 1, num: 1 }), notOffered],
    [C_SHOP_BUY.of({ shopId: 103, num: 0 }), notOffered],
    [C_SHOP_BUY.of({ shopId: 103, num: -1 }), notOffered],
    [C_SHOP_BUY.of({ shopId: 110, num: 1 }), notOffered],
    [C_SHOP_BUY.of({ shopId: 102, num: 4 }), dayUsedUp],
    [C_SHOP_BUY.of({ shopId: 105, num: 2 }), weekUsedUp],
    [C_SHOP_BUY.of({ shopId: 103, num: 11 }), cannotPay],
    [C_STORE_BUY.of({ storeType: 9, storeId: 8, num: 1 }), notOffered],
    [C_STORE_BUY.of({ storeType: 1, storeId: 8, num: 6 }), soldOut],
    [C_STEP_TOWER_SHOP_BUY.of({ id: 23, num: 1 }), notOffered],
    [C_STEP_TOWER_SHOP_BUY.of({ id: 11, num: 21 }), soldOut],
    [C_EQUIP_SHOP_BUY.of({ id: 99 }), notOffered],
  ] as const;
  for (const [request, hint] of cases) {
    const replies = await client.ask(request);
    // The hint must be the only message, so neither a push nor a reply of the shop may come with
    // it.
    expect([replies.length, only(M_SYS_HINT, replies).langId]).toEqual([1, hint]);
  }
  // The underground shop does send its own reply to a refusal, with a result of 0, so it is tested
  // apart from the table.
  const replies = await client.ask(C_DUP_UNDERGROUND_SHOP_BUY.of({ tid: 136013 }));
  expect(only(M_DUP_UNDERGROUND_SHOP_BUY, replies).result.value).toBe(0);
});

test('money and bag come before the reply; the counts of the day and of the week start anew', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const replies = await client.ask(C_SHOP_BUY.of({ shopId: 102, num: 2 }));
  expect(numbersOf(replies).slice(0, 3)).toEqual([M_PLAYER_UPDATE_ATTR_INT.MSG, M_BAG_UPDATE.MSG, M_SHOP_BUY.MSG]);
  // A purchase does not push the whole list again.
  expect(numbersOf(replies)).not.toContain(M_SHOP_DATA.MSG);
  // Moves the server's clock on, then collects the pushes that this caused by asking without a
  // request. The midnight push carries the new counts.
  const countsAfter = async (seconds: number) => {
    await server.control('rich', { do: 'advanceClock', seconds });
    const goods = only(M_SHOP_DATA, await client.ask()).shopData.find(({ id }) => id === 102);
    return [goods?.dayBuy.value, goods?.weekBuy.value];
  };
  // The tests begin on a Friday.
  expect(await countsAfter(DAY)).toEqual([0, 2]);
  // Three days later it is Tuesday, so a Monday has passed and the week count is 0 too.
  expect(await countsAfter(3 * DAY)).toEqual([0, 0]);
});

test('a store refreshes ten times a day, twice for nothing, and the god stores never for gold', async () => {
  const client = await (await TestServer.start()).play('rich');
  const refreshes = async (storeType: number, ...kinds: number[]) => {
    const done: number[] = [];
    for (const refreshType of kinds) {
      const replies = await client.ask(C_REFRESH_STORE.of({ storeType, refreshType }));
      done.push(Number(numbersOf(replies).includes(M_REFRESH_STORE.MSG)));
      // A refused refresh brings no new list to look at.
      if (done.at(-1) === 0) continue;
      const ids = only(M_STORE_DATA, replies).storeInfoList.map(({ id }) => id);
      // Each new list must hold six different goods, and that of store 1 must include goods 8.
      expect([new Set(ids).size, storeType !== 1 || ids.includes(8)]).toEqual([6, true]);
    }
    return done.join('');
  };
  // Gold is refused while free refreshes are left. Two free ones pass, the third and the one by
  // item do not, and then eight for gold make up the ten, so the ninth is refused.
  expect(await refreshes(1, GOLD, FREE, FREE, FREE, ITEM, ...Array(9).fill(GOLD))).toBe('01100111111110');
  // Store 5 has free refreshes of its own, though store 1 has used up its ten. Here gold is
  // refused even after the free ones, and an item works.
  expect(await refreshes(5, FREE, FREE, GOLD, ITEM)).toBe('1101');
});

test('the equipment mall locks at ten hours of cool-down, which three times a day can be cleared', async () => {
  const client = await (await TestServer.start()).play('rich');
  const refresh = async () => only(M_REFRESH_EQUIP_SHOP, await client.ask(C_REFRESH_EQUIP_SHOP.of({}))).result.value;
  const clear = async () => only(M_CLEAR_CD, await client.ask(C_CLEAR_CD.of({}))).result.value;
  let results = '';
  // The first clearing finds no cool-down. Three refreshes bring it to 12 hours, so the fourth is
  // refused. Then three clearings each allow another refresh, and the last clearing fails because
  // the day's three are spent, although a cool-down is running.
  for (const step of [
    clear,
    refresh,
    refresh,
    refresh,
    refresh,
    clear,
    refresh,
    clear,
    refresh,
    clear,
    refresh,
    clear,
  ]) {
    results += await step();
  }
  expect(results).toBe('011101111110');
});
