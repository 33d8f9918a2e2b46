/*
 * Checks the two score shops by playing a rich account against a test server. The first test buys
 * from the arena shop and then takes the rank away; the second wins a contest fight so that closed
 * goods open. Both read refusals from the hint that comes back.
 */
import { expect, test } from 'vitest';
import {
  C_ARENA_SHOP,
  C_ARENA_SHOP_BUY,
  C_SEND_WUDAO_ENEMY,
  C_WUDAO_CHALLENGE_PRE,
  C_WUDAO_CHALLENGE_START,
  C_WUDAO_SHOP_BUY,
  M_ARENA_SHOP,
  M_ARENA_SHOP_BUY,
  M_SEND_WUDAO_ENEMY,
  M_SYS_HINT,
  M_WUDAO_CHALLENGE_PRE,
  M_WUDAO_CHALLENGE_START,
  M_WUDAO_SHOP,
  M_WUDAO_SHOP_BUY,
} from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { notOffered, soldOut } = SHOP_HINTS;

test('honour buys what the best rank unlocks, once', async () => {
  const client = await (await TestServer.start()).play('rich');
  const buy = (id: number) => client.ask(C_ARENA_SHOP_BUY.of({ id }));
  const refusal = async (id: number) => only(M_SYS_HINT, await buy(id)).langId;
  expect(only(M_ARENA_SHOP_BUY, await buy(200)).id.unsigned).toBe(200);
  // 200 was bought a line earlier and 3 counts as bought from the start for a rich player, while
  // the best rank does not reach 5 and 7.
  expect([await refusal(200), await refusal(3), await refusal(5), await refusal(7)]).toEqual([
    soldOut,
    soldOut,
    notOffered,
    notOffered,
  ]);
  const { hadBuy } = only(M_ARENA_SHOP, await client.ask(C_ARENA_SHOP.of({})));
  // The order is that of buying, with the starting purchase first.
  expect(hadBuy.map(({ unsigned }) => unsigned)).toEqual([3, 200]);
  // Rank 0 means unranked, so it closes goods with a limit instead of passing as better than rank
  // 1.
  await client.gm('set arena rank 0');
  expect(await refusal(1)).toBe(notOffered);
});

test('a new best contest score is told at once, and unlocks goods', async () => {
  const client = await (await TestServer.start()).play('rich');
  const buy = () => client.ask(C_WUDAO_SHOP_BUY.of({ id: 5 }));
  expect(only(M_SYS_HINT, await buy()).langId).toBe(notOffered);
  const { wudaoEnemyList } = only(M_SEND_WUDAO_ENEMY, await client.ask(C_SEND_WUDAO_ENEMY.of({})));
  const [{ playerId }] = wudaoEnemyList;
  const { attGeneralList } = only(M_WUDAO_CHALLENGE_PRE, await client.ask(C_WUDAO_CHALLENGE_PRE.of({ playerId })));
  const pushes = await client.ask(C_WUDAO_CHALLENGE_START.of({ playerId, attGeneralCounselor: 0, attGeneralList }));
  // The shop message was not asked for: the update hook adds it to the answer once the best score
  // has grown.
  expect(only(M_WUDAO_SHOP, pushes).myNum).toBe(only(M_WUDAO_CHALLENGE_START, pushes).newScore);
  expect(only(M_WUDAO_SHOP_BUY, await buy()).id.value).toBe(5);
});
