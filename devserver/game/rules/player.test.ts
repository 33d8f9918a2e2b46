/*
 * Drives the player rules through a test server: renaming, avatars, settings, GM commands, money
 * and experience. Each test starts a server of its own, and clients that play on the same server
 * share its accounts, so a second login under a name shows what was kept. Expectations check the
 * replies as well as their order, often as bare message numbers.
 */
import { expect, test } from 'vitest';
import {
  C_GM_LIST,
  C_PLAYER_CHANGE_AVATAR,
  C_PLAYER_RENAME,
  C_SETTING,
  C_SHOP_BUY,
  M_GM_COMMAND,
  M_GM_LIST,
  M_PLAYER_BASE_DATA,
  M_PLAYER_CHANGE_AVATAR,
  M_PLAYER_EXP,
  M_PLAYER_LV_UP,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_PLAYER_UPDATE_ATTR_INT,
  M_SETTING,
  M_SYS_HINT,
} from '#protocol';
import { gm, numbersOf, only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';
import { on } from '../feature';
import { maxExpAt } from '../level';
import { pay } from '../wallet';

test('a rename pushes the name before its reply; a bad or taken name gets a hint', async () => {
  const server = await TestServer.start();
  const [first, second] = [await server.play('new~a'), await server.play('new~b')];
  const replies = await first.ask(C_PLAYER_RENAME.of({ name: '常山趙子龍' }));
  const newName = { attrList: [{ key: { value: 301 }, value: '常山趙子龍' }] };
  // First the used card leaves the bag, then the new name arrives, then the empty reply.
  expect(replies).toMatchObject([{ delList: [1] }, newName, { MSG: 12008 }]);
  // The name itself is fine; the refusal comes from the card, which the first rename used up.
  expect(await first.ask(C_PLAYER_RENAME.of({ name: '沒有更名帖' }))).toMatchObject([{ langId: 105101 }]);

  const hintFor = async (name: string) => {
    const replies = await second.ask(C_PLAYER_RENAME.of({ name }));
    // A refused rename sends the hint and nothing else, so no card is taken.
    expect(replies).toHaveLength(1);
    return only(M_SYS_HINT, replies).langId;
  };
  // Empty, separators, angle brackets, a space, a zero-width space and seven characters are all
  // refused, while the five characters used above pass.
  for (const name of ['', 'a&b', 'a=b', '<b', 'b>', 'a b', 'a\u200b', '一二三四五六七', 'xCheat']) {
    expect(await hintFor(name), name).toBe(101165);
  }
  expect(await hintFor('常山趙子龍')).toBe(101166);
});

test('only an owned head can be worn', async () => {
  const client = await (await TestServer.start()).play('rich');
  const change = async (newAvatar: number) =>
    only(M_PLAYER_CHANGE_AVATAR, await client.ask(C_PLAYER_CHANGE_AVATAR.of({ newAvatar })));
  expect(await change(1005)).toMatchObject({ result: { value: 0 }, newAvatar: 1005 });
  // A refusal answers with the head still worn, 1005, not the one asked for.
  expect(await change(-1)).toMatchObject({ result: { value: 1 }, newAvatar: 1005 });
});

test('settings are kept for the next login, never echoed, and checked', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  // Neither the good value nor the bad one gets a reply.
  expect(await client.ask(C_SETTING.of({ key: 2, val: 0 }), C_SETTING.of({ key: 3, val: 9 }))).toEqual([]);
  const { settingList } = only(M_SETTING, (await server.play('rich')).loginData);
  // Setting 2 took its new value 0; the 9 for setting 3 was refused, so it still holds 1.
  expect(settingList.map(({ key, value }) => `${key.value}=${value.value}`)).toEqual(['1=100', '2=0', '3=1']);
});

test('GM commands work for a GM only, and only with sound arguments', async () => {
  const server = await TestServer.start();
  const [rich, plain] = [await server.play('rich'), await server.play('new')];
  // The examples come from the server's own list, so a newly added command is tried here without a
  // change to the test.
  for (const { example } of only(M_GM_LIST, await rich.ask(C_GM_LIST.of({}))).cmdList) {
    // He holds none yet.
    const answer = example === 'lose defense city' ? '沒有守著的城池' : '執行成功';
    expect(only(M_GM_COMMAND, await rich.ask(gm(example))).result, example).toContain(answer);
  }
  // In turn: no argument, a negative one, a fraction, one too many, levels below and above the
  // range, an unknown command and an empty line.
  for (const line of ['set gold', 'set gold -1', 'set gold 1.5', 'set gold 1 2', 'set lvl 0', 'set lvl 999', 'x', '']) {
    const replies = await rich.ask(gm(line));
    // The answer stands alone, which shows that no changed value was pushed.
    expect(numbersOf(replies), line).toEqual([10008]);
    expect(only(M_GM_COMMAND, replies).result).not.toContain('執行成功');
  }
  expect(only(M_GM_LIST, await plain.ask(C_GM_LIST.of({}))).cmdList).toEqual([]);
  expect(numbersOf(await plain.ask(gm('set gold 5')))).toEqual([10008]);
});

test('money travels in its own width and never wraps', async () => {
  const client = await (await TestServer.start()).play('rich');
  const replies = await client.ask(gm('set gold 5000000000'), gm('set silver 5000000000'));
  // Gold travels as a 32-bit integer, so five billion is held at 2147483647 instead of wrapping
  // round.
  expect(only(M_PLAYER_UPDATE_ATTR_INT, replies).attrList).toMatchObject([{ key: { value: 302 }, value: 2 ** 31 - 1 }]);
  const [silver] = only(M_PLAYER_UPDATE_ATTR_BIGINT, replies).attrList;
  // Silver has a wider field and arrives in full; it is compared as text.
  expect([silver.key.value, silver.value.toString()]).toEqual([304, '5000000000']);
});

test('a price is paid whole or not at all', async () => {
  // A stand-alone rule that exists for this test: one unit costs 10 gold and 5000 silver.
  const buy = on(C_SHOP_BUY, (player, { num }) =>
    pay(player, { goldCoin: 10 * num.value, silverCoin: 5000 * num.value }),
  );
  const server = await TestServer.start({ name: 'shop', requests: [buy] });
  const client = await server.play('new');
  const order = async (num: number) => numbersOf(await client.ask(C_SHOP_BUY.of({ shopId: 1, num })));
  // Three units would need 15000 silver and are refused although the gold suffices. A negative
  // number is refused too, as it would add money. Two units take 20 gold and 10000 silver, which
  // leaves no silver for the last order.
  expect([await order(3), await order(-1), await order(2), await order(1)]).toEqual([[], [], [12002, 12003], []]);
  const { goldCoin, silverCoin } = only(M_PLAYER_BASE_DATA, (await server.play('new')).loginData);
  // The 80 gold left shows that the two refused orders with enough gold did not take any.
  expect([goldCoin, silverCoin.value]).toEqual([80, 0]);
});

test('experience for several levels gives one level-up and keeps the rest', async () => {
  const client = await (await TestServer.start()).play('rich');
  expect(numbersOf(await client.ask(gm('set lvl 9'))).slice(0, 3)).toEqual([12002, 12005, 10008]);
  // Enough to fill levels 9 and 10 with 4 points to spare, so the player ends at level 11 with 4.
  const replies = await client.ask(gm(`add exp ${maxExpAt(9) + maxExpAt(10) + 4}`));
  const { level, maxExp } = only(M_PLAYER_LV_UP, replies);
  expect([level, maxExp.value, only(M_PLAYER_EXP, replies).curExp.value]).toEqual([11, maxExpAt(11), 4]);
});
