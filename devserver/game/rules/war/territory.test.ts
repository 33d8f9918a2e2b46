/*
 * Checks declaring war, marking and giving up cities, and the automatic war, by sending requests
 * as one player and reading the replies. Each test starts its own server through enterWar, so none
 * depends on what another changed. Where time matters, the test moves the server's clock and then
 * makes an empty request, which collects what the passing time has caused. The helper only picks
 * out the message of one type from the replies.
 */
import { expect, test } from 'vitest';
import {
  C_COUNTRY_WAR_AUTO_ARMY,
  C_COUNTRY_WAR_AUTO_AWARD,
  C_COUNTRY_WAR_AUTO_CANCLE,
  C_COUNTRY_WAR_AUTO_FIGHT,
  C_COUNTRY_WAR_DECLARE,
  C_COUNTRY_WAR_DECLARE_INFO,
  C_COUNTRY_WAR_ENTER,
  C_COUNTRY_WAR_GIVEUP,
  C_COUNTRY_WAR_SIGN,
  C_COUNTRY_WAR_UNSIGN,
  CityHelperTipsType,
  CityState,
  M_COUNTRY_GIVEUP_TIMES,
  M_COUNTRY_WAR_AUTO_AWARD,
  M_COUNTRY_WAR_AUTO_INFO,
  M_COUNTRY_WAR_AUTO_NOTICE,
  M_COUNTRY_WAR_AUTO_RESULT,
  M_COUNTRY_WAR_CITY_UPDATE,
  M_COUNTRY_WAR_DECLARE_INFO,
  M_COUNTRY_WAR_GIVEUP,
  M_COUNTRY_WAR_JB_UPDATE,
  M_SYS_HINT,
} from '#protocol';
import { TERRITORY_HINTS } from '../../../content/war/territory';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const [GATE, OWN_GATE, CAPITAL] = [8, 5, 7];
const FIVE = [1001, 1002, 1003, 1004, 1005];

async function enterWar() {
  const server = await TestServer.start();
  const client = await server.play('rich');
  await client.ask(C_COUNTRY_WAR_ENTER.of({}));
  return { server, client };
}

test('war is declared on a capital at peace, which is attacked half a minute later', async () => {
  const { server, client } = await enterWar();
  // The gate is refused for its type, before the number of declarations or the guild's funds are
  // looked at.
  const refused = await client.ask(C_COUNTRY_WAR_DECLARE.of({ cityId: GATE }));
  expect(only(M_SYS_HINT, refused).langId).toBe(TERRITORY_HINTS.notCapital);
  const declared = await client.ask(C_COUNTRY_WAR_DECLARE.of({ cityId: CAPITAL }));
  expect(only(M_COUNTRY_WAR_CITY_UPDATE, declared).cityInfo.cityState.value).toBe(CityState.READY_TO_FIGHT);
  // The declaration also puts the city on the helper list, with the declaration as its single
  // mark.
  const [entry] = only(M_COUNTRY_WAR_JB_UPDATE, declared).cityList;
  expect(entry.state.map(({ value }) => value)).toEqual([CityHelperTipsType.DECLARE]);
  const listed = await client.ask(C_COUNTRY_WAR_DECLARE_INFO.of({}));
  // No time has passed since the declaration, so the full wait of 30 seconds remains.
  expect(only(M_COUNTRY_WAR_DECLARE_INFO, listed).declareList).toMatchObject([{ remainTime: 30 }]);
  server.clock.advance(30);
  // Nothing is asked for here: the change to fighting comes from the clock alone.
  const begun = await client.ask();
  expect(only(M_COUNTRY_WAR_CITY_UPDATE, begun).cityInfo.cityState.value).toBe(CityState.FIGHTING);
});

test('a mark enters the helper list and leaves it; a city is given up once', async () => {
  const { client } = await enterWar();
  const marked = await client.ask(C_COUNTRY_WAR_SIGN.of({ cityId: GATE }));
  // A mark arrives as an entry in cityList, and its removal below as a bare city id in delList.
  expect(only(M_COUNTRY_WAR_JB_UPDATE, marked).cityList).toHaveLength(1);
  const cleared = await client.ask(C_COUNTRY_WAR_UNSIGN.of({ cityId: GATE }));
  expect(only(M_COUNTRY_WAR_JB_UPDATE, cleared).delList.map(({ value }) => value)).toEqual([GATE]);
  const giveUp = C_COUNTRY_WAR_GIVEUP.of({ cityId: OWN_GATE });
  const given = await client.ask(giveUp);
  // The first 1 says that the city was given up, the second that one of the two tries is left.
  expect([only(M_COUNTRY_WAR_GIVEUP, given).result.value, only(M_COUNTRY_GIVEUP_TIMES, given).times.value]).toEqual([
    1, 1,
  ]);
  // One try is left, so this refusal comes from the city no longer belonging to the guild, not
  // from a used-up allowance.
  expect(only(M_COUNTRY_WAR_GIVEUP, await client.ask(giveUp)).result.value).toBe(0);
});

test('the auto war takes whole armies only, attacks every 5 s, and keeps its awards', async () => {
  const { server, client } = await enterWar();
  // Saves under the same army id each time, so the two calls differ in their generals alone.
  const save = (generalList: number[]) =>
    client.ask(C_COUNTRY_WAR_AUTO_ARMY.of({ armyList: [{ armyId: 1, generalList, counsellor: 0 }] }));
  const start = C_COUNTRY_WAR_AUTO_FIGHT.of({ times: 3, cityList: [GATE], setting: [0, 0, 0], isRetreat: 0 });
  // Four generals do not make an army. Nothing is stored, and the start that follows is refused
  // with result 0 for want of one.
  expect(only(M_COUNTRY_WAR_AUTO_INFO, await save(FIVE.slice(1))).armyList).toEqual([]);
  expect(only(M_COUNTRY_WAR_AUTO_NOTICE, await client.ask(start)).result.value).toBe(0);
  await save(FIVE);
  expect(only(M_COUNTRY_WAR_AUTO_NOTICE, await client.ask(start)).result.value).toBe(1);
  server.clock.advance(10);
  const told = await client.ask();
  // Ten seconds hold two attacks at one every 5 seconds. Three were ordered, so the war is still
  // on when it is cancelled below.
  expect(told.filter((it) => it instanceof M_COUNTRY_WAR_AUTO_RESULT)).toHaveLength(2);
  expect(only(M_COUNTRY_WAR_AUTO_INFO, await client.ask(C_COUNTRY_WAR_AUTO_CANCLE.of({}))).isFight.value).toBe(0);
  const ask = C_COUNTRY_WAR_AUTO_AWARD.of({});
  // The two requests run one after the other, since the second await starts when the first has
  // finished. That order makes the second reply show what is left after the first claim.
  const [first, second] = [await client.ask(ask), await client.ask(ask)].map((replies) =>
    only(M_COUNTRY_WAR_AUTO_AWARD, replies),
  );
  // The awards outlive the cancelled war and are handed out once; asking again gives an empty
  // list.
  expect([first.awardList.length, second.awardList.length]).toEqual([1, 0]);
});
