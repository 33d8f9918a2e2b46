/*
 * Plays the royal battle through requests to a started test server and checks what the player is
 * told. One test follows the timing of pauses and rounds, the other who may send an army where and
 * when armies move. Both enter the map through enterRoyal, whose pass helper lets game time run
 * and returns the messages of that time. The seconds in both tests count from that entry, when the
 * first pause begins.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_WAR_PALACE_BATTLE_FIELD,
  C_WAR_PALACE_DISPOSE,
  C_WAR_PALACE_ENTER,
  C_WAR_PALACE_OB,
  C_WAR_PALACE_QUIT,
  M_WAR_PALACE_ARMY_UPDATE,
  M_WAR_PALACE_BASE,
  M_WAR_PALACE_BATTLE_FIELD,
  M_WAR_PALACE_FIGHT_RESULT,
  M_WAR_PALACE_GENERAL_LIST,
  M_WAR_PALACE_OB_AWARD,
} from '#protocol';
import { WAR_HINTS } from '../../../content/war/hints';
import { all, hintsIn, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const FIVE = [1001, 1002, 1003, 1004, 1005];
/** The rich player's guild holds the second; the fourth is not linked to it. */
const [LINKED, OWN, FAR] = [1, 2, 4];

const send = (cityId: number, side: BattleSide) =>
  C_WAR_PALACE_DISPOSE.of({ cityId, side, generalList: FIVE, counsellor: 0 });

async function enterRoyal() {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const entered = await client.ask(C_WAR_PALACE_ENTER.of({}));
  const pass = (seconds: number) => server.pass(client, seconds, 5);
  return { client, entered, pass };
}

/**
 * Reduces each base message to its round number and round flag: [2, 0] is the pause before round
 * two, [0, 0] the battle at rest.
 */
const roundsIn = (told: readonly unknown[]) =>
  all(M_WAR_PALACE_BASE, told).map(({ round, roundState }) => [round.value, roundState.value]);

test('two rounds run while the player is on the map, and bring his seat an award', async () => {
  const { client, entered, pass } = await enterRoyal();
  expect(roundsIn(entered)).toEqual([[1, 0]]);
  await client.ask(C_WAR_PALACE_OB.of({ obId: 1 }));
  // Two pauses of 15 seconds and two rounds of 90 make 210, so the last message here already
  // reports the battle at rest.
  const told = await pass(210);
  expect(roundsIn(told)).toEqual([
    [1, 1],
    [2, 0],
    [2, 1],
    [0, 0],
  ]);
  expect(all(M_WAR_PALACE_FIGHT_RESULT, told).map(({ isFinal }) => isFinal.value)).toEqual([0, 1]);
  expect(all(M_WAR_PALACE_OB_AWARD, told)).toHaveLength(2);
  // At rest the phase does not advance with the clock; entering again is what starts the next
  // first pause.
  expect(roundsIn(await pass(200))).toEqual([]);
  expect(roundsIn(await client.ask(C_WAR_PALACE_ENTER.of({}), C_WAR_PALACE_QUIT.of({})))).toEqual([
    [1, 0],
    [0, 0],
  ]);
});

test('an army defends its own city or attacks a linked one, and moves only in a round', async () => {
  const { client, pass } = await enterRoyal();
  const refused = await client.ask(
    send(FAR, BattleSide.ATTACK),
    send(OWN, BattleSide.ATTACK),
    send(FAR, BattleSide.DEFENSE),
  );
  // City 4 is neither held by the guild nor linked to its city, and city 2 cannot be attacked by
  // its own guild.
  expect(hintsIn(refused)).toEqual(Array(3).fill(WAR_HINTS.foreignCapital));
  await client.ask(C_WAR_PALACE_BATTLE_FIELD.of({ cityId: LINKED }));
  const joined = await client.ask(send(LINKED, BattleSide.ATTACK));
  expect(only(M_WAR_PALACE_BATTLE_FIELD, joined).armyList).toEqual([]);
  // Second 10 still lies in the first pause. The next 20 seconds reach 30, well into the round
  // that began at 15, and the last 80 reach 110, past its end at 105, when the list of generals is
  // emptied.
  expect(all(M_WAR_PALACE_ARMY_UPDATE, await pass(10))).toEqual([]);
  expect(all(M_WAR_PALACE_ARMY_UPDATE, await pass(20)).length).toBeGreaterThan(3);
  const end = await pass(80);
  expect(all(M_WAR_PALACE_GENERAL_LIST, end).at(-1)?.countryWarGeneral).toEqual([]);
});
