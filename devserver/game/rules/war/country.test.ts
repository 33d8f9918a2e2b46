/*
 * Plays the country war through its requests: entering the map, attacking, garrisoning, reviving,
 * retreating and opening boxes. `enterWar` gives each test a server of its own and a `pass`
 * function that lets time go by and returns the messages of that span. The timings are part of
 * what is tested, so a change in the strength or pace of battles can break these tests.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_COUNTRY_WAR_BATTLE_FIELD,
  C_COUNTRY_WAR_BOX_AWARD,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_ENTER,
  C_COUNTRY_WAR_RELIVE,
  C_COUNTRY_WAR_RETREAT,
  CityState,
  M_COUNTRY_WAR_ARMY_RESULT,
  M_COUNTRY_WAR_ARMY_UPDATE,
  M_COUNTRY_WAR_BATTLE_FIELD,
  M_COUNTRY_WAR_BOX_AWARD,
  M_COUNTRY_WAR_BOX_UPDATE,
  M_COUNTRY_WAR_DATA,
  M_COUNTRY_WAR_FIGHT_RESULT,
  M_COUNTRY_WAR_GENERAL_LIST,
  WarGeneralState,
} from '#protocol';
import { WAR_HINTS } from '../../../content/war/hints';
import { all, hintsIn, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const FIVE = [1001, 1002, 1003, 1004, 1005];
/**
 * Each id stands for a situation at the start: a gate that five generals can take, a county that
 * beats them, a city whose box is ready, and one under protection.
 */
const [GATE, COUNTY, OWN_CITY, PROTECTED] = [8, 4, 5, 12];
const attack = (cityId: number) =>
  C_COUNTRY_WAR_DISPOSE.of({ cityId, side: BattleSide.ATTACK, generalList: FIVE, counsellor: 0 });

async function enterWar() {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const { cityList } = only(M_COUNTRY_WAR_DATA, await client.ask(C_COUNTRY_WAR_ENTER.of({})));
  const pass = (seconds: number) => server.pass(client, seconds, 2);
  return { client, cityList, pass };
}

test('shows each state of a city, and opens only to those who may enter', async () => {
  const { client, cityList } = await enterWar();
  // Comparing sets demands that the starting map shows each state at least once and none beyond
  // them.
  expect(new Set(cityList.map(({ cityState }) => cityState.value))).toEqual(new Set(Object.values(CityState)));
  // Looking and attacking are refused alike, so the same hint is expected twice and no
  // battlefield.
  const refused = await client.ask(C_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: PROTECTED }), attack(PROTECTED));
  expect(hintsIn(refused)).toEqual([WAR_HINTS.protected, WAR_HINTS.protected]);
  expect(all(M_COUNTRY_WAR_BATTLE_FIELD, refused)).toEqual([]);
});

test('the first army takes a gate in about a minute, and with it the box', async () => {
  const { client, pass } = await enterWar();
  await client.ask(C_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: GATE }));
  const joined = await client.ask(attack(GATE));
  // Looks up where each message first appears; the army must be announced before the battlefield,
  // and that before the generals.
  const order = [M_COUNTRY_WAR_ARMY_UPDATE, M_COUNTRY_WAR_BATTLE_FIELD, M_COUNTRY_WAR_GENERAL_LIST].map((type) =>
    joined.findIndex((it) => it instanceof type),
  );
  expect(order).toEqual(order.toSorted((a, b) => a - b));
  expect(only(M_COUNTRY_WAR_BATTLE_FIELD, joined).side.value).toBe(BattleSide.ATTACK);
  // Brackets the length of the battle: no result after 40 seconds, but one within the next 30.
  expect(all(M_COUNTRY_WAR_FIGHT_RESULT, await pass(40))).toEqual([]);
  const end = await pass(30);
  expect(only(M_COUNTRY_WAR_FIGHT_RESULT, end)).toMatchObject({ result: { value: 1 }, attDie: { value: 0 } });
  expect(only(M_COUNTRY_WAR_BOX_UPDATE, end).addList.map(({ value }) => value)).toEqual([GATE]);
  // The victory releases the generals, which lets the same five form the garrison below.
  expect(only(M_COUNTRY_WAR_GENERAL_LIST, end).countryWarGeneral).toEqual([]);

  // His garrison outlasts the protection.
  await client.ask(
    C_COUNTRY_WAR_DISPOSE.of({ cityId: GATE, side: BattleSide.DEFENSE, generalList: FIVE, counsellor: 0 }),
  );
  await pass(70);
  const left = await client.ask(C_COUNTRY_WAR_RETREAT.of({ cityId: GATE }));
  // One army leaves on retreat, so the garrison must still have been standing after the 70
  // seconds.
  expect(only(M_COUNTRY_WAR_ARMY_UPDATE, left).delList).toHaveLength(1);
});

test('it falls before a county; the fallen are revived for items, and only the living can retreat', async () => {
  const { client, pass } = await enterWar();
  await client.ask(C_COUNTRY_WAR_BATTLE_FIELD.of({ cityId: COUNTY }), attack(COUNTY));
  // Reduces the general list to pairs of state and number of revivals.
  const statesIn = (told: readonly unknown[]) =>
    only(M_COUNTRY_WAR_GENERAL_LIST, told).countryWarGeneral.map(({ state, times }) => [state.value, times.value]);
  const blows = all(M_COUNTRY_WAR_ARMY_RESULT, await pass(60)).flatMap(({ armyList }) => armyList);
  // The blows of the whole minute are put in one list, in which army 1 may die exactly once.
  expect(blows.filter(({ armyId, isDie }) => armyId.value === 1 && isDie.value === 1)).toHaveLength(1);
  // The fallen stay bound to the county until they are revived or withdrawn, so they cannot attack
  // elsewhere.
  expect(hintsIn(await client.ask(attack(GATE)))).toEqual([WAR_HINTS.engaged]);
  // The first general is named twice, yet his count must be 1 like that of the others.
  const revived = await client.ask(C_COUNTRY_WAR_RELIVE.of({ cityId: COUNTY, generalId: [...FIVE, FIVE[0]] }));
  expect(statesIn(revived)).toEqual(FIVE.map(() => [WarGeneralState.WITHOUT_ARMY, 1]));
  // Joining a new army changes the state but keeps the count of revivals.
  expect(statesIn(await client.ask(attack(COUNTY)))).toEqual(FIVE.map(() => [WarGeneralState.IN_ARMY, 1]));
  const left = await client.ask(C_COUNTRY_WAR_RETREAT.of({ cityId: COUNTY }));
  expect(only(M_COUNTRY_WAR_ARMY_UPDATE, left).delList).toHaveLength(1);
  // After the retreat no general is bound to the war any more.
  expect(statesIn(left)).toEqual([]);
});

test('a box is opened once', async () => {
  const { client } = await enterWar();
  // One of the two cities has no box; it is left out and does not spoil the request for the other.
  const open = C_COUNTRY_WAR_BOX_AWARD.of({ cityList: [OWN_CITY, GATE], isAuto: 0 });
  // The same request goes out twice, and a single award must come back.
  const told = await client.ask(open, open);
  expect(only(M_COUNTRY_WAR_BOX_AWARD, told).cityList.map(({ value }) => value)).toEqual([OWN_CITY]);
});
