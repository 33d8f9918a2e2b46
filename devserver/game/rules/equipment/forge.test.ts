/*
 * Tests forging through a test server: refusals, the use of copies as material, and strengthening
 * by one key. `play` gives each test a fresh server, the sword worn by general 1001, and a lookup
 * of bag items by template. Ids come from the login data, so they are those from before any
 * request.
 */
import { expect, test } from 'vitest';
import * as wire from '#protocol';
import { COPY_REFUSAL, FORGE_REFUSAL } from '../../../content/equipment/forge';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const [SWORD, FORCE_GEM, INTELLECT_GEM] = [154001, 120101, 120201];

async function play() {
  const client = await (await TestServer.start()).play('rich');
  // Gives every id of the template, since advancing needs several copies of one sword.
  const inBag = (tid: number) =>
    only(wire.M_BAG_INIT, client.loginData).list.flatMap((item) => (item.tid === tid ? item.id : []));
  const leader = only(wire.M_GENERAL_DATA, client.loginData).generalInfo.find(({ id }) => id === 1001);
  const sword = { generalId: 1001, equipId: leader?.equipList.find(({ tid }) => tid === SWORD)?.id ?? 0 };
  return { client, inBag, sword };
}

test('a refusal is a hint and nothing else', async () => {
  const { client, inBag, sword } = await play();
  const [one, two, three] = inBag(SWORD);
  const advance = (...materialIdList: number[]) => wire.C_UPGRADE_EQUIP.of({ ...sword, materialIdList });
  // All run in turn against one player, so each refusal must leave the state as it was for the
  // next. The first pair names one copy twice, which must not count as two.
  for (const [request, hint] of [
    [advance(one, one), COPY_REFUSAL.wrongCopies],
    [advance(one, two, three), COPY_REFUSAL.wrongCopies],
    [advance(one, inBag(156001)[0]), COPY_REFUSAL.wrongCopies],
    [wire.C_UPGRADE_EQUIP.of({ generalId: 0, equipId: one, materialIdList: [one] }), COPY_REFUSAL.wrongCopies],
    [wire.C_WASHING_EQUIP.of({ ...sword, autoBuy: 0, lockIndexList: [1, 2] }), FORGE_REFUSAL.wrongLocks],
    [wire.C_WASHING_EQUIP.of({ ...sword, autoBuy: 0, lockIndexList: [3] }), FORGE_REFUSAL.wrongLocks],
    [wire.C_EQUIP_STONE.of({ ...sword, stoneId: inBag(FORCE_GEM)[0] }), FORGE_REFUSAL.kindInlaid],
    [wire.C_UNLOAD_STONE.of({ ...sword, stoneTid: 0 }), FORGE_REFUSAL.noGem],
    [wire.C_UPGRADE_STONE.of({ type: 0, stoneTid: 120105 }), FORGE_REFUSAL.topGem],
    [wire.C_UPGRADE_STONE.of({ type: 0, stoneTid: 120102 }), FORGE_REFUSAL.tooFewGems],
  ] as const) {
    // Matching an array also checks its length, so any further message would fail.
    expect(await client.ask(request)).toMatchObject([{ langId: hint }]);
  }
});

test('the gems of a consumed copy return, and the reply comes last', async () => {
  const { client, inBag, sword } = await play();
  const [one, two] = inBag(SWORD);
  const [stoneId] = inBag(INTELLECT_GEM);
  // The gem goes into a copy in the bag, hence `generalId` 0; that copy is then used up.
  await client.ask(wire.C_EQUIP_STONE.of({ generalId: 0, equipId: one, stoneId }));
  const replies = await client.ask(wire.C_UPGRADE_EQUIP.of({ ...sword, materialIdList: [one, two] }));
  // The copies are deleted first, then the gem returns to the stack it came from, with the same
  // id.
  expect(replies.slice(0, 2)).toMatchObject([{ delList: [one, two] }, { updateList: [{ id: stoneId, count: 25 }] }]);
  // The filter leaves out the bag's and other lower numbers, so that the order of the last two can
  // be compared.
  expect(numbersOf(replies).filter((number) => number > 17001)).toEqual([17104, 17116]);
});

test('one key stops at the top level', async () => {
  const { client, inBag } = await play();
  const request = wire.C_STRENTH_EQUIP.of({ generalId: 0, equipId: inBag(151001)[0], isKey: 1 });
  // Eight requests are more than the way to the top takes, so the last one meets the refusal.
  const replies = await client.ask(...Array(8).fill(request));
  const levels = replies.flatMap((it) => (it instanceof wire.M_STRENTH_EQUIP ? it.strengthLv.value : []));
  // The first level shows that one request doesn't run straight to the top; the last must be 60.
  expect([levels[0] <= 10, levels.at(-1), replies.at(-1)]).toMatchObject([
    true,
    60,
    { langId: FORGE_REFUSAL.topLevel },
  ]);
});
