/*
 * Plays against a test server to check where the campaign stands after login and how conquests
 * move it on. Positions are read from the map message that a login and each move send. The moves
 * come from GM commands or, in the last test, from a borrowed request.
 */
import { expect, test } from 'vitest';
import {
  C_CITY_MAP_DEF_GENERAL,
  C_FUNCTION_OPEN_LIST,
  C_SHOP_BUY,
  FunctionId,
  M_ADD_FUNCTION_OPEN,
  M_CITY_MAP_DEF_GENERAL,
  M_FUNCTION_OPEN_LIST,
  M_GM_COMMAND,
  M_MAP_INFO,
} from '#protocol';
import { only } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';
import { on } from '../feature';
import { conquerCity } from './campaign';

const positionIn = (messages: Parameters<typeof only>[1]) => {
  const { regionId, cityId } = only(M_MAP_INFO, messages);
  return [regionId.value, cityId.value];
};

// The second sample has the attack steps 2 and 5 behind it, so it stands at the third city, 103.
test.each([
  ['new', [1, 101]],
  ['new~steps0-6~a', [1, 103]],
  ['rich', [4, 403]],
])('%s starts at %j', async (name, position) => {
  expect(positionIn((await (await TestServer.start()).play(name)).loginData)).toEqual(position);
});

test('a GM conquers city after city, into the next region and up to the end', async () => {
  const client = await (await TestServer.start()).play('rich');
  const defenders = async () => only(M_CITY_MAP_DEF_GENERAL, await client.ask(C_CITY_MAP_DEF_GENERAL.of({}))).generalId;
  await client.gm('set city 108');
  expect(positionIn(await client.gm('conquer city'))).toEqual([2, 201]);
  expect(await defenders()).toHaveLength(2);
  expect(only(M_GM_COMMAND, await client.gm('set city 199')).result).toBe('沒有這座城池');
  // City 408 is the last: the next id is 0, while the region is still that of the highest city.
  await client.gm('set city 408');
  expect(positionIn(await client.gm('conquer city'))).toEqual([4, 0]);
  expect([only(M_GM_COMMAND, await client.gm('conquer city')).result, await defenders()]).toEqual([
    '所有城池都已攻下',
    [],
  ]);
});

test('a conquest opens the functions that wait for its city', async () => {
  // Only a GM can ask for a conquest, so another request carries it.
  const server = await TestServer.start({ name: 'wins', requests: [on(C_SHOP_BUY, conquerCity)] });
  const client = await server.play('new~steps0-6~a');
  const { functionOpenList } = only(M_FUNCTION_OPEN_LIST, await client.ask(C_FUNCTION_OPEN_LIST.of({})));
  expect(functionOpenList).not.toContain(FunctionId.FUNOPEN_ARENA);
  // The fields are mere filler, since `conquerCity` takes only the player.
  const replies = await client.ask(C_SHOP_BUY.of({ shopId: 0, num: 0 }));
  expect(only(M_ADD_FUNCTION_OPEN, replies).functionId).toBe(FunctionId.FUNOPEN_ARENA);
});
