/*
 * Plays a rich account on a test server and checks the messages that come back when sub-generals
 * are attached, detached and gained. Each test starts its own server, so neither sees the roster
 * changes of the other.
 */
import { expect, test } from 'vitest';
import {
  C_LOAD_SUB_GENERAL,
  C_UNLOAD_SUB_GENERAL,
  C_USE_BY_TID,
  M_ITEM_COMPOSE,
  M_SUB_GENERAL_CARD_USE,
  M_SUB_GENERAL_DATA,
  M_SYS_HINT,
  M_UPDATE_SUB_GENERAL,
} from '#protocol';
import { composeRows } from '../../content/items';
import { cardTid } from '../../content/items/cards';
import { SUB_REFUSAL } from '../../content/subgenerals';
import { only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';

test('a general carries one sub-general: the next displaces him', async () => {
  const client = await (await TestServer.start()).play('rich');
  // The order matters: the rich roster begins with the one beside general 1001, and a free one
  // follows.
  const [carried, free] = only(M_SUB_GENERAL_DATA, client.loginData).subGeneralInfo;
  const answer = await client.ask(C_LOAD_SUB_GENERAL.of({ subGeneralId: free.id, generalId: 1001 }));
  // The displaced one comes first because he is freed before the next takes his place. Each step
  // pushes its own message, so the lists are flattened.
  expect(answer.flatMap((it) => (it instanceof M_UPDATE_SUB_GENERAL ? it.updateList : []))).toMatchObject([
    { id: carried.id, generalId: 0 },
    { id: free.id, generalId: 1001 },
  ]);
  // He is free by now, and the general carries another id, so the request is refused.
  const stale = await client.ask(C_UNLOAD_SUB_GENERAL.of({ subGeneralId: carried.id, generalId: 1001 }));
  expect(only(M_SYS_HINT, stale).langId).toBe(SUB_REFUSAL.noSubGeneral);
});

test('a card and random debris each give a sub-general', async () => {
  const client = await (await TestServer.start()).play('rich');
  // The rich roster already holds template 3002, hence isHad is 1 below.
  const byCard = await client.ask(C_USE_BY_TID.of({ tid: cardTid(3002), target: 0, count: 1 }));
  expect(only(M_UPDATE_SUB_GENERAL, byCard).updateList).toMatchObject([{ tid: 3002, generalId: 0 }]);
  expect(only(M_SUB_GENERAL_CARD_USE, byCard).isHad.value).toBe(1);
  const byDebris = await client.ask(
    C_USE_BY_TID.of({ tid: 140002, target: 0, count: composeRows[140002].compose_num }),
  );
  // The template is drawn at random, so two messages are compared with each other instead of with
  // a fixed tid.
  expect(only(M_UPDATE_SUB_GENERAL, byDebris).updateList).toMatchObject([
    { tid: only(M_ITEM_COMPOSE, byDebris).generalTid },
  ]);
});
