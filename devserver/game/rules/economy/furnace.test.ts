/*
 * Checks smelting, rebirth and alchemy through the messages that a client gets back. Each test
 * logs a `rich` player in and reads the ids it needs from the login data, since requests name
 * single items and generals while the tests know them by template. Refusals are run as tables
 * against one player, which works because a refused request changes nothing. The successful cases
 * check the order of the messages as well as their content.
 */
import { expect, test } from 'vitest';
import * as wire from '#protocol';
import { FURNACE_REFUSAL as REFUSAL } from '../../../content/economy/furnaceTexts';
import { generalRows } from '../../../content/generals/templates';
import { gm, numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { PAGE_EQUIP, PAGE_MASTER_DEBRIS, PAGE_MASTER, PAGE_SUB_MASTER, PAGE_GOD_EQUIP } = wire.SmeltConst;
const [CARRIED_SUB, FREE_SUB] = [7_000_001, 7_000_002];

type Entry = [type: number, itemId: number, num?: number];
/**
 * An entry without a number stands for one piece.
 */
const itemList = (entries: Entry[]) => entries.map(([type, itemId, num = 1]) => ({ type, itemId, num }));
const smelt = (...entries: Entry[]) => wire.C_ITEM_SMELT.of({ itemList: itemList(entries) });
const pair = (...generalList: number[]) => wire.C_GENERAL_REBORN.of({ generalList });
const purple = (...generalList: number[]) => wire.C_PURPLE_GENERAL_REBORN.of({ generalList });

async function rich() {
  const client = await (await TestServer.start()).play('rich');
  const { list } = only(wire.M_BAG_INIT, client.loginData);
  const generals = only(wire.M_GENERAL_DATA, client.loginData).generalInfo;
  return {
    client,
    generals,
    // Gives the id of the first bag entry with this template; it throws when the player holds
    // none.
    item: (tid: number) => list.filter((it) => it.tid === tid)[0].id,
    // Gives the ids of all generals of one template, in login order, so a test can pick a
    // particular copy by index.
    copies: (tid: number) => generals.filter((it) => it.tid === tid).map(({ id }) => id),
    violet: generals.filter(({ tid }) => generalRows[tid].color === wire.ColorType.VIOLET).map(({ id }) => id),
  };
}

test('a refused smelt or rebirth is a hint and takes nothing', async () => {
  const { client, generals, item, copies, violet } = await rich();
  const [debris, sword] = [item(141064), item(151001)];
  // Makes general 1006 busy for the whole test. The cases below that expect `busy` rely on it, and
  // the pushed list confirms that no other general is busy.
  const busyList = only(wire.M_GENERAL_REBORN_CANNOT_LIST, await client.ask(gm('set busy 1006 3'))).generalList;
  expect(busyList.map(({ generalId, errorId }) => [generalId, errorId.value])).toEqual([[1006, 3]]);
  // The cases cover wrong pages, mixed pages, too many pieces, negative counts, repeated and
  // unknown ids, and giving away all generals but one. Where generals are both acceptable in kind
  // and busy, `busy` is the expected hint.
  const cases = [
    [smelt(), REFUSAL.notSmeltable],
    [smelt([0, item(110001)]), REFUSAL.notSmeltable],
    [smelt([PAGE_EQUIP, sword], [PAGE_EQUIP, debris]), REFUSAL.notSmeltable],
    [smelt([PAGE_EQUIP, sword], [PAGE_MASTER_DEBRIS, debris]), REFUSAL.notSmeltable],
    [smelt([PAGE_MASTER_DEBRIS, debris, 40], [PAGE_MASTER_DEBRIS, debris, 40]), REFUSAL.notSmeltable],
    [smelt([PAGE_MASTER_DEBRIS, debris, 61]), REFUSAL.notSmeltable],
    [smelt([PAGE_MASTER_DEBRIS, debris, -1]), REFUSAL.notSmeltable],
    [smelt([PAGE_SUB_MASTER, FREE_SUB], [PAGE_SUB_MASTER, CARRIED_SUB]), REFUSAL.notSmeltable],
    [smelt([PAGE_MASTER, 1046], [PAGE_MASTER, 1006]), REFUSAL.busy],
    [smelt(...generals.slice(1).map(({ id }): Entry => [PAGE_MASTER, id])), REFUSAL.keepGenerals],
    [pair(1056, 1056), REFUSAL.notAlike],
    [pair(1056, 0), REFUSAL.notAlike],
    [pair(...copies(1010)), REFUSAL.notAlike],
    [pair(1056, copies(1006)[1]), REFUSAL.notAlike],
    [pair(...copies(1016).slice(1)), REFUSAL.notAlike],
    [pair(1006, copies(1006)[1]), REFUSAL.busy],
    [purple(...violet.slice(1), violet[1]), REFUSAL.notSixViolet],
    [purple(...violet.slice(1), 1056), REFUSAL.notSixViolet],
  ] as const;
  for (const [index, [request, hint]] of cases.entries()) {
    // Matching against an array of one also checks its length, so a push of the bag or of the
    // generals beside the hint would fail the case.
    expect(await client.ask(request), `case ${index}`).toMatchObject([{ langId: hint }]);
  }
});

test('a smelt gives what its preview named, after its pushes; what a general wore returns', async () => {
  const { client, item } = await rich();
  const entries: Entry[] = [[PAGE_GOD_EQUIP, item(170001)]];
  // The preview runs before the smelt because the smelt uses the item up. It answers with a single
  // message.
  const [preview] = await client.ask(wire.C_ITEM_SMELT_PRE.of({ itemList: itemList(entries) }));
  const answer = await client.ask(smelt(...entries));
  // Two pushes come first and the reply last, so the client has the new state when it shows the
  // awards.
  expect(numbersOf(answer)).toEqual([17001, 17001, 17013]);
  expect(only(wire.M_ITEM_SMELT, answer).awardList).toEqual(only(wire.M_ITEM_SMELT_PRE, [preview]).awardList);

  // Flattens the bag updates of an answer into one list, whose length tells how many entries
  // changed.
  const returned = (messages: unknown[]) =>
    messages.flatMap((it) => (it instanceof wire.M_BAG_UPDATE ? it.updateList : []));
  expect(returned(await client.ask(smelt([PAGE_MASTER, 1001])))).toHaveLength(9);
  const freed = await client.ask(smelt([PAGE_SUB_MASTER, CARRIED_SUB]));
  expect([returned(freed).length, only(wire.M_UPDATE_SUB_GENERAL, freed).delList]).toEqual([3, [CARRIED_SUB]]);
});

test('a rebirth answers with the template of the general whom it has just added', async () => {
  const { client, copies } = await rich();
  // Leaves the first copy out and sends the rest, which have to be exactly two for a pair.
  const answer = await client.ask(pair(...copies(1006).slice(1)));
  const [{ tid }] = only(wire.M_ADD_GENERAL, answer).addGeneralInfo;
  // The `generalId` of the reply holds the template id, not the id of the new general. The reply
  // has to be the last message, after the one that adds the general.
  expect([answer.at(-1), generalRows[tid].color]).toEqual([
    wire.M_GENERAL_REBORN.of({ generalId: tid }),
    wire.ColorType.ORANGE,
  ]);
});

test('alchemy counts makes in the request and items in the reply, which also carries a refusal', async () => {
  const { client } = await rich();
  // The order matters: the materials last for 8 makes and not for 9, and once the 8 are made not
  // even one more is possible. The 16 items are 8 makes of 2 each.
  const cases = [
    [131001, 9, { result: REFUSAL.tooFewMaterials }],
    [131001, 0, { result: REFUSAL.tooFewMaterials }],
    [110001, 1, { result: REFUSAL.noRecipe }],
    [131001, 8, { result: 0, tid: 131001, count: 16 }],
    [131001, 1, { result: REFUSAL.tooFewMaterials }],
  ] as const;
  for (const [tid, count, reply] of cases) {
    // Only the last message is compared, as a successful make pushes changes to the bag before its
    // reply.
    expect((await client.ask(wire.C_ALCHEMY.of({ tid, count }))).at(-1)).toMatchObject(reply);
  }
});
