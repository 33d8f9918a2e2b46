/*
 * Starts a server, sends the same army into the country war three times and compares the food left
 * after each attack, with a second gate opened before the last.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_ENTER,
  C_COUNTRY_WAR_RETREAT,
  FunctionId,
  M_PLAYER_UPDATE_ATTR_BIGINT,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('an army of the country war costs half its food once the gate of a bonus is open', async () => {
  const client = await (await TestServer.start()).play('rich');
  await client.ask(C_COUNTRY_WAR_ENTER.of({}));
  const cityId = 8;
  const generalList = [1001, 1002, 1003, 1004, 1005];
  // Attacks and retreats at once, so that the same generals are free for the next call. The result
  // is the food left after paying, not the price.
  const foodAfterAttack = async () => {
    const joined = await client.ask(
      C_COUNTRY_WAR_DISPOSE.of({ cityId, side: BattleSide.ATTACK, generalList, counsellor: 0 }),
    );
    await client.ask(C_COUNTRY_WAR_RETREAT.of({ cityId }));
    return Number(only(M_PLAYER_UPDATE_ATTR_BIGINT, joined).attrList[0].value);
  };
  const first = await foodAfterAttack();
  const second = await foodAfterAttack();
  await client.gm(`open function ${FunctionId.FUNOPEN_KAIFU_COUNTRYWAR_2}`);
  const third = await foodAfterAttack();
  // The price is the difference between two neighbouring values, so the first attack only sets the
  // starting point: the second costs 100 and the third 50.
  expect([first - second, second - third]).toEqual([100, 50]);
});
