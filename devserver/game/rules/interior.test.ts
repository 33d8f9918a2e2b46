/*
 * Drives the city's buildings through a test server with a clock that can be moved. One test
 * follows a building from construction to removal, one covers the price of speed-ups, and a table
 * goes through the refusals. The figures rest on the content tables and on the new and rich sample
 * players.
 */
import { expect, test } from 'vitest';
import type { RequestMessage } from '#core/codec/index';
import {
  C_BUILD_LIST,
  C_BUILD_QUEUE,
  C_BUILD_REMOVE,
  C_BUILD_SPEED_UP,
  C_CHOICE_BUILD,
  C_GET_AWARD,
  C_TERRITORY,
  M_BUILD_LIST,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_PLAYER_UPDATE_ATTR_INT,
  M_RETURN_AWARD,
  M_SYS_HINT,
  M_TOP_BUILD,
} from '#protocol';
import { INTERIOR_HINTS as HINTS } from '../../content/city/interior/texts';
import { only } from '../../testing/TestClient';
import { START_TIME, TestServer } from '../../testing/TestServer';

/**
 * Looks at the first plot of the list only and unwraps the fields that the tests compare.
 */
const plotIn = (messages: unknown[]) => {
  const [{ type, lev, buildEndTime, output }] = only(M_BUILD_LIST, messages).buildList;
  return { type: type.value, lev: lev.value, buildEndTime, output };
};
const upgrade = (...idList: number[]) => C_BUILD_LIST.of({ idList });

test('a building is finished by the clock, yields up to its limit, and is collected once', async () => {
  const server = await TestServer.start();
  const client = await server.play('new~a');
  // Moves the clock, then gathers the server's messages with an ask that carries no request.
  const wait = async (seconds: number) => {
    await server.control('new~a', { do: 'advanceClock', seconds });
    return client.ask();
  };
  await client.ask(C_TERRITORY.of({ id: 1 }));
  const begun = await client.ask(C_CHOICE_BUILD.of({ id: 1, type: 1 }));
  expect(plotIn(begun)).toEqual({ type: 1, lev: 0, buildEndTime: START_TIME + 120, output: 0 });
  // After 119 of the 120 seconds nothing may be sent; the next second reaches the end time exactly
  // and finishes the building.
  expect((await wait(119)).some((message) => message instanceof M_BUILD_LIST)).toBe(false);
  expect(plotIn(await wait(1))).toMatchObject({ lev: 1, output: 0 });
  // An hour is six ripening steps of ten minutes and brings the full hourly yield.
  expect(plotIn(await wait(3600)).output).toBe(240);
  // A whole day more still gives no more than eight hours' worth, 1920.
  expect(plotIn(await wait(86_400)).output).toBe(8 * 240);
  // The plot is named twice but must be paid once.
  const collect = C_GET_AWARD.of({ isGetAll: 0, idList: [1, 1] });
  expect(only(M_RETURN_AWARD, await client.ask(collect)).awardList).toMatchObject([{ tid: 100003, count: 1920 }]);
  expect(await client.ask(collect)).toEqual([]);
  // Removal passes because 90,000 seconds, more than a day, lie between the end of construction
  // and now, and the produce has been collected.
  const removed = await client.ask(C_BUILD_REMOVE.of({ id: 1 }));
  expect(plotIn(removed)).toMatchObject({ type: 0, lev: 0 });
  expect(String(only(M_PLAYER_UPDATE_ATTR_BIGINT, removed).attrList[0].value)).toBe('10000');
});

test('a speed-up costs a gold for each minute, or nothing near the end', async () => {
  const client = await (await TestServer.start()).play('rich');
  // Id 0 is the headquarters, and plot 9 is the rich player's open, empty one.
  await client.ask(upgrade(0), C_CHOICE_BUILD.of({ id: 9, type: 2 }));
  const paid = await client.ask(C_BUILD_SPEED_UP.of({ id: 0 }));
  // The 180 gold pays for 180 minutes, the last one counted in full even if only begun.
  expect(only(M_PLAYER_UPDATE_ATTR_INT, paid).attrList[0].value).toBe(88_888 - 180);
  expect(only(M_TOP_BUILD, paid)).toMatchObject({ lev: { value: 5 }, endTime: 0 });
  const free = await client.ask(C_BUILD_SPEED_UP.of({ id: 9 }));
  // A single reply shows that no gold was taken, as a payment would add an attribute update.
  expect([free.length, plotIn(free).lev]).toEqual([1, 1]);
});

// Each row gives a title, a sample player, the requests and the expected hint. Where there are
// several requests, the last is the one to be refused: the rich player owns two queues, so three
// purchases lead to five and the fourth fails.
test.each<[string, string, RequestMessage[], number]>([
  ['a plot out of order', 'new', [C_TERRITORY.of({ id: 2 })], HINTS.notNow],
  ['a plot of a later level', 'rich', [10, 11].map((id) => C_TERRITORY.of({ id })), HINTS.notNow],
  ['a kind that is not allowed', 'rich', [C_CHOICE_BUILD.of({ id: 9, type: 3 })], HINTS.notNow],
  ['building over a building', 'rich', [C_CHOICE_BUILD.of({ id: 1, type: 2 })], HINTS.notNow],
  ['the same upgrade twice', 'rich', [upgrade(3, 3)], HINTS.notNow],
  ['a level above the headquarters', 'rich', [upgrade(1)], HINTS.abovePraetorium],
  ['a third construction', 'rich', [upgrade(0, 3, 4)], HINTS.noBuilder],
  ['a headquarters above the player', 'new', [upgrade(0)], HINTS.lowLevel],
  ['removal with produce', 'rich', [C_BUILD_REMOVE.of({ id: 1 })], HINTS.uncollected],
  ['a queue without the gold', 'new', [C_BUILD_QUEUE.of({})], HINTS.noGold],
  ['a sixth queue', 'rich', Array(4).fill(C_BUILD_QUEUE.of({})), HINTS.notNow],
])('refuses %s', async (_name, sample, requests, hint) => {
  const client = await (await TestServer.start()).play(sample);
  expect(only(M_SYS_HINT, await client.ask(...requests)).langId).toBe(hint);
});
