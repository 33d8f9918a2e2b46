/*
 * Plays the dungeon through client requests and checks the messages that come back, so rules and
 * wire answers are tested together. Each test calls `play` for a client and drives the run with
 * its helpers. The run lives on the server between calls, so the order matters: a general must be
 * sent before the first step, and the tiles on the way must be walked one by one before a fight.
 * Numeric results are 1 for done and 0 for refused, while the team's state has numbers of its own.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_DUP_UNDERGROUND_FIGHT,
  C_DUP_UNDERGROUND_GAIN,
  C_DUP_UNDERGROUND_INFO,
  C_DUP_UNDERGROUND_MOVE,
  C_DUP_UNDERGROUND_RESET,
  C_DUP_UNDERGROUND_SET,
  C_DUP_UNDERGROUND_START_SWEEP,
  C_GENERAL_REBORN_CANNOT_LIST,
  M_DUP_UNDERGROUND_BACK,
  M_DUP_UNDERGROUND_CHANGE,
  M_DUP_UNDERGROUND_FIGHT,
  M_DUP_UNDERGROUND_GAIN,
  M_DUP_UNDERGROUND_INFO,
  M_DUP_UNDERGROUND_MOVE,
  M_DUP_UNDERGROUND_SET,
  M_DUP_UNDERGROUND_START_SWEEP,
  M_GENERAL_REBORN_CANNOT_LIST,
  MasterUseCode,
  PrepFightBattleConst,
} from '#protocol';
import { COLUMNS } from '../../../content/modes/undergroundFloors';
import { fightBattle } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const VETERAN = 1001;
const RECRUITS = [1046, 1009, 1005];
/**
 * Rows and columns count from 0, as a position is the row times `COLUMNS` plus the column.
 */
const at = (row: number, column: number) => row * COLUMNS + column;
/** On the second floor, before an army at (11, 14) that bars nothing but itself, and one at (9, 12) on the way. */
const TO_ARMY = [at(12, 9), at(11, 9), at(10, 9), at(9, 9), at(9, 10), at(9, 11), at(9, 12)];

async function play() {
  // A rich player's run begins on floor 2, which the positions in `TO_ARMY` rely on.
  const client = await (await TestServer.start()).play('rich');
  // The server answers with the team even when it refuses the general, so this message can be
  // expected in both cases.
  const send = async (general: number) =>
    only(M_DUP_UNDERGROUND_SET, await client.ask(C_DUP_UNDERGROUND_SET.of({ generalId: 0, generalList: [general] })));
  const step = async (pos: number) =>
    only(M_DUP_UNDERGROUND_MOVE, await client.ask(C_DUP_UNDERGROUND_MOVE.of({ pos }))).result.value;
  const fight = (pos: number) => client.ask(C_DUP_UNDERGROUND_FIGHT.of({ pos }));
  return { client, send, step, fight };
}

test('the team goes to a neighbour that it sees, and past no army', async () => {
  const { send, step, fight } = await play();
  // The tile is a visible neighbour of the start, so only the missing general stops this step.
  expect(await step(TO_ARMY[0])).toBe(0);
  await send(VETERAN);
  // The first two are no visible neighbours of the start, and 9999 is no tile at all.
  expect([await step(at(11, 9)), await step(at(13, 8)), await step(9999)]).toEqual([0, 0, 0]);
  for (const pos of TO_ARMY) expect(await step(pos)).toBe(1);
  const [army, beyond] = [at(9, 12), at(9, 13)];
  // The unbeaten army keeps the tile beyond covered. The way back is open because that tile was
  // reached before, and so is the return to the army.
  expect([await step(beyond), await step(at(9, 11)), await step(army)]).toEqual([0, 1, 1]);

  const answer = await fight(army);
  expect(only(M_DUP_UNDERGROUND_FIGHT, answer).result.value).toBe(1);
  // Winning changes two looks at once: the army's tile is emptied, and the one beyond it is
  // uncovered.
  const seen = only(M_DUP_UNDERGROUND_CHANGE, answer).latticeList.map(({ pos }) => pos.value);
  expect(seen).toEqual(expect.arrayContaining([army, beyond]));
  // A beaten army is no target any more, so the second fight is refused rather than lost.
  expect(only(M_DUP_UNDERGROUND_FIGHT, await fight(army)).result.value).toBe(0);
  expect(await step(beyond)).toBe(1);
});

test('what lies on a tile is given once, on the spot', async () => {
  const { client, send, step } = await play();
  const gain = async (pos: number) =>
    only(M_DUP_UNDERGROUND_GAIN, await client.ask(C_DUP_UNDERGROUND_GAIN.of({ pos }))).result.value;
  await send(VETERAN);
  await step(TO_ARMY[0]);
  // The tile is in sight but the team still stands one short of it, and a gain needs the team on
  // the tile itself.
  expect(await gain(at(11, 9))).toBe(0);
  await step(at(11, 9));
  expect([await gain(at(11, 9)), await gain(at(11, 9))]).toEqual([1, 0]);
});

test('each loss costs a general and the tile; the third costs the run, until a new one begins', async () => {
  const { client, send, step, fight } = await play();
  const army = at(9, 12);
  await send(RECRUITS[0]);
  for (const pos of TO_ARMY) await step(pos);
  // Being in the team makes a living general busy for the rest of the game.
  const busy = only(M_GENERAL_REBORN_CANNOT_LIST, await client.ask(C_GENERAL_REBORN_CANNOT_LIST.of({}))).generalList;
  expect(busy).toEqual([{ generalId: RECRUITS[0], errorId: { value: MasterUseCode.DNF_FIGHT } }]);

  const lost = await fight(army);
  expect(only(M_DUP_UNDERGROUND_BACK, lost).pos.value).toBe(at(9, 11));
  // The fallen general is refused, and the answer lists him as used.
  expect((await send(RECRUITS[0])).usedGeneralList).toEqual([RECRUITS[0]]);
  await send(RECRUITS[1]);
  await step(army);
  const request = { cityType: PrepFightBattleConst.BATTLE_TYPE_DNF, cityId: army, masterId: [RECRUITS[1]] };
  // The second loss goes through a played battle instead of a quick fight. Two have fallen, so the
  // state is still 1.
  expect(only(M_DUP_UNDERGROUND_SET, await fightBattle(client, request, BattleSide.DEFENSE)).state.value).toBe(1);
  await send(RECRUITS[2]);
  await step(army);
  expect(only(M_DUP_UNDERGROUND_SET, await fight(army)).state.value).toBe(2);
  // The tile is a neighbour reached before, so the step fails only because the general has fallen.
  expect([(await send(VETERAN)).state.value, await step(at(9, 10))]).toEqual([2, 0]);

  const anew = await client.ask(C_DUP_UNDERGROUND_RESET.of({}));
  const { state, usedGeneralList } = only(M_DUP_UNDERGROUND_SET, anew);
  // The last general had fallen, so the new run starts without a team, and on floor 1 even for a
  // rich player.
  expect([only(M_DUP_UNDERGROUND_INFO, anew).floor.value, state.value, usedGeneralList]).toEqual([1, 0, []]);
});

test('a sweep needs the card', async () => {
  const { client } = await play();
  await client.ask(C_DUP_UNDERGROUND_INFO.of({}));
  // Floor 2, no sweep under way and a single pass meet the other conditions of the offer, which
  // leaves the card to decide.
  const answer = await client.ask(C_DUP_UNDERGROUND_START_SWEEP.of({ times: 1 }));
  expect(only(M_DUP_UNDERGROUND_START_SWEEP, answer).result.value).toBe(0);
});
