/*
 * Each test starts its own server, logs in as the `rich` player and checks the messages that
 * answer a request. The fixtures rest on what that player owns at login: the order of his
 * sub-generals, their ids and the equipment in his bag. Requests within one test act on the same
 * player, so later steps build on what earlier ones changed.
 */
import { expect, test } from 'vitest';
import {
  C_LOAD_SUB_GENERAL,
  C_SUB_GENERAL_AWAKE,
  C_SUB_GENERAL_LOAD_EQUIP,
  C_UNLOAD_SUB_GENERAL,
  C_UPLEVEL_SUB_GENERAL_SKILL,
  C_USE_BY_TID,
  C_USE_SKILL_POINT_BOOK,
  M_BAG_INIT,
  M_BAG_UPDATE,
  M_ITEM_COMPOSE,
  M_SUB_GENERAL_AWAKE,
  M_SUB_GENERAL_CARD_USE,
  M_SUB_GENERAL_DATA,
  M_SYS_HINT,
  M_UPDATE_SUB_GENERAL,
} from '#protocol';
import { composeRows } from '../../../content/items';
import { cardTid } from '../../../content/items/cards';
import { SUB_REFUSAL } from '../../../content/subgenerals';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('a general carries one sub-general: the next displaces him', async () => {
  const client = await (await TestServer.start()).play('rich');
  // The first record must be the sub-general that general 1001 carries and the second a free one,
  // so the order of the login data matters here.
  const [carried, free] = only(M_SUB_GENERAL_DATA, client.loginData).subGeneralInfo;
  const answer = await client.ask(C_LOAD_SUB_GENERAL.of({ subGeneralId: free.id, generalId: 1001 }));
  expect(answer.flatMap((it) => (it instanceof M_UPDATE_SUB_GENERAL ? it.updateList : []))).toMatchObject([
    { id: carried.id, generalId: 0 },
    { id: free.id, generalId: 1001 },
  ]);
  // The displaced sub-general is named together with his former general, a pair that no longer
  // holds after the load, so the unload must be refused.
  const stale = await client.ask(C_UNLOAD_SUB_GENERAL.of({ subGeneralId: carried.id, generalId: 1001 }));
  expect(only(M_SYS_HINT, stale).langId).toBe(SUB_REFUSAL.noSubGeneral);
});

test('a card and random debris each give a sub-general', async () => {
  const client = await (await TestServer.start()).play('rich');
  const byCard = await client.ask(C_USE_BY_TID.of({ tid: cardTid(3002), target: 0, count: 1 }));
  expect(only(M_UPDATE_SUB_GENERAL, byCard).updateList).toMatchObject([{ tid: 3002, generalId: 0 }]);
  expect(only(M_SUB_GENERAL_CARD_USE, byCard).isHad.value).toBe(1);
  // The count is the number that one composition takes, so exactly one sub-general is expected.
  const byDebris = await client.ask(
    C_USE_BY_TID.of({ tid: 140002, target: 0, count: composeRows[140002].compose_num }),
  );
  // Which sub-general the debris gives is random, so the expected tid is taken from the
  // composition message of the same answer.
  expect(only(M_UPDATE_SUB_GENERAL, byDebris).updateList).toMatchObject([
    { tid: only(M_ITEM_COMPOSE, byDebris).generalTid },
  ]);
});

/**
 * The places 1 to 5 become the ids 7000001 to 7000005.
 */
const [SAGE, VIOLET, COMMANDER, SPARE_SAGE, SPARE_COMMANDER] = [1, 2, 3, 4, 5].map((place) => 7_000_000 + place);
const awake = (id: number, ...costGeneralList: number[]) => C_SUB_GENERAL_AWAKE.of({ id, costGeneralList });

test('what breaks a rule gets a hint and nothing else', async () => {
  const client = await (await TestServer.start()).play('rich');
  const longSword = only(M_BAG_INIT, client.loginData).list.find(({ tid }) => tid === 190005)?.id ?? 0;
  const { wrongSacrifice, skillClosed, noPoints, noRoomForBooks, levelTooLow } = SUB_REFUSAL;
  // The order of the sacrifices counts: SAGE is refused the spare sage followed by the spare
  // commander, while the awakening test below succeeds with the same two the other way round. The
  // other awakenings try the sub-general himself, a wrong one, and one spare named twice.
  for (const [request, hint] of [
    [awake(COMMANDER, COMMANDER), wrongSacrifice],
    [awake(COMMANDER, VIOLET), wrongSacrifice],
    [awake(SAGE, SPARE_SAGE, SPARE_SAGE), wrongSacrifice],
    [awake(SAGE, SPARE_SAGE, SPARE_COMMANDER), wrongSacrifice],
    [C_UPLEVEL_SUB_GENERAL_SKILL.of({ id: VIOLET, skillId: 102 }), skillClosed],
    [C_UPLEVEL_SUB_GENERAL_SKILL.of({ id: COMMANDER, skillId: 101 }), noPoints],
    [C_USE_SKILL_POINT_BOOK.of({ id: COMMANDER, bookId: 110023, bookNum: 16 }), noRoomForBooks],
    [C_SUB_GENERAL_LOAD_EQUIP.of({ subGeneralId: COMMANDER, equipId: longSword, pos: 11 }), levelTooLow],
  ] as const) {
    // Matching a one-element array also fixes its length, so an additional update message would
    // fail the row.
    expect(await client.ask(request)).toMatchObject([{ langId: hint }]);
  }
});

test('an awakening answers before it changes anything, and returns what the consumed wore', async () => {
  const client = await (await TestServer.start()).play('rich');
  const equipId = only(M_BAG_INIT, client.loginData).list.find(({ tid }) => tid === 190001)?.id ?? 0;
  // The spare sage is dressed before he is consumed, so that his equipment has to come back in a
  // bag update.
  await client.ask(C_SUB_GENERAL_LOAD_EQUIP.of({ subGeneralId: SPARE_SAGE, equipId, pos: 11 }));
  const answer = await client.ask(awake(SAGE, SPARE_COMMANDER, SPARE_SAGE));
  expect(answer[0]).toBeInstanceOf(M_SUB_GENERAL_AWAKE);
  expect(answer.flatMap((it) => (it instanceof M_BAG_UPDATE ? it.updateList.map(({ id }) => id) : []))).toContain(
    equipId,
  );
  // The deletion of the consumed must come before the update of the awakened.
  expect(answer.filter((it) => it instanceof M_UPDATE_SUB_GENERAL)).toMatchObject([
    { delList: [SPARE_COMMANDER, SPARE_SAGE] },
    { updateList: [{ id: SAGE, awake: { value: 3 }, skillPoint: 11 }] },
  ]);
});
